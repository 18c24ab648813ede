/*
 * Turns one mesh of the web detector into a face in the view's points. The mesh is first moved
 * into the view, and the box, angles, eyes and mouth are then measured on the moved points.
 */
import type { Point, Size } from '@/services/hr/attendance/face'
import { degrees, distance, type Face } from './faceFrame'

type MeshPoint = Point & { z: number }

/**
 * Places a value between two limits as 0 to 1: with 0.08 and 0.22, a ratio of 0.15 gives 0.5, and
 * values beyond the limits are held at 0 or 1.
 */
const share = (value: number, none: number, full: number) => Math.min(1, Math.max(0, (value - none) / (full - none)))

/** The mesh's points are shares of the camera's picture; the view shows that picture mirrored and cut to fill it. */
export function faceOfMesh(mesh: MeshPoint[], picture: Size, view: Size): Face {
  // The larger ratio fills the view: a 640 by 480 picture in a view of 300 by 400 is scaled by
  // 0.833 to 533 by 400, losing about 117 at each side.
  const scale = Math.max(view.width / picture.width, view.height / picture.height)
  const [width, height] = [picture.width * scale, picture.height * scale]
  const points = mesh.map(({ x, y, z }) => ({
    x: view.width / 2 - (x - 0.5) * width,
    y: view.height / 2 + (y - 0.5) * height,
    z: z * width,
  }))
  const at = (index: number) => ({ x: points[index]!.x, y: points[index]!.y })
  const between = (a: number, b: number) => ({ x: (at(a).x + at(b).x) / 2, y: (at(a).y + at(b).y) / 2 })
  // Depth is counted in, so that an eye on a turned head doesn't measure narrower than it is.
  const span = (a: number, b: number) => Math.hypot(distance(at(a), at(b)), points[a]!.z - points[b]!.z)
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)]
  const origin = { x: Math.min(...xs), y: Math.min(...ys) }
  const [leftEye, rightEye] = [between(263, 362), between(33, 133)]
  return {
    bounds: { origin, size: { width: Math.max(...xs) - origin.x, height: Math.max(...ys) - origin.y } },
    yawAngle: degrees(points[234]!.z - points[454]!.z, distance(at(234), at(454))),
    rollAngle: degrees(rightEye.y - leftEye.y, rightEye.x - leftEye.x),
    // The mesh gives no probabilities: an eye's height against its width, and the mouth's width against the eyes'.
    leftEyeOpenProbability: share(span(386, 374) / span(263, 362), 0.08, 0.22),
    rightEyeOpenProbability: share(span(159, 145) / span(33, 133), 0.08, 0.22),
    smilingProbability: share(span(61, 291) / span(33, 263), 0.56, 0.68),
    leftEyePosition: leftEye,
    rightEyePosition: rightEye,
    leftEarPosition: at(454),
    rightEarPosition: at(234),
    leftCheekPosition: at(425),
    rightCheekPosition: at(205),
    leftMouthPosition: at(291),
    rightMouthPosition: at(61),
    noseBasePosition: at(2),
    bottomMouthPosition: at(17),
  }
}

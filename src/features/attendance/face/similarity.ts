import { type FaceMark, type Landmark, landmarks } from '@/services/hr/attendance/face'
import { distance, type Face } from './camera/faceFrame'

/** The record of a face that is kept at enrolment. */
export const convertFacemarkStore = (face: Face): FaceMark => ({
  ...Object.fromEntries(landmarks.map(name => [name, face[name] ?? null])),
  bounds: face.bounds,
})

/** Ears are often hidden. */
const inner = landmarks.filter(name => !name.includes('Ear'))
/** The 28 distances that are compared: from each of the eight to each other. */
const pairs = inner.flatMap((one, index) => inner.slice(index + 1).map((other): [Landmark, Landmark] => [one, other]))

export const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length || 0

/**
 * How alike two faces are in their proportions, in percent; a pair that either lacks is left out. Different people
 * reach 95 and one person may fall to 87, so there is no limit for it: who it is, the face service decides.
 */
export function compareData(live: Pick<Face, Landmark | 'bounds'>, enrolled: FaceMark) {
  const ratio = live.bounds.size.width ? (enrolled.bounds?.size.width ?? 0) / live.bounds.size.width : 0
  return mean(
    pairs.flatMap(([one, other]) => {
      const [a, b, oldA, oldB] = [live[one], live[other], enrolled[one], enrolled[other]]
      if (!a || !b || !oldA || !oldB) return []
      const lengths = [distance(a, b) * ratio, distance(oldA, oldB)]
      return (Math.min(...lengths) / Math.max(...lengths)) * 100 || 0
    }),
  )
}

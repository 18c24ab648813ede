import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Bounds, Landmark, Point, Size } from '@/services/hr/attendance/face'

/**
 * A face as its owner sees it on the screen, which is a mirror: places are points of the camera's view, and "left" is
 * both the person's left and the screen's. Angles are degrees, above 0 when the head turns or leans to the right.
 */
export type Face = Partial<Record<Landmark, Point>> & {
  bounds: Bounds
  yawAngle: number
  rollAngle: number
  leftEyeOpenProbability?: number
  rightEyeOpenProbability?: number
  smilingProbability?: number
}

/** One look of the detector, also when it saw nobody. */
export type FaceFrame = { faces: Face[]; view: Size }

export type FaceCameraHandle = { takePhoto: () => Promise<{ uri: string }> }

export type CameraFailure = 'refused' | 'noCamera' | 'noDetector'

/** Something that a browser shows in place of its camera's picture. */
export type Film = { open: () => Promise<MediaStream> }

export type FaceCameraProps = {
  ref: Ref<FaceCameraHandle>
  /** The picture stands still and no frames come. */
  isPaused: boolean
  onFrame: (frame: FaceFrame) => void
  /** No more frames will come. */
  onError: (failure: CameraFailure) => void
  film?: Film
  style?: StyleProp<ViewStyle>
}

export const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)
export const degrees = (rise: number, run: number) => (Math.atan2(rise, run) * 180) / Math.PI

export const photoQuality = 0.7

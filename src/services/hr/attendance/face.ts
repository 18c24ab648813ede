import { get, gives, post } from '../../transport/operation.ts'

export type Point = { x: number; y: number }
export type Size = { width: number; height: number }
export type Bounds = { origin: Point; size: Size }

export const landmarks = [
  'leftEyePosition',
  'rightEyePosition',
  'bottomMouthPosition',
  'leftCheekPosition',
  'rightCheekPosition',
  'leftEarPosition',
  'rightEarPosition',
  'noseBasePosition',
  'leftMouthPosition',
  'rightMouthPosition',
] as const
export type Landmark = (typeof landmarks)[number]

/** Where the parts of a face were. What the detector didn't find is null. */
export type FaceMark = Partial<Record<Landmark, Point | null>> & { bounds: Bounds | null }
/** An enrolled face. */
export type CheckInFace = { url: string; faceMark?: FaceMark | null }

/** How strict the organisation's face check is. A number that is missing or 0 has a default. */
export type SettingMobile = {
  numberOfRepeatAction?: number
  smilingProbability?: number
  /** How far a head has to turn, in degrees. */
  minYawAngle?: number
  maxYawAngle?: number
  /** What counts as looking straight at the screen. */
  minYawAngleFocus?: number
  maxYawAngleFocus?: number
  minRollAngle?: number
  maxRollAngle?: number
  isCheckOnlyFaceInFrame?: boolean
}

/** What the face service makes of a photo. `dist` is its own rate of likeness. */
export type FaceVerdict = { isSuccess: boolean; is403?: boolean; isCheating?: boolean; dist?: number }

export const faceOperations = {
  getMeSetting: get('hr', '/setting/getMeSetting', () => ({}), gives<{ data: { isCheckInFace?: boolean } }>),
  getSettingMobile: get('hr', '/setting/getSettingMobile', () => ({}), gives<{ data: SettingMobile }>),
  /** Enrols the caller's face, in place of any earlier one. */
  addFace: post('hr', '/face/addFace', (face: Required<CheckInFace>) => face, gives<{ data: FaceVerdict }>),
  /** Whether the photo at `url` shows the caller. `similarFaceRate` is what the device has measured. */
  checkFaceId: post(
    'hr',
    '/face/checkFaceId',
    (check: { url: string; originalImage: string; similarFaceRate: number }) => check,
    gives<{ data: FaceVerdict }>,
  ),
}

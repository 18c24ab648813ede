import type { Bounds, SettingMobile, Size } from '@/services/hr/attendance/face'
import type { Face, FaceFrame } from './camera/faceFrame'
import { type EKeyValueDetect, ETypeCheckFaceMovement, ETypeDetectFace } from './kinds'

export const messages = {
  outOfFrame: 'Đưa khuôn mặt của bạn vào trong khung hình',
  severalFaces: 'Không được có nhiều hơn một khuôn mặt trong khung hình',
  unclear: 'Chưa thấy rõ khuôn mặt. Hãy bỏ khẩu trang, kính râm và tìm chỗ đủ sáng',
  closedEyes: 'Hãy mở cả hai mắt',
  leaning: 'Hãy giữ đầu thẳng, không nghiêng',
}

/** The face has to keep this share of the view's width and height away from each edge. */
const faceScaleDetect = 0.05
const widthFaceScale = 1
/** Degrees to either side within which a head counts as facing the camera. */
const straight = 10

/** Nobody holds a head on one side of 0 for long, so a range that begins there counts to either side. */
const isAngleWithin = (angle: number, least: number | undefined, most: number) =>
  least ? angle >= least && angle <= most : Math.abs(angle) <= most

export function detectOutFrameScreen(bounds: Bounds | undefined, view: Size) {
  if (!bounds) return false
  const sticksOut = (from: number, length: number, room: number) =>
    from < 0 ||
    (from > 0 && (from < room * faceScaleDetect || from + length > room * (widthFaceScale - faceScaleDetect)))
  const { origin, size } = bounds
  return sticksOut(origin.x, size.width, view.width) || sticksOut(origin.y, size.height, view.height)
}

const areaOf = ({ bounds }: Face) => bounds.size.width * bounds.size.height

/** The face of a frame to go on with, or what the user has to change. */
export function detectOnlyOneFaceInCamera(
  { faces, view }: FaceFrame,
  type: ETypeCheckFaceMovement,
  setting: SettingMobile,
): { face: Face; message?: undefined } | { face?: undefined; message: string } {
  const [face] = [...faces].sort((one, other) => areaOf(other) - areaOf(one))
  if (!face) return { message: messages.outOfFrame }
  // A head that turns as it was asked to may well leave the frame.
  const isFacing = !!face.yawAngle && isAngleWithin(face.yawAngle, 0, straight)
  if (isFacing && detectOutFrameScreen(face.bounds, view)) return { message: messages.outOfFrame }
  if (faces.length > 1 && (setting.isCheckOnlyFaceInFrame || type === ETypeCheckFaceMovement.setup))
    return { message: messages.severalFaces }
  if (!face.leftEyePosition || !face.rightEyePosition || !face.noseBasePosition) return { message: messages.unclear }
  return { face }
}

const hasOpenEyes = (face: Face) => Math.min(face.leftEyeOpenProbability ?? 0, face.rightEyeOpenProbability ?? 0) >= 0.5
const isUpright = (face: Face, setting: SettingMobile) =>
  isAngleWithin(face.rollAngle, setting.minRollAngle, setting.maxRollAngle || 4)

/** Whether the face looks straight at the screen, with open eyes. */
export const detectIsFocusScreen = (face: Face, setting: SettingMobile) =>
  hasOpenEyes(face) &&
  isUpright(face, setting) &&
  isAngleWithin(face.yawAngle, setting.minYawAngleFocus, setting.maxYawAngleFocus || straight)

/** What keeps a face out of focus, where "look straight" doesn't say it. */
export const focusAdvice = (face: Face, setting: SettingMobile) =>
  !hasOpenEyes(face) ? messages.closedEyes : !isUpright(face, setting) ? messages.leaning : ''

export type Action = { key?: EKeyValueDetect; typeCheck: ETypeDetectFace }

/** Whether the face does what the step asks for. */
export function getActionDetector(face: Face, step: Action | undefined, setting: SettingMobile) {
  if (!step?.key) return false
  const value = face[step.key] ?? 0
  if (step.typeCheck === ETypeDetectFace.smilingProbability) return value >= (setting.smilingProbability || 0.7)
  const turn = step.typeCheck === ETypeDetectFace.rotateHeadLeft ? -value : value
  return isAngleWithin(turn, setting.minYawAngle || 20, setting.maxYawAngle || 60)
}

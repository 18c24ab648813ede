import { named } from '@/core/named'

/** Why the camera is open: to enrol a face, or to check it at check-in. */
export const ETypeCheckFaceMovement = named('setup', 'implement')
export type ETypeCheckFaceMovement = keyof typeof ETypeCheckFaceMovement

/** What the check-in's error dialog tells. Without a kind it is `checkInFail`. */
export const ETypeRenderError = named('checkInFail', 'notYetSetting', 'is403', 'cheating')
export type ETypeRenderError = keyof typeof ETypeRenderError

/** The fields of a face that a step can read. */
export const EKeyValueDetect = named(
  'yawAngle',
  'rollAngle',
  'leftEyeOpenProbability',
  'rightEyeOpenProbability',
  'smilingProbability',
)
export type EKeyValueDetect = keyof typeof EKeyValueDetect

export const ETypeDetectFace = named(
  'rotateHeadLeft',
  'rotateHeadRight',
  'closeEyeLeft',
  'closeEyeRight',
  'storeData',
  'smilingProbability',
)
export type ETypeDetectFace = keyof typeof ETypeDetectFace

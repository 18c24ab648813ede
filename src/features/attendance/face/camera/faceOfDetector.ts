import type { Face as Detected } from 'react-native-vision-camera-face-detector'
import { degrees, type Face } from './faceFrame'

/**
 * The detector is given a mirrored picture on iOS and a plain one on Android, so its "left" and its signs differ.
 * Both are read off the points instead, which are those of the view already.
 */
export function faceOfDetector(detected: Detected): Face {
  const { bounds: box, landmarks: at = {} } = detected
  const bounds = { origin: { x: box.x, y: box.y }, size: { width: box.width, height: box.height } }
  if (!at.LEFT_EYE || !at.RIGHT_EYE || !at.NOSE_BASE) return { bounds, yawAngle: 0, rollAngle: 0 }
  const isSwapped = at.LEFT_EYE.x > at.RIGHT_EYE.x
  const [left, right] = isSwapped ? (['RIGHT', 'LEFT'] as const) : (['LEFT', 'RIGHT'] as const)
  const isOpen = { LEFT: detected.leftEyeOpenProbability, RIGHT: detected.rightEyeOpenProbability }
  const [leftEye, rightEye] = [at[`${left}_EYE`]!, at[`${right}_EYE`]!]
  const eyeLine = { x: rightEye.x - leftEye.x, y: rightEye.y - leftEye.y }
  const noseToRight =
    (at.NOSE_BASE.x - (leftEye.x + rightEye.x) / 2) * eyeLine.x +
    (at.NOSE_BASE.y - (leftEye.y + rightEye.y) / 2) * eyeLine.y
  return {
    bounds,
    yawAngle: Math.abs(detected.yawAngle) * (noseToRight < 0 ? -1 : 1),
    rollAngle: degrees(eyeLine.y, eyeLine.x),
    leftEyeOpenProbability: isOpen[left],
    rightEyeOpenProbability: isOpen[right],
    smilingProbability: detected.smilingProbability,
    leftEyePosition: leftEye,
    rightEyePosition: rightEye,
    leftEarPosition: at[`${left}_EAR`],
    rightEarPosition: at[`${right}_EAR`],
    leftCheekPosition: at[`${left}_CHEEK`],
    rightCheekPosition: at[`${right}_CHEEK`],
    leftMouthPosition: at[`MOUTH_${left}`],
    rightMouthPosition: at[`MOUTH_${right}`],
    noseBasePosition: at.NOSE_BASE,
    bottomMouthPosition: at.MOUTH_BOTTOM,
  }
}

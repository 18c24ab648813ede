import type { FaceMark, SettingMobile } from '@/services/hr/attendance/face'
import type { Face, FaceFrame } from './camera/faceFrame'
import {
  type Action,
  detectIsFocusScreen,
  detectOnlyOneFaceInCamera,
  focusAdvice,
  getActionDetector,
} from './faceRules'
import { EKeyValueDetect, ETypeCheckFaceMovement, ETypeDetectFace } from './kinds'
import { compareData, convertFacemarkStore, mean } from './similarity'

export type Step = Action & { prompt: string }

const { yawAngle, smilingProbability } = EKeyValueDetect
const left: Step = { key: yawAngle, typeCheck: ETypeDetectFace.rotateHeadLeft, prompt: 'Quay đầu sang trái' }
const right: Step = { key: yawAngle, typeCheck: ETypeDetectFace.rotateHeadRight, prompt: 'Quay đầu sang phải' }
const smile: Step = { key: smilingProbability, typeCheck: ETypeDetectFace.smilingProbability, prompt: 'Hãy mỉm cười' }
const lookStraight: Step = { typeCheck: ETypeDetectFace.storeData, prompt: 'Nhìn thẳng vào màn hình' }

/** Rounding gives the first and the last half the chance of the others, so each movement has a third. */
const randomActions = [smile, left, right, smile]

const framesToCompare = 10

/** One opening of the camera. Nothing of it outlives that, so a broken-off try never counts for the next face. */
export type FaceRun = {
  setting: SettingMobile
  /** The face to compare with. An enrolment has none. */
  enrolled?: FaceMark
  steps: Step[]
  /** The current step, from 1; 0 until a face has been seen. */
  number: number
  /** Frames in a row that have shown the step's action. */
  repeats: number
  /** The likeness of each compared frame. */
  rates: number[]
  /** At enrolment: the face that was seen in focus. */
  kept?: Face
  /** What the user has to change; empty while all is well. */
  message: string
  /** There when it is time for the photo. */
  end?: { faceMark: FaceMark; similarFaceRate: number }
}

/** Begins a check against the enrolled face, or an enrolment without one. */
export const beginRun = (setting: SettingMobile, enrolled?: FaceMark, random = Math.random()): FaceRun => ({
  setting,
  enrolled,
  steps: enrolled ? [randomActions[Math.round(random * 3)]!, lookStraight] : [left, right, smile, lookStraight],
  number: 0,
  repeats: 0,
  rates: [],
  message: '',
})

const isAtLastStep = (run: FaceRun) => run.number === run.steps.length

/** An action has to be held for some frames in a row. */
function checkContinousAction(run: FaceRun, face: Face): FaceRun {
  const repeats = getActionDetector(face, run.steps[run.number - 1], run.setting) ? run.repeats + 1 : 0
  const isHeld = repeats >= (run.setting.numberOfRepeatAction || 5)
  return isHeld ? { ...run, number: run.number + 1, repeats: 0 } : { ...run, repeats }
}

function setupFace(run: FaceRun, face: Face): FaceRun {
  if (!isAtLastStep(run)) return checkContinousAction(run, face)
  if (run.kept) return { ...run, end: { faceMark: convertFacemarkStore(run.kept), similarFaceRate: 0 } }
  return detectIsFocusScreen(face, run.setting) ? { ...run, kept: face } : run
}

/** Faces in focus are compared from the first frame on, so that the last step is short. */
function checkRandomFace(run: FaceRun, face: Face, enrolled: FaceMark): FaceRun {
  const { rates } = run
  const isInFocus = detectIsFocusScreen(face, run.setting)
  if (isAtLastStep(run) && isInFocus && rates.length >= framesToCompare)
    return { ...run, end: { faceMark: convertFacemarkStore(face), similarFaceRate: mean(rates) } }
  const next = checkContinousAction(run, face)
  return isInFocus && rates.length <= framesToCompare
    ? { ...next, rates: [...rates, compareData(face, enrolled)] }
    : next
}

/** The run after one more frame of the camera. */
export function afterFrame(before: FaceRun, frame: FaceFrame): FaceRun {
  if (before.end) return before
  const { enrolled, setting } = before
  const type = enrolled ? ETypeCheckFaceMovement.implement : ETypeCheckFaceMovement.setup
  const { face, message } = detectOnlyOneFaceInCamera(frame, type, setting)
  if (!face) return { ...before, message, repeats: 0, kept: undefined }
  const run = { ...before, number: before.number || 1, message: isAtLastStep(before) ? focusAdvice(face, setting) : '' }
  return enrolled ? checkRandomFace(run, face, enrolled) : setupFace(run, face)
}

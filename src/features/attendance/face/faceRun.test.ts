/*
 * Tests the rules for a single frame first, then whole runs of frames. The faces are variations of
 * one sample face, changed only in what a row is about. Films are unrolled into frames and fed one
 * after another through afterFrame, starting from what beginRun returns, so that a run's number,
 * message and end show how far it got.
 */
import type { SettingMobile } from '@/services/hr/attendance/face'
import { sampleFaceMark as enrolled } from '../../../../sandbox/hr/attendance/face'
import { faceWith, view } from '../../../../tests/faceCamera'
import type { Face } from './camera/faceFrame'
import { detectIsFocusScreen, detectOnlyOneFaceInCamera, getActionDetector, messages } from './faceRules'
import { afterFrame, beginRun, type FaceRun } from './faceRun'
import { compareData } from './similarity'

const straight = faceWith()
const [left, right] = [faceWith({ yawAngle: -35 }), faceWith({ yawAngle: 35 })]
const smiling = faceWith({ smilingProbability: 1 })
const blinking = faceWith({ leftEyeOpenProbability: 0.1 })
/**
 * The yaw is slightly off 0 because a yaw of exactly 0 isn't taken as facing, and the margins
 * would then not be looked at.
 */
const at = (x: number, y: number, yawAngle = -0.4) =>
  faceWith({ yawAngle, bounds: { origin: { x, y }, size: { width: 100, height: 100 } } })

// In a view 300 points high, 185 + 100 = 285 is just within 0.95 of it and 286 is not. A yaw of 10
// still counts as facing and -30 doesn't, so the turned head may leave the frame. Of two faces the
// larger is judged, whatever their order.
test.each([
  ['nobody', [], 'implement', {}, messages.outOfFrame],
  ['a face at the margins', [at(15, 185)], 'implement', {}, undefined],
  ['a face too far left', [at(14, 100)], 'implement', {}, messages.outOfFrame],
  ['a face too low', [at(100, 186, 10)], 'implement', {}, messages.outOfFrame],
  ['a face over the top', [at(100, -1)], 'implement', {}, messages.outOfFrame],
  ['a turned head at the edge', [at(-5, 100, -30)], 'implement', {}, undefined],
  ['two faces at enrolment', [straight, at(20, 20)], 'setup', {}, messages.severalFaces],
  ['two where one is demanded', [straight, left], 'implement', { isCheckOnlyFaceInFrame: true }, messages.severalFaces],
  ['a smaller second face outside', [at(-5, 0), straight], 'implement', {}, undefined],
  ['a face without a nose', [faceWith({ noseBasePosition: undefined })], 'setup', {}, messages.unclear],
  ['a face without a cheek', [faceWith({ leftCheekPosition: undefined })], 'setup', {}, undefined],
] as const)('a frame with %s', (_, faces, type, setting, message) => {
  expect(detectOnlyOneFaceInCamera({ faces: [...faces], view }, type, setting).message).toBe(message)
})

// A most of 0 counts as not given, so the first row falls back to 4 degrees of lean. A least of 0
// lets both sides pass, while -2 is a real lower bound that -3 misses. An unknown eye counts as
// closed.
test.each<[Partial<Face>, SettingMobile, boolean]>([
  [{ yawAngle: -10, rollAngle: -4 }, { minRollAngle: 0, maxRollAngle: 0 }, true],
  [{ yawAngle: 10, rollAngle: 4 }, {}, true],
  [{ yawAngle: -10.1 }, {}, false],
  [{ rollAngle: -4.1 }, {}, false],
  [{ yawAngle: -14, rollAngle: 7 }, { maxYawAngleFocus: 15, maxRollAngle: 8 }, true],
  [{ yawAngle: -3 }, { minYawAngleFocus: -2 }, false],
  [{ rightEyeOpenProbability: 0.49 }, {}, false],
  [{ leftEyeOpenProbability: undefined }, {}, false],
])('focus of %j under %j is %s', (face, setting, expected) => {
  expect(detectIsFocusScreen(faceWith(face), setting)).toBe(expected)
})

test.each([
  ['rotateHeadLeft', 'yawAngle', -25, true],
  ['rotateHeadLeft', 'yawAngle', -24, false],
  ['rotateHeadLeft', 'yawAngle', 30, false],
  ['rotateHeadRight', 'yawAngle', 50, true],
  ['rotateHeadRight', 'yawAngle', 51, false],
  ['rotateHeadRight', 'yawAngle', -30, false],
  ['smilingProbability', 'smilingProbability', 0.8, true],
  ['smilingProbability', 'smilingProbability', 0.79, false],
  ['smilingProbability', 'smilingProbability', undefined, false],
] as const)('%s with %s %s is %s', (typeCheck, key, value, expected) => {
  const setting = { minYawAngle: 25, maxYawAngle: 50, smilingProbability: 0.8 }
  expect(getActionDetector(faceWith({ [key]: value }), { key, typeCheck }, setting)).toBe(expected)
})

const halved = JSON.parse(JSON.stringify(straight), (_, value) => (typeof value === 'number' ? value / 2 : value))
const ofWidth = (width: number) => faceWith({ bounds: { ...enrolled.bounds, size: { width, height: 160 } } })

test.each([
  ['the same face', straight, 100],
  ['the same face twice as far away', halved, 100],
  ['the same face without its chin', { ...enrolled, bottomMouthPosition: null }, 100],
  ['the same features in a wider face', ofWidth(175), 80],
  ['a face without width', ofWidth(0), 0],
  ['a face without landmarks', { bounds: enrolled.bounds }, 0],
])('likeness of %s', (_, face, rate) => {
  expect(compareData(face, enrolled)).toBeCloseTo(rate)
})

/**
 * [4, left] is four frames with that face; [1] without a face is one frame that shows nobody.
 */
type Film = [frames: number, ...faces: Face[]][]
const play = (run: FaceRun, film: Film) =>
  film.flatMap(([frames, ...faces]) => Array.from({ length: frames }, () => ({ faces, view }))).reduce(afterFrame, run)

// 0.16 and 0.17 lie on either side of 1/6 and 0.84 lies above 5/6: the smile is expected at both
// ends of the draw.
test.each([
  [0.16, 'smilingProbability'],
  [0.17, 'rotateHeadLeft'],
  [0.5, 'rotateHeadRight'],
  [0.84, 'smilingProbability'],
])('a draw of %s asks for %s', (random, typeCheck) => {
  expect(beginRun({}, enrolled, random).steps[0]?.typeCheck).toBe(typeCheck)
})

// biome-ignore format: a table
test.each<[string, Film, number, boolean]>([
  ['a photo that never moves', [[50, straight]], 1, false],
  ['four frames of the turn', [[4, left]], 1, false],
  ['a turn broken by one frame', [[4, left], [1, straight], [4, left]], 1, false],
  ['a turn broken by an empty frame', [[4, left], [1], [4, left]], 1, false],
  ['the turn and ten frames in focus', [[5, left], [10, straight]], 2, false],
  ['the turn and eleven', [[5, left], [11, straight]], 2, true],
  ['enough compared before the turn', [[10, straight], [5, left], [1, straight]], 2, true],
  ['a closed eye at the end', [[20, straight], [5, left], [20, blinking]], 2, false],
])('a check with %s', (_, film, number, isEnded) => {
  // A draw of 0.3 asks for the left turn, which takes five frames on end; a break starts the count
  // again. Eleven frames in focus are needed as well, before or after the turn, and the run can't
  // end on a closed eye even when enough were compared.
  const run = play(beginRun({}, enrolled, 0.3), film)
  expect([run.number, !!run.end]).toEqual([number, isEnded])
})

// biome-ignore format: a film
test('the rate is the mean of the first eleven frames in focus', () => {
  const run = beginRun({ numberOfRepeatAction: 2 }, enrolled, 0.3)
  // With the setting at 2, two frames are enough for the turn. Of the five wide frames, worth 80
  // each, only the first falls within the eleven: 1080 / 11 is about 98.18.
  const { end } = play(run, [[10, straight], [5, ofWidth(175)], [2, left], [1, straight]])
  expect(end?.similarFaceRate).toBeCloseTo((10 * 100 + 80) / 11)
})

// biome-ignore format: a film
test('an enrolment keeps the face that was in focus after the three movements, and none that has left', () => {
  // Without an enrolled face the run is an enrolment, and its three movements take five frames
  // each.
  const moved = play(beginRun({}), [[5, left], [5, right], [5, smiling], [3, blinking]])
  expect(moved).toMatchObject({ number: 4, message: messages.closedEyes })
  // The wide face is in focus for one frame and then gone, so the mark has to come from the frames
  // after the empty one. The ear they lack is kept as null.
  const { end } = play(moved, [[1, ofWidth(175)], [1], [2, faceWith({ leftEarPosition: undefined })]])
  expect(end?.faceMark).toEqual({ ...enrolled, leftEarPosition: null })
})

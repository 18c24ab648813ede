import { checkInFaceOf } from '../../sandbox/hr/attendance/face'
import { settled } from '../application'
import { personNamed } from '../people'
import { textOf, views } from './display'
import { openScreen, press } from './phone'

/** What the detector reports for a head whose nose points this far to the right. */
const detected = (yawAngle: number, smilingProbability = 0) => ({
  bounds: { x: 80, y: 70, width: 140, height: 160 },
  landmarks: { LEFT_EYE: { x: 120, y: 125 }, RIGHT_EYE: { x: 180, y: 125 }, NOSE_BASE: { x: 150 + yawAngle, y: 168 } },
  yawAngle,
  smilingProbability,
  leftEyeOpenProbability: 1,
  rightEyeOpenProbability: 1,
})

const isShown = (text: string) => views().some(view => textOf(view).includes(text))

async function show(face: object) {
  const camera = Reflect.get(globalThis, 'faceCamera')
  camera.onLayout({ nativeEvent: { layout: { width: 300, height: 300 } } })
  camera.onPreviewStarted()
  for (let frame = 0; frame < 5; frame++) camera.outputs[0].onFacesDetected([face])
  await settled()
}

test("the phone's detector leads through an enrolment, and nothing stands in for its camera", async () => {
  await openScreen('FaceIdInfo', undefined)
  await press('Bắt đầu')
  expect(isShown('Bản dùng thử')).toBe(false)
  await show({ ...detected(0), landmarks: undefined })
  expect(isShown('Chưa thấy rõ khuôn mặt')).toBe(true)
  for (const face of [detected(-30), detected(30), detected(1, 1), detected(1)]) await show(face)
  expect(isShown('Thiết lập thành công')).toBe(true)
  expect(checkInFaceOf(personNamed('An'))?.faceMark?.noseBasePosition).toEqual({ x: 151, y: 168 })
})

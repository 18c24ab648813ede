/*
 * Runs enrolment and the face check on their screens against the sandbox, with made-up frames in
 * place of a camera. A test feeds frames and then looks at the text shown, the toasts said, the
 * callbacks called and the face that was kept. The later tests cover what the home loads, when the
 * drawn head is offered, which reasons are listed and how answers are read.
 */
import { screen } from '@testing-library/dom'
import { createRoot, type Root } from 'react-dom/client'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { failureTexts } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { VelmoraHr } from '@/services/hr'
import { store } from '@/store'
import { setMood } from '../../../../sandbox'
import { checkInFaceOf, sampleFaceMark, setFaceVerdict } from '../../../../sandbox/hr/attendance/face'
import { drawings, faceWith, failCamera, obeying, passFaceCheck, showFaces } from '../../../../tests/faceCamera'
import { failNext, holdNext, openScreen, press, said, settled, signIn, timesAsked } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { checkData, convertData } from './checkData'
import { FaceDetectorCheckIn } from './FaceDetectorCheckIn'
import { messages } from './faceRules'
import { keepFace, loadFace } from './storedFace'
import { offeredReasons } from './useGetListReason'

describe('enrolment', () => {
  async function begin() {
    await openScreen('FaceIdInfo', undefined)
    await press('Bắt đầu')
  }

  test('leaves the same face with the service and on the device, for its owner alone', async () => {
    await begin()
    await passFaceCheck()
    expect(screen.getByText('Thiết lập thành công')).toBeVisible()
    const enrolled = checkInFaceOf(personNamed('An'))!
    expect(enrolled.faceMark).toEqual(sampleFaceMark)
    expect(await loadFace()).toMatchObject(enrolled)
    await signIn(personNamed('Bình'))
    expect(await loadFace()).toBeUndefined()
  })

  test.each([
    ['refused', () => setFaceVerdict('refused'), 'Chưa lưu được khuôn mặt. Vui lòng thử lại.'],
    ['cut off', () => failNext(VelmoraHr.addFace), failureTexts.offline],
  ])('that is %s says so and keeps nothing', async (_, spoil, toast) => {
    await begin()
    // Set only after the screen has opened, so that the upload is what fails and not the opening.
    spoil()
    await passFaceCheck()
    expect(said).toEqual([toast])
    expect(screen.getByText('Bắt đầu')).toBeVisible()
    expect(await loadFace()).toBeUndefined()
  })

  test('that is closed during the upload replaces no face', async () => {
    await begin()
    // The real fetch is kept before the spy takes its place, else the mock would call itself.
    // Requests then wait until line is resolved, which happens only after the close.
    const [line, send] = [Promise.withResolvers<void>(), fetch]
    const slow = jest.spyOn(globalThis, 'fetch').mockImplementation((...ask) => line.promise.then(() => send(...ask)))
    await passFaceCheck()
    await press('Đóng')
    slow.mockRestore()
    line.resolve()
    await settled()
    expect(checkInFaceOf(personNamed('An'))).toBeUndefined()
  })

  test('says what is wrong with a frame, draws nothing for frames that change nothing, and begins anew', async () => {
    await begin()
    await showFaces([faceWith(), faceWith()])
    expect(screen.getByText(messages.severalFaces)).toBeVisible()
    // Five frames complete the left turn. The four to the right that follow are one short of
    // completing theirs, and the straight ones change nothing either, so no new drawing is due.
    await showFaces([obeying['Quay đầu sang trái']!], 5)
    expect(screen.queryByText(messages.severalFaces)).toBeNull()
    const { count } = drawings
    await showFaces([obeying['Quay đầu sang phải']!], 4)
    await showFaces([faceWith()], 30)
    expect(drawings.count).toBe(count)
    await press('Đóng')
    await press('Bắt đầu')
    await showFaces([faceWith()])
    expect(screen.getByText('Quay đầu sang trái')).toBeVisible()
  })

  test('says how to grant a refused camera, and goes on afterwards', async () => {
    await begin()
    await failCamera('refused')
    expect(screen.getByText(/cho phép dùng máy ảnh rồi thử lại/)).toBeVisible()
    await press('Thử lại')
    await passFaceCheck()
    expect(screen.getByText('Thiết lập thành công')).toBeVisible()
  })
})

describe('a check', () => {
  const [onSuccess, onCheckInError] = [jest.fn(), jest.fn()]
  let root: Root
  afterEach(() => root.unmount())

  // The face comes from a function so that it is read only after the screen has opened. The mocks
  // are cleared before the check is rendered, so earlier calls don't count. The check gets a root
  // of its own, which onClose empties as a caller would.
  async function begin(face = () => checkInFaceOf(personNamed('Bình'))) {
    await openScreen('FaceIdInfo', undefined, { as: 'Bình' })
    await keepFace(face())
    jest.clearAllMocks()
    root = createRoot(document.body.appendChild(document.createElement('div')))
    root.render(
      <SafeAreaProvider>
        <FaceDetectorCheckIn type="implement" {...{ onSuccess, onCheckInError }} onClose={() => root.render(null)} />
      </SafeAreaProvider>,
    )
    await settled()
  }

  // The last two columns are the complete lists of calls: [[undefined]] is one call without a
  // reason, [] is none. A 403 has to be reported alike whether it comes as a verdict or as the
  // status of the answer.
  test.each([
    ['accepted', () => {}, [[{ url: expect.stringContaining('http'), similarFaceRate: 100 }]], []],
    ['refused', () => setFaceVerdict('refused'), [], [[undefined]]],
    ['taken for a fraud', () => setFaceVerdict('cheating'), [], [['cheating']]],
    ['forbidden', () => setFaceVerdict('is403'), [], [['is403']]],
    ['answered with status 403', () => setMood('refused', 'hr/face'), [], [['is403']]],
  ])('that is %s reports once and closes', async (_, prepare, successes, errors) => {
    await begin()
    prepare()
    await passFaceCheck()
    expect([onSuccess.mock.calls, onCheckInError.mock.calls]).toEqual([successes, errors])
    expect(screen.queryByText('Xác thực khuôn mặt')).toBeNull()
  })

  test('that is closed while the service thinks reports nothing', async () => {
    await begin()
    // Held before the frames are shown, because passing the check sends the request; arrive lets
    // the answer in after the close.
    const arrive = holdNext(VelmoraHr.checkFaceId)
    await passFaceCheck()
    await press('Đóng')
    await arrive()
    expect(onSuccess).not.toHaveBeenCalled()
  })

  test('closes when the stored face has no landmarks', async () => {
    // No frames are played here: the check has to close by itself, as a face with only a url gives
    // nothing to compare with.
    await begin(() => ({ url: 'https://example.com/face.jpg' }))
    expect(said).toEqual(['Chưa thiết lập dữ liệu chấm công bằng khuôn mặt'])
    expect(screen.queryByText('Xác thực khuôn mặt')).toBeNull()
  })
})

test.each([
  ['An', true],
  ['Hà', false],
])('the home learns whether %s checks in by face, and only then the limits', async (as, isByFace) => {
  await openScreen('TabStack', undefined, { as })
  expect(store.getState().app).toMatchObject({ isCheckInFace: isByFace, configCardProfile: expect.any(Object) })
  expect(timesAsked(VelmoraHr.getSettingMobile)).toBe(Number(isByFace))
  expect(!!(await Storage.load(keyStore.settingMobile))).toBe(isByFace)
})

// The second host begins with localhost but goes on with a dot, where only a colon or the end will
// do. The third row leaves the host alone, so the production flag decides.
test.each([
  ['the sandbox', {}, true],
  ['a deployment', { EXPO_PUBLIC_API_HOST: 'localhost.anphu.example' }, false],
  ['production, whatever its host', { EXPO_PUBLIC_PRODUCTION: 'true' }, false],
])('the drawn head in a build for %s', (_, env, isOffered) => {
  const replaced = jest.replaceProperty(process, 'env', { ...process.env, ...env })
  try {
    // The choice is made while the module loads, so it has to be loaded afresh under the replaced
    // environment.
    jest.isolateModules(() => expect(!!require('./camera/standIn').StandIn).toBe(isOffered))
  } finally {
    replaced.restore()
  }
})

// Without a config all three reasons are offered. With an empty one only the reason for checking
// out remains, and the one for checking in returns when its note is required.
test.each([
  [undefined, ['in', 'out', 'neither']],
  [{}, ['out']],
  [{ isCheckinNoteRequired: true }, ['in', 'out']],
])('the reasons offered under %j', (config, names) => {
  const reasons = [
    { id: 1, name: 'in', isShowCheckInIp: true },
    { id: 2, name: 'out', isShowCheckOutIp: true },
    { id: 3, name: 'neither' },
  ]
  expect(offeredReasons(reasons, config).map(({ name }) => name)).toEqual(names)
})

test('answers are read in each of their forms', () => {
  // false stands for no result at all, a blank message becomes null, and an empty list still
  // counts as data. A message that isn't blank keeps its spaces.
  expect([checkData(false), checkData({ data: null, message: ' ' }), checkData({ data: [], message: ' a' })]).toEqual([
    { isExitData: false, message: null },
    { isExitData: false, message: null },
    { isExitData: true, message: ' a' },
  ])
  expect([{ data: [] }, { shift: [1] }, [1, 2]].map(convertData)).toEqual([[], [1], [1, 2]])
})

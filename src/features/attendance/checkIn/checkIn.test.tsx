import { fireEvent, screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { boundActions } from '@/store'
import { setMood } from '../../../../sandbox'
import { setFaceVerdict } from '../../../../sandbox/hr/attendance/face'
import { setCheckInRules } from '../../../../sandbox/hr/attendance/places'
import { configReason } from '../../../../sandbox/hr/attendance/reason'
import { lateShift } from '../../../../sandbox/hr/attendance/shifts'
import { distributions } from '../../../../sandbox/hr/shifts/rota'
import { passFaceCheck } from '../../../../tests/faceCamera'
import {
  failNext,
  goOn,
  holdNext,
  openScreen,
  press,
  pull,
  refuseNext,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { sent } from '../../../../tests/requests'
import { faultOf, getCheckInStatusName, isHardlyIn, wrongPlaceText } from './checkInRules'

const atStore = { latitude: 10.7733, longitude: 106.7009 }
const acrossTown = { latitude: 10.85, longitude: 106.77 }
/** Where the device is; nowhere when the user has refused to tell. */
let coords: typeof atStore | undefined
const getCurrentPosition = jest.fn((found, failed) => (coords ? found({ coords }) : failed()))
Object.assign(navigator, {
  geolocation: { getCurrentPosition },
  permissions: { query: async () => ({ state: coords ? 'granted' : 'denied' }) },
})
const checksInByFace = jest.spyOn(VelmoraHr, 'getMeSetting')
beforeEach(() => {
  coords = atStore
  checksInByFace.mockResolvedValue({ data: { isCheckInFace: false } })
})

const openCheckIn = (before?: () => unknown, as = 'An') => openScreen('CheckInV2', undefined, { as, before })
const button = (name = 'Chấm công') => screen.getByRole('button', { name })
async function send(name?: string) {
  fireEvent.click(button(name))
  await settled()
}
async function choose(row: string | RegExp, name: string | RegExp) {
  await press(row)
  fireEvent.click(screen.getByRole('radio', { name }))
  await settled()
}
const posts = () =>
  sent.filter(({ request }) => request.url.includes('postCheckIn')).map(({ body }) => JSON.parse(body))
const isDone = () => !!screen.queryByText('Chấm công thành công')
function turn(value: string) {
  Object.defineProperty(document, 'visibilityState', { value, configurable: true })
  document.dispatchEvent(new Event('visibilitychange'))
}
async function setVisibility(value: string) {
  turn(value)
  await settled()
}

test.each([
  [0, true, 0],
  [1, true, 1],
  [1, false, 2],
  [2, true, 2],
  [7, true, 0],
])('status %i with a check-out %s is state %i', (status, isMustCheckout, state) => {
  expect(getCheckInStatusName({ status, isMustCheckout })).toBe(state)
})

test.each([
  [{ status: 0, clientIp: '1.2.3.4' }, 1, 1, /\(1\.2\.3\.4\)\.\nVui lòng ghi rõ lý do/],
  [{ status: 0, isIP: true }, null, 1, /đơn vị/],
  [{ status: 0, isIP: true }, 1, null, /ca làm việc/],
  [{ status: 1, isIP: true }, 1, null, /^$/],
])('what keeps %j at department %s in shift %s back', (record, departmentId, shiftId, fault) => {
  expect(faultOf({ record, departmentId, shiftId, reason: null }) ?? '').toMatch(fault)
})

const day = {
  id: 2,
  name: 'Ca ngày',
  timeframes: [{ id: 1, isWed: true, checkInTime: '08:00', checkOutTime: '17:00' }],
}
test.each([
  ['07:55', '08:24', day, true],
  ['07:55', '08:25', day, false],
  ['16:10', '16:29', day, true],
  ['16:10', '16:30', day, false],
  ['16:10', '16:30', undefined, true],
])('who came at %s and ends the shift at %s is asked first', (from, to, shift, expected) => {
  const at = (time: string) => new Date(`2031-03-05T${time}+07:00`).toISOString()
  expect(isHardlyIn({ status: 1, checkinTime: at(from) }, shift, at(to))).toBe(expected)
})

test('two taps record one check-in, the screen closes, and the check-out keeps the shift', async () => {
  await openCheckIn()
  await choose('Ca làm việc', 'Ca chiều')
  await type('Ghi chú', ' Mở cửa ')
  const arrive = holdNext(VelmoraHr.postCheckIn)
  const twice = button()
  fireEvent.click(twice)
  fireEvent.click(twice)
  await settled()
  expect(isDone()).toBe(false)
  await arrive()
  expect(screen.getByText('10:00 05/03/2031')).toBeVisible()
  const first = { shiftId: 3, isRPZK: true, note: null, location: '10.7733;106.7009', isCheckout: false }
  expect(posts()).toMatchObject([{ ...first, employeeNoteIn: 'Mở cửa' }])

  await goOn('MapView', { location: '10.7733;106.7009' })
  open('CheckInV2')
  await settled()
  await type('Ghi chú', 'Về')
  await send('Kết thúc ca')
  expect([posts(), screen.getByText(/^Bạn vừa chấm công lúc 10:00/)]).toEqual([[], expect.anything()])
  await press('Kết thúc ca')
  expect(posts()).toMatchObject([{ shiftId: 3, isCheckout: true, employeeNoteOut: 'Về' }])
  expect(screen.queryByRole('timer')).toBeNull()
  await goOn('CheckInV2', undefined)
  expect(screen.getByRole('alert')).toHaveTextContent('đã kết thúc ca')
  await press('Ca tiếp theo')
  expect(screen.getByText('Ca đêm[22:00 - 06:00]')).toBeVisible()
})

test('away from the store she is told so, and has to give a reason', async () => {
  coords = acrossTown
  await openCheckIn(() => {
    setCheckInRules({ isAway: true })
    // The picker asks again for reasons that didn't come.
    failNext(VelmoraHr.callApiGetReason)
  })
  expect(screen.getByRole('alert')).toHaveTextContent('ngoài IP cho phép của công ty (198.51.100.24)')
  expect(button()).toHaveAttribute('aria-disabled', 'true')
  await send()
  expect(posts()).toEqual([])
  expect(screen.queryByText('Giao hàng cuối ca')).toBeNull()
  await press('Đi công tác')
  await send()
  expect(posts()).toMatchObject([{ note: 'Đi công tác' }])
  expect(isDone()).toBe(true)
})

test('a company may want a reason for every check-in', async () => {
  await openCheckIn(() => Object.assign(configReason, { isCheckinNoteRequired: true }))
  await send()
  expect(posts()).toEqual([])
  expect(screen.getByRole('radio', { name: 'Đi công tác' })).toBeVisible()
})

test('where a match is demanded no reason helps, nor does an allowed department chosen before', async () => {
  coords = { latitude: 10.7981, longitude: 106.6882 }
  await openCheckIn(() => setCheckInRules({ isAway: true, isMustMatch: true }))
  expect(screen.getByText(wrongPlaceText)).toBeVisible()
  await choose('Đơn vị chấm công', /Phan Xích Long/)
  expect(screen.queryByRole('alert')).toBeNull()
  await press('Đơn vị chấm công')
  await type('Tìm đơn vị', 'lach tray')
  await press(/Lạch Tray/)
  expect(screen.getByText(/chưa được thiết lập vị trí/)).toBeVisible()
  await choose(/Lý do chấm công ngoài IP/, 'Đi công tác')
  await send()
  expect(screen.getByText(wrongPlaceText)).toBeVisible()
  expect(posts()).toEqual([])
})

test('the network of her own store does not open a store that demands a match', async () => {
  await openCheckIn()
  await choose('Đơn vị chấm công', /Phan Xích Long/)
  expect(screen.getByText(wrongPlaceText)).toBeVisible()
})

test('a refused position says how to grant it, and is noticed once it is granted', async () => {
  coords = undefined
  await openCheckIn(() => setCheckInRules({ isAway: true }))
  expect(screen.getByText(/vui lòng cho phép bật vị trí/)).toBeVisible()
  await press('Mở cài đặt')
  expect(screen.getByText(/bên trái thanh địa chỉ/)).toBeVisible()
  await press('Đồng ý')
  expect(screen.getByText('Quorvane không có quyền truy cập vị trí của bạn')).toBeVisible()
  await setVisibility('hidden')
  coords = atStore
  await setVisibility('visible')
  expect(screen.queryByText('Hướng dẫn')).toBeNull()
  expect(screen.queryByRole('alert')).toBeNull()
})

test('the position rests in the background, and goes on as one chain that keeps her choices', async () => {
  await openCheckIn(() => setCheckInRules({ isAway: true }))
  await choose('Ca làm việc', 'Ca đêm')
  const readingsInAMinute = async () => {
    getCurrentPosition.mockClear()
    await jest.advanceTimersByTimeAsync(60_000)
    return getCurrentPosition.mock.calls.length
  }
  await setVisibility('hidden')
  expect(await readingsInAMinute()).toBe(0)
  coords = acrossTown
  for (const state of ['visible', 'hidden', 'visible']) await setVisibility(state)
  expect(await readingsInAMinute()).toBe(2)
  expect(screen.getByRole('alert')).toHaveTextContent('Vui lòng ghi rõ lý do')
  expect(screen.getByText('Ca đêm')).toBeVisible()
})

test('the map stays while she does, and follows her', async () => {
  await openCheckIn()
  const map = screen.getByTitle('Trang web')
  coords = { ...atStore, latitude: 10.77335 }
  await jest.advanceTimersByTimeAsync(30_000)
  expect(screen.getByTitle('Trang web')).toBe(map)
  coords = acrossTown
  await jest.advanceTimersByTimeAsync(30_000)
  expect(screen.getByTitle('Trang web')).toHaveAttribute('src', expect.stringContaining('empLat=10.85&'))
})

test('whoever steps into the store and pulls the page down is no longer refused', async () => {
  coords = acrossTown
  await openCheckIn(() => setCheckInRules({ isMustMatch: true, isAway: true }))
  expect(screen.getByRole('alert')).toHaveTextContent(wrongPlaceText)
  coords = atStore
  await pull()
  expect(screen.queryByRole('alert')).toBeNull()
})

test('once the device has joined the network of the company, an open page notices by itself', async () => {
  await openCheckIn(() => setCheckInRules({ isMustMatch: true, isAway: true, isLocationOff: true }))
  expect(screen.getByRole('alert')).toHaveTextContent(wrongPlaceText)
  setCheckInRules({ isMustMatch: true, isLocationOff: true })
  const { getCheckInStatus } = VelmoraHr
  // Everybody arrives at the same time.
  const slow = jest.spyOn(VelmoraHr, 'getCheckInStatus').mockImplementation(async (...about) => {
    await new Promise(goOn => setTimeout(goOn, 12_000))
    return getCheckInStatus(...about)
  })
  await jest.advanceTimersByTimeAsync(45_000)
  slow.mockRestore()
  expect(screen.queryByRole('alert')).toBeNull()
})

test('where nothing could be learnt about the place, only "Thử lại" asks again', async () => {
  coords = acrossTown
  const ask = jest.spyOn(VelmoraHr, 'checkLocationDepart').mockRejectedValue(new TypeError('Failed to fetch'))
  await openCheckIn(() => setCheckInRules({ isMustMatch: true, isAway: true }))
  const times = ask.mock.calls.length
  await jest.advanceTimersByTimeAsync(45_000)
  expect(times).toBeGreaterThan(0)
  expect(ask).toHaveBeenCalledTimes(times)
  ask.mockRestore()
})

test('a reading that fails in between leaves the last position', async () => {
  await openCheckIn(() => setCheckInRules({ isAway: true }))
  expect(screen.queryByRole('alert')).toBeNull()
  coords = undefined
  await jest.advanceTimersByTimeAsync(60_000)
  expect(screen.queryByRole('alert')).toBeNull()
  await pull()
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a company without positions is asked once, and the device never', async () => {
  getCurrentPosition.mockClear()
  await openCheckIn(() => setCheckInRules({ isLocationOff: true }))
  expect(timesAsked(VelmoraHr.getCheckInStatus)).toBe(1)
  expect(getCurrentPosition).not.toHaveBeenCalled()
})

test('after a lost connection the button comes back only when the service has said that nothing came', async () => {
  await openCheckIn()
  await type('Ghi chú', 'Mở cửa')
  setMood('connection lost')
  await send()
  expect(screen.getByRole('alert')).toHaveTextContent('chưa chắc')
  expect(screen.queryByRole('button', { name: 'Chấm công' })).toBeNull()
  setMood('usual')
  await press('Kiểm tra lại')
  expect(screen.getByRole('alert')).toHaveTextContent('chưa được ghi nhận')
  refuseNext(VelmoraHr.postCheckIn, 'Bảng công đã khoá')
  await send()
  expect(screen.getByRole('alert')).toHaveTextContent('Bảng công đã khoá')
  expect(isDone()).toBe(false)
  failNext(VelmoraHr.getCheckInStatus)
  await send()
  expect(posts().at(-1).employeeNoteIn).toBe('Mở cửa')
  expect(isDone()).toBe(true)
})

function loseNextAnswer() {
  const ask = fetch
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await ask(...request)
    throw new TypeError('Failed to fetch')
  })
}

test('a send whose answer alone was lost is found in the record', async () => {
  await openCheckIn()
  loseNextAnswer()
  await send()
  expect(isDone()).toBe(true)
  expect(posts()).toHaveLength(1)
})

test('a check-out after midnight shows the times of its night, also when its answer was lost', async () => {
  await openCheckIn(() => jest.setSystemTime(new Date('2031-03-05T21:50+07:00')))
  await choose('Ca làm việc', 'Ca đêm')
  await send()
  jest.setSystemTime(new Date('2031-03-06T06:05+07:00'))
  await goOn('CheckInV2', undefined)
  loseNextAnswer()
  await send('Kết thúc ca')
  expect(screen.getByText('Chấm công: 21:50 - Kết ca: 06:05 06/03/2031')).toBeVisible()
  expect(screen.queryByRole('button', { name: 'Chấm công' })).toBeNull()
})

test('left open overnight, the screen takes the shift of the new day', async () => {
  await openCheckIn(() => jest.setSystemTime(new Date('2031-03-05T23:40+07:00')))
  await choose('Ca làm việc', 'Ca đêm')
  await setVisibility('hidden')
  jest.setSystemTime(new Date('2031-03-06T05:50+07:00'))
  const hers = distributions
    .all()
    .find(({ employeeId, applyDay }) => employeeId === personNamed('An').id && applyDay.startsWith('2031-03-06'))
  distributions.change(hers!.id, { shift: lateShift })
  await setVisibility('visible')
  await send()
  expect(posts()).toMatchObject([{ shiftId: lateShift.id }])
})

test('checked in on another device meanwhile, she reads so and can check out', async () => {
  await openCheckIn()
  const own = { machineId: 'Mobile', departmentId: 211, shiftId: 2, machineEmpId: personNamed('An').id } as const
  await VelmoraHr.postCheckIn({ ...own, note: null, isRPZK: true }, '10.7733;106.7009', false)
  await send()
  expect(screen.getByRole('alert')).toHaveTextContent('Bạn đã chấm công cho ca này')
  expect(button('Kết thúc ca')).toBeVisible()
})

test('without the arrangement of her shifts she is asked to load again before checking in', async () => {
  await openCheckIn(() => failNext(VelmoraHr.getMeDitribute))
  expect(screen.getByRole('alert')).toHaveTextContent(failureTexts.offline)
  await press('Thử lại')
  await send()
  expect(posts()).toMatchObject([{ isRPZK: true }])
})

test('a note is not left behind unasked', async () => {
  await openScreen('Timesheet', undefined)
  open('CheckInV2')
  await settled()
  await type('Ghi chú', 'Đã khoá kho')
  await press('Quay lại')
  await press('Thoát')
  expect(screen.getByText('Bảng công')).toBeVisible()
})

test('a send that arrives after it was given up is not called unrecorded any longer', async () => {
  await openCheckIn()
  const arrive = holdNext(VelmoraHr.postCheckIn)
  await send()
  await jest.advanceTimersByTimeAsync(20_000)
  await settled()
  expect(screen.getByRole('alert')).toHaveTextContent('chưa được ghi nhận')
  await arrive()
  await setVisibility('visible')
  expect(isDone()).toBe(true)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('nothing is sent without an enrolled face, or with a refused one', async () => {
  const byFace = () => boundActions.setIsCheckInFace(true)
  await openCheckIn(byFace)
  await send()
  expect(screen.getByText('Bạn chưa thiết lập khuôn mặt')).toBeVisible()
  expect(posts()).toEqual([])

  await openCheckIn(byFace, 'Bình')
  setFaceVerdict('cheating')
  await send()
  await passFaceCheck()
  expect(screen.getByText('Ảnh khuôn mặt không hợp lệ')).toBeVisible()
  expect(posts()).toEqual([])
  await press('Đã hiểu')
  setFaceVerdict('accepted')
  await send()
  await passFaceCheck()
  expect(Object.keys(JSON.parse(posts()[0].checkInFace))).toEqual(['originalImage', 'url', 'similarFaceRate'])
  expect(isDone()).toBe(true)
})

test('without word of whether her face is wanted, what was said the last time holds, and nothing is sent before', async () => {
  checksInByFace.mockRejectedValue(new Error())
  await openCheckIn(undefined, 'Bình')
  expect(screen.getByRole('alert')).toHaveTextContent(failureTexts.usual)
  await send()
  expect(posts()).toEqual([])
  checksInByFace.mockResolvedValue({ data: { isCheckInFace: true } })
  await press('Thử lại')

  checksInByFace.mockRejectedValue(new Error())
  const kept = await Storage.load(keyStore.isCheckInFace)
  await goOn('CheckInV2', undefined, { as: 'Bình', before: () => Storage.save(keyStore.isCheckInFace, kept) })
  await send()
  await passFaceCheck()
  expect(posts()).toMatchObject([{ checkInFace: expect.any(String) }])
})

test('a service that refuses to say whether a face is wanted keeps nobody out', async () => {
  checksInByFace.mockResolvedValue({ error: true, message: 'Không tìm thấy thiết lập' })
  await openCheckIn()
  await send()
  expect(isDone()).toBe(true)
})

test('who left while her face was checked is checked in where she is now', async () => {
  await openCheckIn(() => boundActions.setIsCheckInFace(true), 'Bình')
  await send()
  const nextDoor = { ...atStore, latitude: 10.7734 }
  const judge = holdNext(VelmoraHr.checkFaceId)
  await passFaceCheck()
  getCurrentPosition.mockImplementationOnce(found => setTimeout(() => found({ coords: nextDoor }), 2000))
  for (const state of ['hidden', 'visible']) turn(state)
  await judge()
  expect(posts()).toMatchObject([{ location: '10.7734;106.7009' }])
})

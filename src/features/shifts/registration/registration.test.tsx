import { screen } from '@testing-library/dom'
import { dataOf, failureTexts } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { RegisterEntries, Slot } from '@/services/hr/shifts/registration'
import { campaigns } from '../../../../sandbox/hr/shifts/campaigns'
import { distributions } from '../../../../sandbox/hr/shifts/rota'
import { dateAgo } from '../../../../sandbox/time'
import { user } from '../../../../tests/draw'
import {
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { inTimeZones } from '../../../../tests/timeZones'
import { calendarRows, periodOf } from './campaignTime'
import { dayOffOn, registeredHours, slotName, toggleDayOff, toggleSlot, toSubmit, workOn } from './entries'

const author = { newGuid: () => 'guid' }

inTimeZones(['Asia/Ho_Chi_Minh', 'UTC', 'America/Los_Angeles', 'Pacific/Auckland'], () => {
  test.each(['2031-03-02T17:00:00.000Z', '2031-03-03T00:00:00+07:00', '2031-03-03T00:00:00', '2031-03-03'])(
    'the day written as %s is the company’s 3 March',
    day => {
      const night: Slot = { itemCode: 'a', timeFrom: '2031-03-02T17:30:00Z', timeTo: '2031-03-02T23:00:00Z' }
      const record = toggleDayOff(toggleSlot<RegisterEntries>({}, 'registerDay', night, author), day, author)
      expect(record.registerOffDays).toMatchObject([
        { registerTime: { timeFrom: '2031-03-02T17:00:00.000Z', timeTo: '2031-03-03T16:59:59.059Z' } },
      ])
      expect(['2031-03-02', day, '2031-03-04'].map(one => !!dayOffOn(record, one))).toEqual([false, true, false])
      expect(workOn(record, day)).toHaveLength(1)
      expect(slotName(night)).toBe('00:30 - 06:00')
      expect(periodOf({ id: 1, campagignTime: { startDate: day, periodType: 1 } })).toEqual({
        name: 'Tuần 10',
        days: '(3/3 - 9/3)',
      })
    },
  )
})

test.each([
  ['03T08:00', '03T23:59', '12:00', '13:00', 15],
  ['03T08:00', '03T12:00', '', '13:00', 4],
  ['03T08:00', '03T16:00', '12:00', '12:40', 7.33],
  ['03T22:00', '04T06:00', '23:45', '00:15', 7.5],
])('%s to %s with a break %s-%s counts %d hours', (from, to, relaxBeginTime, relaxEndTime, hours) => {
  const registerTime = { timeFrom: `2031-03-${from}`, timeTo: `2031-03-${to}` }
  expect(registeredHours([{ registerTime, relaxBeginTime, relaxEndTime }])).toBe(hours)
})

test.each([
  ['2024-06-03', 1, 'Tuần 23', '(3/6 - 9/6)'],
  ['2024-12-30', 1, 'Tuần 1', '(30/12 - 5/1)'],
  ['2026-12-28', 1, 'Tuần 53', '(28/12 - 3/1)'],
  ['2024-02-01', 2, 'Tháng 2', '(1/2 - 29/2)'],
])('the period from %s', (startDate, periodType, name, days) => {
  expect(periodOf({ id: 1, campagignTime: { startDate, periodType } })).toEqual({ name, days })
})

test('a month that begins on a Wednesday has two gaps before it and fills its last week', () => {
  const assignDays = Array.from({ length: 31 }, (_, i) => ({ date: `2025-01-${i + 1}`, assignJobtitleTimes: [] }))
  const cells = calendarRows({ id: 1, campagignTime: { periodType: 2 }, assignDays }).flat()
  expect(cells).toEqual([undefined, undefined, ...assignDays, undefined, undefined])
})

test('a slot has one entry, and unknown fields go back while a busy mark without times does not', () => {
  const slot: Slot = { itemCode: 'a', timeFrom: '2031-03-03T08:00', timeTo: '2031-03-03T12:00' }
  const timeless = { id: 1, settingCode: 'other', itemCode: 'b', registerTime: {} }
  const busy = toggleSlot({ version: 4, registerBusyShifts: [timeless] }, 'registerBusyShifts', slot, author, 'Học')
  expect(toSubmit(toggleSlot(busy, 'registerDay', slot, author))).toMatchObject({
    version: 4,
    registerDay: [{ settingCode: 'setting_a', description: '' }],
    registerBusyShifts: [],
  })
  expect(busy.registerBusyShifts).toMatchObject([timeless, { description: 'Học' }])
})

const total = () => screen.getByText(/^[\d.]+ giờ$/).textContent
async function inShift(day: string, shift: string, act: () => Promise<void>) {
  await press(day)
  await press(shift)
  await act()
  await press('Đóng')
  await press('Đóng')
}
const wishes = () =>
  distributions
    .all()
    .filter(row => row.employeeId === 5101 && row.applyDay > dateAgo(-17))
    .sort((one, other) => one.applyDay.localeCompare(other.applyDay))
    .map(row => [new Date(row.applyDay).getDay(), row.shiftName, row.typeDistribution, row.employeeNote])

test('An registers shifts, a busy slot and a day off, and changes her mind', async () => {
  await openScreen('rpzkShiftRegister', undefined)
  await inShift('T2', 'Ca ngày', () => press('Đăng ký'))
  await inShift('T3', 'Ca đêm', () => press('Đăng ký'))
  await inShift('T4', 'Ca chiều', async () => {
    await press('Đánh dấu bận')
    await press('Đánh dấu bận')
    await press('Thêm lý do')
    await type('Lý do bận', 'Đi học')
    await user.keyboard('{Escape}')
    await press('Hủy')
    await press('Đánh dấu bận')
  })
  await press('CN')
  await press('Đăng ký nghỉ cả ngày')
  expect(screen.getByText('Hôm nay là ngày nghỉ của bạn')).toBeVisible()
  await press('Đóng')
  expect(screen.getByRole('button', { name: /^T2 ?\d+ ?Ca ngày, đã đăng ký ?Ca chiều ?Ca đêm$/ })).toBeVisible()
  expect(screen.getByRole('button', { name: /^T4 ?\d+ ?Ca ngày ?Ca chiều, bận ?Ca đêm$/ })).toBeVisible()
  expect(total()).toBe('15.5 giờ')

  await press('Gửi đăng ký')
  loseNext(VelmoraHr.callSubmitRegister)
  await press('Gửi')
  await press('Gửi')
  expect(said).toEqual([failureTexts.offline, 'Gửi đăng ký thành công'])
  const others = [
    [2, 'Ca đêm', 1, ''],
    [3, 'Ca chiều', 0, 'Đi học'],
    [0, undefined, 0, undefined],
  ]
  expect(wishes()).toEqual([[1, 'Ca ngày', 1, ''], ...others])

  await press('Chỉnh sửa')
  await inShift('T2', 'Ca ngày', () => press('Hủy đăng ký'))
  await press('Đóng')
  await press('Bỏ thay đổi')
  expect(total()).toBe('15.5 giờ')
  await press('Chỉnh sửa')
  await inShift('T2', 'Ca ngày', () => press('Hủy đăng ký'))
  await press('Gửi đăng ký')
  expect(said.at(-1)).toBe('Đã lưu đăng ký')
  expect(wishes()).toEqual(others)

  await goOn('rpzkShiftRegister', undefined, { as: 'Bình' })
  await press('T3')
  await press('Ca đêm')
  await press('Danh sách đăng ký')
  expect(screen.getByText('Nguyễn Thị An')).toBeVisible()
})

test('a registered shift can be cancelled when the planner takes all shifts off its day', async () => {
  await openScreen('rpzkShiftRegister', undefined)
  await inShift('T2', 'Ca ngày', () => press('Đăng ký'))
  await press('Gửi đăng ký')
  await press('Gửi')
  campaigns.find(211)!.assignDays![0]!.assignJobtitleTimes = []
  await goOn('rpzkShiftRegister', undefined)
  for (const name of ['Chỉnh sửa', 'T2', 'Hủy Ca ngày', 'Đăng ký nghỉ cả ngày', 'Đóng', 'Gửi đăng ký'])
    await press(name)
  expect(said.at(-1)).toBe('Đã lưu đăng ký')
})

test('a shift that is withdrawn before it was sent is the only choice to take back', async () => {
  await openScreen('rpzkShiftRegister', undefined)
  await inShift('T2', 'Ca ngày', () => press('Đăng ký'))
  await inShift('T3', 'Ca đêm', () => press('Đăng ký'))
  for (const offer of campaigns.find(211)!.assignDays![0]!.assignJobtitleTimes!)
    offer.timeSettings = offer.timeSettings!.filter(slot => slotName(slot) !== 'Ca ngày')
  for (const name of ['Gửi đăng ký', 'Gửi', 'Hủy']) await press(name)
  expect(screen.getByLabelText('Ca ngày, không còn trong đợt đăng ký')).toBeVisible()
  for (const name of ['T2', 'Hủy Ca ngày', 'Đóng', 'Gửi đăng ký', 'Gửi']) await press(name)
  expect(said).toEqual([failureTexts.usual, 'Gửi đăng ký thành công'])
  expect(wishes()).toEqual([[2, 'Ca đêm', 1, '']])
})

test('what another device has registered meanwhile is kept beside what is chosen here', async () => {
  await openScreen('rpzkShiftRegister', undefined)
  await inShift('T3', 'Ca đêm', () => press('Đăng ký'))
  const record = dataOf(await VelmoraHr.getResgister_shift(211))!
  const { timeSettings } = record.campagign!.assignDays![0]!.assignJobtitleTimes![0]!
  dataOf(await VelmoraHr.callSubmitRegister(toggleSlot(record, 'registerDay', timeSettings![0]!, author)))
  for (const name of ['Gửi đăng ký', 'Gửi', 'Gửi đăng ký']) await press(name)
  expect(said).toEqual([failureTexts.quicker, 'Đã lưu đăng ký'])
  expect(wishes()).toEqual([
    [1, 'Ca ngày', 1, ''],
    [2, 'Ca đêm', 1, ''],
  ])
})

test('a registration that was closed just before it is sent offers nothing more to send', async () => {
  await openScreen('rpzkShiftRegister', undefined)
  await inShift('T2', 'Ca ngày', () => press('Đăng ký'))
  await press('Gửi đăng ký')
  Object.assign(campaigns.find(211)!.campagignTime!, { endDateRegister: '2031-03-05T02:59:00Z' })
  await press('Gửi')
  expect([said, total()]).toEqual([[failureTexts.usual], '0 giờ'])
  expect(screen.queryByText(/^Gửi/)).toBeNull()
})

test('when the time runs out, also while the phone sleeps, the page reloads and only shows', async () => {
  const endDateRegister = '2031-03-05T12:30:00Z'
  const before = () => Object.assign(campaigns.find(211)!.campagignTime!, { endDateRegister })
  await openScreen('rpzkShiftRegister', undefined, { before })
  expect(screen.getByRole('timer')).toHaveTextContent(/^09:29:\d\d$/)
  await inShift('T2', 'Ca ngày', () => press('Đăng ký'))
  jest.setSystemTime(new Date(endDateRegister))
  jest.advanceTimersByTime(1000)
  await settled()
  failNext(VelmoraHr.getResgister_shift)
  await press('Tải lại')
  expect(total()).toBe('0 giờ')
  expect(timesAsked(VelmoraHr.getResgister_shift)).toBe(2)
  expect(screen.getByText(/^Hết hạn đăng ký lúc /)).toBeVisible()
  expect(screen.queryByText('Gửi đăng ký')).toBeNull()
  await inShift('T2', 'Ca ngày', async () => expect(screen.queryByText('Đăng ký')).toBeNull())
})

import { screen } from '@testing-library/dom'
import { VelmoraHr } from '@/services/hr'
import { employeeRequests } from '../../../../sandbox/hr/attendance/records'
import { failNext, openScreen, press, refuseNext, said, type } from '../../../../tests/openScreen'
import {
  checkTypeShift,
  type Draft,
  describeFrame,
  ETabType,
  isComplete,
  offerOf,
  requestOf,
  timeErrors,
  totalOf,
  withOption,
  withTime,
} from './workDraft'

const day = '2024-06-05'
const frame = (checkInTime: string, checkOutTime: string, relaxBeginTime = '', relaxEndTime = '') => ({
  id: 1,
  isWed: true,
  isOvernight: checkOutTime < checkInTime,
  ...{ checkInTime, checkOutTime, relaxBeginTime, relaxEndTime },
})
const office = frame('08:00', '17:00', '12:00', '13:00')
const night = frame('22:00', '06:00')
const shiftOf = (one: typeof office, approveType = 4) => ({ id: 7, name: 'Ca', approveType, timeframes: [one] })
const subjectOf = (draft: Draft) =>
  requestOf(draft, { requesterId: 1, department: { id: 2, name: 'Kho' }, note: '' }).requestData!
const outcome = (draft: Draft) => {
  const { checkin, checkout } = JSON.parse(subjectOf(draft))
  return `${checkin.slice(8)} ${checkout.slice(8)} ${totalOf(draft)}`
}

test.each([
  [office, 0, 'Tùy chọn', '05 08:00 05 17:00 8h'],
  [office, 3, 'Duyệt nửa ca', '05 08:00 05 12:00 4h'],
  [{ ...frame('08:30', '17:00'), totalRelax: 1 }, 2, 'Duyệt nguyên ca', '05 08:30 05 17:00 7h30'],
  [frame('08:00', '16:00'), 7, 'Duyệt buổi chiều', '05 12:00 05 16:00 4h'],
  [night, 4, 'Duyệt nguyên ca', '05 22:00 06 06:00 8h'],
  [night, 4, 'Duyệt nửa ca sau', '06 02:00 06 06:00 4h'],
  [frame('22:00', '06:00', '23:00', '23:30'), 4, 'Duyệt nửa ca đầu', '05 22:00 05 23:00 1h'],
  [{ ...frame('00:00', '08:00'), isOvernight: true }, 6, 'Duyệt nguyên ngày', '05 00:00 05 08:00 8h'],
])('frame option %#', (one, approveType, name, expected) => {
  const shift = shiftOf(one, approveType)
  const option = checkTypeShift(shift).find(option => option.name === name)!
  expect(outcome(withOption({ day, shift }, option))).toBe(expected)
})

test.each([
  [office, false, '08:00', '12:30', '05 08:00 05 12:30 4h0'],
  [office, false, '12:10', '12:50', '05 12:10 05 12:50 0h0'],
  [night, false, '00:30', '05:00', '06 00:30 06 05:00 4h30'],
  [undefined, true, '22:00', '06:00', '05 22:00 06 06:00 8h0'],
  [undefined, true, '08:00', '17:00', '05 08:00 05 17:00 9h0'],
  [undefined, true, '08:00', '08:00', '05 08:00 06 08:00 24h0'],
])('entered times %#', (one, isNightShift, timeIn, timeOut, expected) => {
  const draft = withTime({ day, shift: one && shiftOf(one), isNightShift, timeIn }, 'timeOut', timeOut)
  expect([outcome(draft), timeErrors(draft)]).toEqual([expected, {}])
})

test.each<[Partial<Draft>, string]>([
  [{ timeIn: '17:00', picked: 'timeIn' }, 'Vui lòng nhập thời gian (Đến)'],
  [{ timeOut: '08:00', picked: 'timeOut' }, 'Vui lòng nhập thời gian (Từ)'],
  [{ timeIn: '08:00', timeOut: '08:00', picked: 'timeIn' }, 'phải nhỏ hơn'],
  [{ timeIn: '17:00', timeOut: '08:00', picked: 'timeOut' }, 'không được vượt quá'],
])('free times %j are not sent', (times, message) => {
  expect(timeErrors({ day, ...times })[times.picked!]).toContain(message)
  expect(isComplete({ day, ...times })).toBe(false)
})

test('the subject leaves out what a missing frame would give', () => {
  const who = '{"employeeId":1,"departmentId":2,"departmentName":"Kho"'
  expect(subjectOf({ day, timeIn: '22:00', timeOut: '06:00', isNightShift: true })).toBe(
    `${who},"shiftId":0,"shiftName":"22:00 - 06:00","isNightShift":true,"checkin":"2024-06-05 22:00","checkout":"2024-06-06 06:00"}`,
  )
  expect(subjectOf({ day: '2024-06-06', shift: shiftOf(office), timeIn: '08:00', timeOut: '09:00' })).toBe(
    `${who},"shiftId":7,"shiftName":"Ca","checkin":"2024-06-06 08:00","checkout":"2024-06-06 09:00"}`,
  )
})

test('a night frame is described with its dates, and a break over midnight with its real length', () => {
  expect(describeFrame(frame('22:00', '06:00', '23:45', '00:15'), day)).toBe(
    'Khung giờ: 22:00 5 thg 6 - 06:00 6 thg 6 (Ca qua đêm). Nghỉ giữa ca: 23:45 - 00:15 (0.5h). Thời gian làm việc: 7.5h',
  )
})

test.each([
  [{}, {}, [false, ETabType.ShiftCreated, true, true]],
  [{ isFixedShift: true }, { isActiveRequestNewShift: true }, [false, ETabType.NewShift, false, false]],
  [{ isFlexibleShift: true }, { isActiveRequestArrangedShift: true }, [false, ETabType.ShiftCreated, false, true]],
])('the offer under %j and %j', (types, kinds, expected) => {
  const { hasTabs, firstTab, hasBothTypes, isFreeAtFirst } = offerOf(types, kinds)
  expect([hasTabs, firstTab, hasBothTypes, isFreeAtFirst]).toEqual(expected)
})

const sendButton = () => screen.getByRole('button', { name: 'Gửi yêu cầu tạo công' })

test('An asks for half a shift from her timesheet; a refusal takes nothing from the form', async () => {
  await openScreen('Timesheet', undefined, { as: 'An' })
  await press('Yêu cầu tạo công')
  await press('Chọn khung giờ')
  expect(said).toEqual(['Vui lòng chọn ca làm việc'])
  await press('Chọn ca làm việc')
  await press('Ca chiều')
  await press('Duyệt nguyên ca')
  await press('Duyệt nửa ca')
  expect(sendButton()).toHaveAttribute('aria-disabled', 'true')
  await type('Lý do', 'Quên điện thoại ở nhà')
  await press('Đóng')
  await press('Hủy')
  refuseNext(VelmoraHr.suggestRemoveLeave, 'Kỳ lương đã khoá')
  await press('Gửi yêu cầu tạo công')
  await press('Gửi yêu cầu tạo công')
  expect(said.slice(1)).toEqual(['Kỳ lương đã khoá', 'Gửi yêu cầu tạo công thành công'])
  const sent = employeeRequests.all().find(({ requestNote }) => requestNote === 'Quên điện thoại ở nhà')
  expect(sent).toMatchObject({ requestDepartmentId: 211, requestShiftId: 3 })
  expect(sent?.requestData).toMatch(/14:00","checkout":"[\d-]+ 18:00"}$/)
  expect(screen.getByText('Quên điện thoại ở nhà')).toBeVisible()
})

test('another department, kind or type of shift begins the times anew', async () => {
  await openScreen('rpzk_createNewWorks', undefined)
  await press('Chọn ca làm việc')
  await press('Ca ngày')
  failNext(VelmoraHr.getShiftJob)
  await press('Đơn vị')
  await type('Nhập tên đơn vị để tìm', 'ke toan{Enter}')
  await press(/Kế toán/)
  expect(screen.getByText(/^Cảnh báo: /)).toBeVisible()
  expect(screen.getAllByText('--:--')).toHaveLength(2)
  await press('Chọn ca làm việc')
  await press('Thử lại')
  await press('Ca hành chính')

  await type('Lý do', 'Hỗ trợ kiểm kê')
  await press('Ca đã chia')
  expect(screen.getByLabelText('Lý do')).toHaveValue('Hỗ trợ kiểm kê')
  await press('Ca chưa chia')
  expect(screen.getByLabelText('Lý do')).toHaveValue('')
  expect(screen.queryByText('Ca làm việc')).toBeNull()
  await press('Ca linh hoạt')
  await press('Ca cố định')
  await press('Chọn ca làm việc')
  await press('Ca đêm')
  expect(screen.getByText('Đến (hôm sau)')).toBeVisible()
  await press('Ca cố định')
  await press('Ca linh hoạt')
  expect(screen.getAllByText('--:--')).toHaveLength(2)
})

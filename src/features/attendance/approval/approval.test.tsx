import { screen } from '@testing-library/dom'
import { keyValueStore } from '@/core/device/keyValueStore'
import { forgetPerson } from '@/core/forget'
import { goBack, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { works } from '../../../../sandbox/hr/attendance/records'
import { failNext, openScreen, press, pull, refuseNext, said, settled } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { approvedTime } from '../shared/approveOptions'
import { withBound } from './condition'

const day = {
  checkInTime: '08:00',
  checkOutTime: '17:00',
  relaxBeginTime: '12:00',
  relaxEndTime: '13:00',
  totalRelax: 1,
}
const night = { checkInTime: '22:00', checkOutTime: '06:00', relaxBeginTime: '02:00', relaxEndTime: '02:30' }

test.each([
  [day, 1, undefined, '04 08:00 04 17:00 8h'],
  [day, 2, undefined, '04 08:00 04 12:00 4h'],
  [{ checkInTime: '06:00', checkOutTime: '14:00' }, 3, undefined, '04 10:00 04 14:00 4h'],
  [night, 1, undefined, '04 22:00 05 06:00 7h30'],
  [night, 3, undefined, '05 02:30 05 06:00 3h30'],
  [day, 0, { checkIn: '08:00', checkOut: '12:30' }, '04 08:00 04 12:30 4h0'],
  [day, 0, { checkIn: '09:00', checkOut: '08:00' }, '04 09:00 04 08:00 none'],
])('approved time %#', (frame, id, edited, expected) => {
  const { span, total = 'none' } = approvedTime(frame, '2031-03-04', { id, name: '' }, edited)
  expect(`${span.start.format('DD HH:mm')} ${span.end.format('DD HH:mm')} ${total}`).toBe(expected)
})

test('a start after the end stops at the end', () => {
  expect(withBound({ fromDate: '2031-03-01', toDate: '2031-03-05' }, 'fromDate', '2031-03-06')).toEqual({
    period: { fromDate: '2031-03-05', toDate: '2031-03-05' },
    error: 'Ngày bắt đầu phải bé hơn hoặc bằng ngày kết thúc.',
  })
})

const walk = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name)
}
const waitForJob = async () => {
  for (let i = 0; i < 8; i++) await settled()
}
const waiting = () => works.all().filter(({ status }) => status < 3)

test('a manager records a night for an employee, and finds it approved in the list', async () => {
  await openScreen('ApprovedWork', undefined, { as: 'Bình' })
  await walk('Tạo công', /^Nhân viên/, 'Lý Quang Huy', /^Ca làm việc/, 'Ca đêm')
  expect(screen.getByText('7h30')).toBeVisible()
  await walk('Tạo công', 'Xác nhận')
  expect(works.all().find(work => work.isCreatedByManager)).toMatchObject({
    approveOut: '2031-03-06T06:00:00',
    approvedWorkingHours: 7.5,
  })
  await press('05/03/2031')
  expect(screen.getByLabelText('Đã duyệt xong')).toBeInTheDocument()
})

test('approving by conditions stays within the filter, and outlasts a failed look at the job', async () => {
  await openScreen('ApprovedWork', undefined, { as: 'Hà' })
  const elsewhere = () => waiting().filter(({ departmentId }) => departmentId !== 211).length
  const [all, others] = [waiting().length, elsewhere()]
  await walk('Bộ lọc', 'Nhân viên')
  expect(said).toEqual(['Vui lòng chọn đơn vị.'])
  await walk('Đơn vị', 'Cửa hàng Lê Lợi', 'Áp dụng', 'Duyệt theo điều kiện', 'Nguyên ngày', 'Duyệt công')
  failNext(VelmoraHr.getRunlogApprove)
  await press('Xác nhận duyệt')
  expect(screen.getByText('Đang duyệt công')).toBeVisible()
  await waitForJob()
  expect(waiting().length).toBeLessThan(all)
  expect(said.at(-1)).toBe(`Đã duyệt công cho ${all - waiting().length} nhân viên`)
  expect(elsewhere()).toBe(others)

  await walk('Duyệt theo điều kiện', 'Nguyên ngày', 'Duyệt công')
  refuseNext(VelmoraHr.getQuickApprove, 'Đã khoá công')
  await press('Xác nhận duyệt')
  await waitForJob()
  expect(said.at(-1)).toBe('Đã khoá công')

  await walk('Đóng', 'Bộ lọc (đang lọc)', 'Nhân viên', 'Lý Quang Huy', 'Áp dụng', 'Duyệt theo điều kiện')
  expect(said.at(-1)).toMatch('Vui lòng bỏ lọc nhân viên')
})

test('rejecting by conditions says so from the question to the end', async () => {
  await openScreen('ApprovedWork', undefined, { as: 'Bình' })
  await walk('Duyệt theo điều kiện', 'Từ chối', 'Từ chối công', 'Xác nhận từ chối')
  expect(screen.getByText('Đang từ chối công')).toBeVisible()
  await waitForJob()
  expect(said.at(-1)).toMatch(/^Đã từ chối công của \d+ nhân viên$/)
  await walk('Duyệt theo điều kiện', 'Nguyên ngày', 'Duyệt công', 'Xác nhận duyệt')
  expect(said.at(-1)).toMatch(/^Không có công nào/)
  expect(screen.getByText('Điều kiện duyệt')).toBeVisible()
})

test('Bình approves a whole day but for his own record, and its header counts along', async () => {
  await openScreen('ApprovedWork', undefined, { as: 'Bình' })
  const header = () => screen.getByText('03/03/2031').closest('[aria-expanded]')
  expect(header()).toHaveTextContent('Đã duyệt 0/3 ca')
  await press('03/03/2031')
  for (const shift of ['Ca đêm', 'Ca ngày', 'Ca chiều']) {
    await walk(shift, 'Duyệt', 'Chọn tất cả', 'Duyệt', 'Duyệt', 'Quay lại')
  }
  expect(header()).toHaveTextContent('Đã duyệt 2/3 ca')
  expect(waiting().filter(work => work.day === '2031-03-03' && work.departmentId === 211)).toMatchObject([
    { employeeId: 5102 },
  ])
})

test('a list that stays open overnight has the new day', async () => {
  const before = () => jest.setSystemTime(new Date('2031-03-05T16:50Z'))
  await openScreen('ApprovedWork', undefined, { as: 'Bình', before })
  expect(screen.getByText(/ - 05\/03\/2031$/)).toBeVisible()
  jest.setSystemTime(new Date('2031-03-05T17:10Z'))
  await pull()
  expect(screen.getByText(/ - 06\/03\/2031$/)).toBeVisible()
})

const openAgain = async () => {
  goBack()
  await settled()
  open('ApprovedWork')
  await settled()
}

test('a salary period that begins on the 26th is shown whole until it is closed, also after a reset', async () => {
  const before = () => {
    personNamed('Khang').selectedCompany = 12
  }
  await openScreen('ApprovedWork', undefined, { as: 'Khang', before })
  // Any period would be.
  expect(screen.getByText('19/01/2031 - 05/03/2031')).toBeVisible()
  // By now nobody waits for the device.
  const reading = jest.spyOn(keyValueStore, 'get').mockReturnValue(new Promise(() => {}))
  await openAgain()
  reading.mockRestore()
  const wholePeriod = '26/01/2031 - 05/03/2031'
  expect(screen.getByText(wholePeriod)).toBeVisible()
  await walk('Bộ lọc', 'Từ ngày', '28', 'Áp dụng')
  expect(screen.queryByText(wholePeriod)).toBeNull()
  await walk('Bộ lọc (đang lọc)', 'Đặt lại', 'Áp dụng')
  expect(screen.getByText(wholePeriod)).toBeVisible()
  expect(screen.queryByLabelText(/đang lọc/)).toBeNull()
})

test('the list opens with its last department, but not in another company', async () => {
  await openScreen('ApprovedWork', undefined, { as: 'Hà' })
  await walk('Bộ lọc', 'Đơn vị', 'Cửa hàng Lê Lợi', 'Áp dụng')
  await openAgain()
  expect(screen.getByText('Cửa hàng Lê Lợi')).toBeVisible()
  forgetPerson()
  await openAgain()
  expect(screen.queryByText('Cửa hàng Lê Lợi')).toBeNull()
})

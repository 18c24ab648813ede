import { fireEvent, screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { asRenewal } from '@/core/load/useRenewal'
import { dayjs } from '@/core/time/day'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraHr } from '@/services/hr'
import { dayShift } from '../../../../sandbox/hr/attendance/shifts'
import { leaves } from '../../../../sandbox/hr/leave/records'
import { assignment, distributions } from '../../../../sandbox/hr/shifts/rota'
import {
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'

const inDays = (days: number) => dayjs().add(days, 'day')

/** The food company doesn't arrange its shifts in the application. */
const packer = { as: 'Nhật Minh' }

test('a packer forgot yesterday, and asks for the record from the timesheet', async () => {
  await openScreen('Timesheet', undefined, packer)
  await press('Yêu cầu tạo công')
  await press('Ca làm việc')
  expect(said).toEqual(['Vui lòng chọn ngày làm việc'])
  failNext(VelmoraHr.getShiftJob)
  for (const _ of ['no connection', 'the same day again']) {
    await press('Ngày làm việc')
    await press('Xong')
  }
  expect(screen.getByText('Tổng giờ làm').parentElement).toHaveTextContent(inDays(-1).day() === 6 ? '4h00' : '8h00')
  await type('Ghi chú', 'Quên điện thoại ở nhà')

  refuseNext(VelmoraHr.suggestRemoveLeave, 'Kỳ lương đã khoá')
  await press('Gửi yêu cầu')
  await press('Gửi yêu cầu')
  expect(said.slice(2)).toEqual(['Kỳ lương đã khoá', 'Gửi yêu cầu tạo công thành công'])
  // On the first day of a period, yesterday belongs to the one before.
  if (!screen.queryByText('Quên điện thoại ở nhà')) {
    expect(screen.getByText(new RegExp(`^${inDays(0).format('L')} - `))).toBeVisible()
    await press('Kỳ lương trước')
  }
  expect(screen.getByText('Quên điện thoại ở nhà')).toBeVisible()
  expect(timesAsked(VelmoraHr.getSalarySettings)).toBe(1)

  await goOn('TimeWorkingCalendar', undefined, packer)
  if (dayjs().day() === 1) await press('Tuần trước')
  await press(inDays(-1).format('dd D [tháng] M'))
  expect(screen.getByText('Yêu cầu tạo công')).toBeVisible()
})

test('word of work that was approved on the last day of a period leads to that period', async () => {
  await openScreen('SupportInfo', undefined)
  jest.setSystemTime(new Date('2031-04-01T03:00Z'))
  await goOn('SupportInfo', undefined)
  for (const [day, days] of [
    ['2031-03-31', '01/03/2031 - 31/03/2031'],
    ['2031-04-01', '01/04/2031 - 30/04/2031'],
  ] as const) {
    await openPlace({ link: `${serviceOrigin('hr')}/me/timesheet?day=${day}`, module: 3 })
    await settled()
    expect(screen.getByText(days)).toBeVisible()
  }
  await press('Kỳ lương trước')
  expect(screen.getByText('01/03/2031 - 31/03/2031')).toBeVisible()
})

test('each day brings the store for which it was planned, until another one is named', async () => {
  const planned = (days: number, departmentId: number) =>
    distributions.add(assignment(personNamed('An'), inDays(days).format('YYYY-MM-DD'), dayShift, { departmentId }))
  await openScreen('CreateWork', undefined, {
    before: () => {
      for (const { id } of distributions.all()) distributions.remove(id)
      planned(-1, 211)
      planned(-2, 212)
    },
  })
  const choose = async (days: number) => {
    await press('Ngày làm việc')
    await press(inDays(days).format('DD'))
    await press('Xong')
  }
  await choose(-1)
  expect(screen.getByText('Cửa hàng Lê Lợi')).toBeVisible()
  await choose(-2)
  expect(screen.getByText('Cửa hàng Phan Xích Long')).toBeVisible()
  await press('Đơn vị')
  await press('Cửa hàng Ninh Kiều')
  await press('Xong')
  await choose(-1)
  expect(screen.getByText('Cửa hàng Ninh Kiều')).toBeVisible()
})

test('a department is searched without accents, and a begun request is not left by mistake', async () => {
  await openScreen('Timesheet', undefined, packer)
  await press('Yêu cầu tạo công')
  await press('Đơn vị')
  expect(screen.queryByText('Xong')).toBeNull()
  await type('Nhập tên đơn vị để tìm', 'dong goi{Enter}')
  expect(screen.getAllByRole('radio')).toHaveLength(1)
  await press(/đóng gói/i)
  await press('Xong')
  expect(screen.getByText(/đóng gói/i)).toBeVisible()
  await press('Đóng')
  expect(screen.getByText('Bạn có chắc chắn huỷ phiếu yêu cầu tạo công?')).toBeVisible()
})

test('a week that failed to load is asked for again', async () => {
  await openScreen('TimeWorkingCalendar', undefined)
  for (let week = 0; week < 3; week++) {
    failNext(VelmoraHr.gettimeworking)
    await press('Tuần trước')
  }
  // Whoever comes back to the application without a connection isn't left waiting.
  failNext(VelmoraHr.gettimeworking)
  asRenewal(() => fireEvent.click(screen.getByLabelText('Làm mới')))
  await settled()
  await press('Thử lại')
  expect(screen.queryByText('Chưa tải được dữ liệu')).toBeNull()
  expect(timesAsked(VelmoraHr.gettimeworking)).toBe(6)
  // With the days come the places by which a check-in elsewhere is marked.
  await pull()
  expect(timesAsked(VelmoraHr.getIpDepartment)).toBe(3)
})

test('a shift is no longer picked once a leave has closed its day, and nothing is sent for it', async () => {
  await openScreen('RegisterWorks', undefined)
  await press(new RegExp(`^Ca ngày ngày ${inDays(2).format('DD/MM')}`))
  await press('Đăng ký làm')
  const [from, to] = ['08:00', '17:00'].map(time => `${inDays(2).format('YYYY-MM-DD')}T${time}:00+07:00`)
  leaves.change(7, { from, to })
  refuseNext(VelmoraHr.registCreateWorks, 'Bạn đã nghỉ phép')
  await press('Gửi đăng ký')
  await press('Gửi đăng ký')
  expect(said).toEqual(['Chưa đăng ký được 1/1 ca. Bạn đã nghỉ phép'])
  await press('Hủy')
  expect(screen.getByText('Đã chọn 0 ca (0 giờ)')).toBeVisible()
})

test('a shift that could not be registered stays picked; a registered one is changed, not made anew', async () => {
  const frame = (name: string, days: number, rest = '') =>
    new RegExp(`^${name} ngày ${inDays(days).format('DD/MM')}.*${rest}`)
  await openScreen('RegisterWorks', undefined)
  await press(frame('Ca ngày', 2))
  await press(frame('Ca đêm', 4))
  expect(screen.getByText('Đã chọn 2 ca (15.5 giờ)')).toBeVisible()
  refuseNext(VelmoraHr.registCreateWorks, 'Ca đã đủ người')
  await press('Đăng ký làm')
  await press('Gửi đăng ký')
  expect(said).toEqual(['Chưa đăng ký được 1/2 ca. Ca đã đủ người'])
  expect(timesAsked(VelmoraHr.getMeShift)).toBe(2)
  await press('Gửi đăng ký')
  expect(said.at(-1)).toBe('Đăng ký ca làm việc thành công. Vui lòng chờ quản lý xét duyệt.')
  // The other is the night that she was given.
  expect(screen.getAllByText('(1 ca - Tổng: 7.5 giờ)')).toHaveLength(2)

  await press(frame('Ca đêm', 4, 'Chờ duyệt'))
  for (const row of distributions.all()) distributions.change(row.id, { status: 2 })
  await pull()
  await press('Đăng ký bận')
  expect(screen.getByText(/Trong đó có 1 ca làm đã được quản lý duyệt\.$/)).toBeVisible()
  await press('Gửi đăng ký')
  expect(said.at(-1)).toBe('Vui lòng nhập lý do bận.')
  await type('Lý do bận *', 'Đi học')
  await press('Hủy')
  await press('Đăng ký làm')
  // It would wait for its approval again.
  expect(screen.getByText(/Trong đó có 1 ca làm đã được quản lý duyệt\.$/)).toBeVisible()
  expect(screen.getByPlaceholderText('Ghi chú')).toHaveValue('')
  await press('Hủy')
  await press('Đăng ký bận')
  await press('Gửi đăng ký')
  expect(screen.getByLabelText(frame('Ca đêm', 4, 'Bận'))).toBeVisible()
  expect(timesAsked(VelmoraHr.registCreateWorks)).toBe(3)
})

test('a registration whose answer was lost is not made again', async () => {
  await openScreen('RegisterWorks', undefined)
  await press(new RegExp(`^Ca ngày ngày ${inDays(2).format('DD/MM')}`))
  const before = distributions.all().length
  await press('Đăng ký làm')
  loseNext(VelmoraHr.registCreateWorks)
  failNext(VelmoraHr.getMeShift)
  await press('Gửi đăng ký')
  await press('Gửi đăng ký')
  expect(said.at(-1)).toMatch(/thành công/)
  expect(distributions.all()).toHaveLength(before + 1)
  expect(timesAsked(VelmoraHr.registCreateWorks)).toBe(1)
})

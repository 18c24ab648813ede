import { fireEvent, screen } from '@testing-library/dom'
import { forgetPerson } from '@/core/forget'
import { dataOf } from '@/core/load/result'
import { formatNumber } from '@/core/text/formatNumber'
import { dayjs } from '@/core/time/day'
import { navigation, open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { store } from '@/store'
import {
  failNext,
  goOn,
  holdNext,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { sumOf } from './money'
import { samples } from './samples'

const monthAgo = (back: number) => dayjs().add(-back, 'month')
const nameOf = (back: number) => monthAgo(back).format('[Tháng] MM/YYYY')
const idOf = (back: number) => 500 - back
const payOf = async (back: number) => dataOf(await VelmoraHr.getMeSalary(idOf(back))).data[0]!
const shown = (amount: number | undefined) => screen.queryAllByText(formatNumber(amount)).length

async function choosePeriod(back: number) {
  await press(/^Chu kỳ lương: /)
  fireEvent.click(screen.getByRole('radio', { name: nameOf(back) }))
  await settled()
}

test('An reads her net pay, its formulas and the orders of a day', async () => {
  await openScreen('MeSalaryScreen', undefined)
  await choosePeriod(1)
  const { totalSalary, salaries } = await payOf(1)
  expect(shown(totalSalary)).toBe(1)
  expect(sumOf(salaries!)).toBe(totalSalary)
  const period = { fromDate: monthAgo(1).format('YYYY-MM-01'), toDate: monthAgo(0).date(0).format('YYYY-MM-DD') }
  const approved = dataOf(await VelmoraHr.gettotaltimeworking(period)).totalApproveTimekeeping
  const paid = dataOf(await VelmoraHr.getDetailSalary(idOf(1), store.getState().app.colleague?.id, 11, 1))
  expect(sumOf(paid.map(({ values }) => ({ total: Number(values![0]!.value) })))).toBeCloseTo(approved)

  await press('Thưởng doanh số')
  expect(screen.queryByLabelText('Xem công thức')).toBeNull()
  const days = dataOf(await VelmoraHr.getDetailSalary(idOf(1), store.getState().app.colleague?.id, 31, 1))
  expect(sumOf(days)).toBe(salaries!.find(({ formulaId }) => formulaId === 31)?.total)
  await press(dayjs(days[0]!.salaryDay).format('DD/MM/YYYY'))
  await press('Đơn hàng được tính thưởng')
  expect(screen.getByText('Mã đơn')).toBeVisible()
  expect(shown(days[0]!.total)).toBe(1)
})

test('An goes from a month to its bonuses, by kind and by day', async () => {
  await openScreen('DashboardPersonalSalary', undefined)
  expect(shown((await payOf(0)).totalSalary)).toBe(1)
  const { totalSalary, salaries } = await payOf(1)
  await press(nameOf(1))
  expect(shown(totalSalary)).toBe(1)
  await press('Khấu trừ')
  expect(screen.getByText('-520,000')).toBeVisible()

  await press('Thưởng bán hàng')
  const bonuses = salaries!.filter(({ formula }) => formula?.formulaGroupId === 3)
  expect(shown(sumOf(bonuses))).toBe(1)
  await press('Thưởng doanh số')
  expect(screen.getByText(`${formatNumber(bonuses[0]!.total)} đ`)).toBeVisible()

  await press('Tùy chỉnh')
  await press('Xong')
  expect(store.getState().salary.filterPickerDay).toEqual({ fromDate: dayjs().format('YYYY-MM-DD'), toDate: '' })
  expect(screen.getByText(dayjs().format('DD/MM/YYYY'))).toBeVisible()
})

test('a monthly bonus by year; the kinds go with the company', async () => {
  await openScreen('DashboardPersonalSalary', undefined)
  await press('Điểm thưởng')
  await press('Hoàn thành mục tiêu')
  expect(screen.getAllByText(/^Tháng \d\d\/\d{4}$/)).toHaveLength(6)
  await press('Theo năm')
  await press('Xong')
  expect(screen.getAllByText(/^Tháng \d\d\/\d{4}$/)).toHaveLength(dayjs().month() + 1)
  forgetPerson()
  expect(store.getState().salary).toMatchObject({ salaryFormulaSettings: null, startDateSalary: null })
})

test('the page about a bonus opens without "https://" too', async () => {
  const browser = jest.spyOn(window, 'open').mockReturnValue(null)
  const kind = samples.DaySalaryDetail!.params as Routes['DaySalaryDetail']
  await openScreen('DaySalaryDetail', { ...kind, link: 'anphu.example/thuong' })
  await press('Về khoản thưởng này')
  await press('Tìm hiểu thêm')
  expect(browser.mock.lastCall?.[0]).toBe('https://anphu.example/thuong')
  browser.mockRestore()
})

test('a monthly bonus of an older period begins with the year of that period', async () => {
  await openScreen('DetailGroupBonus', { salaryPeriodId: idOf(8) })
  await press('Hoàn thành mục tiêu')
  expect(screen.getByText(nameOf(8))).toBeVisible()
})

test('bonus kinds that the dashboard did not get are asked for again, and then kept', async () => {
  await openScreen('SupportInfo', undefined)
  failNext(VelmoraHr.getSalaryFormulaSetting)
  open('DashboardPersonalSalary')
  await settled()
  await press('Cách tính')
  expect(screen.getByText('Hoàn thành mục tiêu')).toBeVisible()
  await press('Đóng')
  await press('Điểm thưởng')
  expect(screen.getByText('Hoàn thành mục tiêu')).toBeVisible()
  expect(timesAsked(VelmoraHr.getSalaryFormulaSetting)).toBe(2)
})

test('"Xong" on untouched wheels keeps the month that they show', async () => {
  const fromDate = monthAgo(13).format('YYYY-MM-01')
  await openScreen('MonthSalaryDetail', { isCustomParam: true, salaryPeriodId: idOf(13), fromDate })
  await press('Chọn thời gian')
  await press('Xong')
  expect(screen.getByText(nameOf(13))).toBeVisible()
})

test('the period from 26 December is January already, also on the wheels', async () => {
  await openScreen('SupportInfo', undefined)
  jest.setSystemTime(new Date('2031-12-28T03:00Z'))
  personNamed('Khang').selectedCompany = 12
  await goOn('DashboardPersonalSalary', undefined, { as: 'Khang' })
  for (const step of [/tạm tính$/, 'Chọn thời gian', 'Xong']) await press(step)
  expect(screen.getByText('Tháng 01/2032')).toBeVisible()
})

test('a late answer is not shown under another period, and the same period loads again', async () => {
  await openScreen('MeSalaryScreen', undefined)
  const release = holdNext(VelmoraHr.getMeSalary)
  await choosePeriod(1)
  expect(screen.queryByText('Thực lãnh')).toBeNull()
  await choosePeriod(2)
  await release()
  expect([shown((await payOf(1)).totalSalary), shown((await payOf(2)).totalSalary)]).toEqual([0, 1])

  failNext(VelmoraHr.getSalaryFormulagroups)
  await choosePeriod(2)
  expect(screen.getByText('Chưa có dữ liệu về thu nhập')).toBeVisible()
  await press('Thử lại')
  expect(screen.getByText('Thực lãnh')).toBeVisible()
  expect(timesAsked(VelmoraHr.getSalaryFormulagroups)).toBe(5)
  expect(said).toEqual([])
})

test('a pull asks for the periods too: a new payslip may be out', async () => {
  await openScreen('MeSalaryScreen', undefined)
  await pull()
  expect([timesAsked(VelmoraHr.getPeriodsAll), timesAsked(VelmoraHr.getMeSalary)]).toEqual([2, 2])
  expect(screen.getByText('Thực lãnh')).toBeVisible()
})

test('Hà may read a formula; Lan may not see her payslip', async () => {
  await openScreen('MeSalaryScreen', undefined, { as: 'Hà' })
  await press('Phụ cấp đi lại')
  await press('Xem công thức')
  expect(screen.getByText('Giá trị cuối cùng')).toBeVisible()
  await openScreen('MeSalaryScreen', undefined, { as: 'Lan' })
  expect(await screen.findByText('Bạn không có quyền truy cập')).toBeVisible()
})

test('the web dashboard shows the same pay, and closes by its message', async () => {
  await openScreen('SupportInfo', undefined)
  open('DashboardSalary')
  await settled()
  const frame = await screen.findByTitle<HTMLIFrameElement>('Trang web')
  expect(await (await fetch(frame.src)).text()).toContain(`${formatNumber((await payOf(1)).totalSalary)} đ`)
  fireEvent(window, new MessageEvent('message', { data: '{"isBack":true}', source: frame.contentWindow }))
  await settled()
  expect(navigation.getCurrentRoute()?.name).toBe('SupportInfo')
})

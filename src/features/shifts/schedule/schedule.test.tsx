import { fireEvent, screen } from '@testing-library/dom'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import { boundActions } from '@/store'
import { distributions } from '../../../../sandbox/hr/shifts/rota'
import { dateAgo } from '../../../../sandbox/time'
import { user } from '../../../../tests/draw'
import { failNext, openScreen, press, pull, said, settled } from '../../../../tests/openScreen'
import { personalEvents } from '../shared/buildEvents'
import { comingShiftOf, groupByDay, refusalOf } from './scheduleDays'

test.each([
  ['2031-03-20T09:59:59.999', false],
  ['2031-03-20T10:00', true],
  ['2031-07-20T10:00', true],
  ['2031-07-20T10:00:00.001', false],
])('on 20 May at ten, %s can be shown: %s', (date, isShown) => {
  expect(refusalOf(date, '2031-05-20T10:00')).toEqual(
    isShown ? undefined : expect.stringContaining('(từ 20/03/2031 - 20/07/2031)'),
  )
})

const { events: night } = personalEvents({
  events: [{ id: 1, start: '2031-03-04T22:00', end: '2031-03-05T06:00', isNightShift: true }],
})

test.each([
  ['2031-03-03', ['2031-03-03', '2031-03-04', '2031-03-05']],
  ['2031-03-05', ['2031-03-04', '2031-03-05']],
])('today, %s, stands once and in its place', (today, days) => {
  expect(groupByDay(night, today).map(({ day }) => day)).toEqual(days)
})

test.each([
  ['20:59', undefined],
  ['21:00', '06:00'],
  ['23:30', undefined],
])('at %s the coming shift ends at %s', (time, end) => {
  const coming = comingShiftOf(night, +dayjs(`2031-03-04T${time}`))
  expect(coming && dayjs(coming.endDate).format('HH:mm')).toBe(end)
})

const nights = () => screen.queryAllByText('22:00 - 06:00')

test('An reads her night shift in the list, on three days and in its week', async () => {
  await openScreen('personalWorkSchedule', undefined)
  expect(nights()).toHaveLength(2)
  expect(screen.getAllByText('NGÀY NGHỈ')[0]).toBeVisible()

  await press('Lịch biểu')
  await press('3 ngày')
  expect(nights()).toHaveLength(0)
  await press('3 ngày sau')
  expect(nights()).toHaveLength(2)
  await press('3 ngày')
  await press('Tuần')
  fireEvent.click(screen.getAllByText('Kiểm').at(-1)!)
  await settled()
  expect(screen.getByText(`22:00 - 06:00, ${dayjs(dateAgo(-3)).format('L')}`)).toBeVisible()
  for (const text of ['(Ca qua đêm)', 'Cửa hàng Lê Lợi', 'Nguyễn Thị An', '02:00 - 02:30 (0.5h)'])
    expect(screen.getByText(text)).toBeVisible()
  expect(said).toEqual([])
})

test('a shift that was handed over leaves the open schedule', async () => {
  await openScreen('personalWorkSchedule', undefined)
  const row = distributions.all().find(({ description }) => description === 'Kiểm kê cuối kỳ')!
  distributions.change(row.id, { employeeId: 5102 })
  boundActions.handleReloadRPZKShiftRequest(true)
  await settled()
  expect(nights()).toHaveLength(0)
})

test('without the settings, neither creating work nor changing shifts is offered', async () => {
  const offered = async (before?: () => void) => {
    await openScreen('personalWorkSchedule', undefined, { before })
    await press('Thao tác')
    return ['Tạo công', 'Đổi ca', 'Xin nghỉ phép'].filter(title => screen.queryByText(title))
  }
  expect(await offered()).toHaveLength(3)
  expect(await offered(() => failNext(VelmoraHr.get_store_general_settings))).toEqual(['Xin nghỉ phép'])
  await press('Chú thích')
  expect(screen.getByText('Ca bị từ chối')).toBeVisible()
  await user.keyboard('{Escape}')
  await pull()
  await press('Thao tác')
  expect(screen.getByText('Đổi ca')).toBeVisible()
})

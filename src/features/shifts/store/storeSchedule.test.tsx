import { screen } from '@testing-library/dom'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import { RPZKTypeShiftInfo } from '@/services/hr/attendance/schedule'
import { store } from '@/store'
import { departments } from '../../../../sandbox/company'
import { failNext, openScreen, press } from '../../../../tests/openScreen'
import type { ScheduleEvent } from '../shared/scheduleEvent'
import { getPagingData, weeklyTotal } from './storePages'

const event = (from: string, to: string, more?: Partial<ScheduleEvent>) =>
  ({ startDate: new Date(`2031-03-${from}`), endDate: new Date(`2031-03-${to}`), ...more }) as ScheduleEvent
const withBreak = (relaxBeginTime: string, relaxEndTime: string) => ({
  totalHours: 8,
  shiftInformation: { relaxBeginTime, relaxEndTime },
})

test.each([
  [
    'a shift less its break, and an overtime',
    [event('10T08:00', '10T16:00', withBreak('12:00', '13:00')), event('10T18:00', '10T20:45')],
    9,
  ],
  ['a break across midnight', [event('10T22:00', '11T06:00', withBreak('23:30', '00:30'))], 7],
  ['a day off', [event('10T00:00', '10T23:59', { shiftInformation: { type: RPZKTypeShiftInfo.Off } })], 0],
])('the hours of a week with %s', (_, events, expected) => {
  expect(weeklyTotal(events)).toBe(expected)
})

test('the last page is filled up, and stands in for one that is gone', () => {
  const columns = [...'ABCDEFG'].map(userName => ({ user: { zeni_Id: userName, userName }, events: [] }))
  const { dataEvent, ...page } = getPagingData(columns, 5)
  expect(dataEvent.map(({ user }) => user?.userName)).toEqual(['G', undefined, undefined])
  expect(page).toMatchObject({ page: 2, isFirst: false, isLast: true })
})

const nightNote = 'Kiểm kê cuối kỳ'

test("Bình reads the store's days and week, with An's night shift on both of its days", async () => {
  await openScreen('rpzkStoreSchedule', undefined, { as: 'Bình' })
  expect(screen.getByText('Cửa hàng Lê Lợi')).toBeVisible()
  expect(screen.getByTestId('now')).toBeVisible()
  for (let day = 0; day < 3; day++) await press('Ngày sau')
  expect(screen.getByText(nightNote)).toBeVisible()
  expect(screen.queryByTestId('now')).toBeNull()
  await press('Ngày sau')
  expect(screen.getByText(nightNote)).toBeVisible()
  await press('Ngày trước')

  await press('Ngày')
  await press('Tuần')
  const monday = dayjs().add(3, 'day').startOf('week')
  expect(screen.getByText(monday.format('DD/MM'))).toBeVisible()
  expect(screen.getAllByText('22:00 - 06:00')).not.toHaveLength(0)
  expect(screen.queryByText(nightNote)).toBeNull()

  // The page outlasts a week that fails.
  await press('Nhân viên sau')
  expect(screen.queryByText('An')).toBeNull()
  failNext(VelmoraHr.getShift_store)
  await press('Tuần sau')
  await press('Thử lại')
  expect(screen.getByText(monday.add(7, 'day').format('DD/MM'))).toBeVisible()
  expect(screen.getByText(/^Nhân viên 4 - 6/)).toBeVisible()

  await press('Nhân viên trước')
  await press('An')
  expect(store.getState().app.cardProfile).toEqual({ zeniId: 200000000101 })
})

test('somebody who approves several stores picks one, and opens a shift there', async () => {
  await openScreen('rpzkStoreSchedule', { departmentId: 212 }, { as: 'Hà' })
  expect(screen.queryByText('Bình')).toBeNull()
  await press(departments.find(212)!.name)
  await press('Cửa hàng Lê Lợi')
  await press('Ngày sau')
  await press('Trưng bày hàng khuyến mãi trước 9 giờ')
  expect(await screen.findByText(/Nguyễn .*An/)).toBeVisible()
})

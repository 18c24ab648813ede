/*
 * Checks the rules of the report with plain numbers, then the screens as different users see them.
 * The rule tests need no screen. The long test is one chain whose steps build on each other: it
 * reads a count, scores one check-list, and then expects the report and the list behind it to show
 * one more. Counts are compared with the one read at the start, not with fixed numbers.
 */
import { fireEvent, screen, within } from '@testing-library/dom'
import type { StoreRank } from '@/services/tasks/servicePoints/report'
import { setting } from '../../../../sandbox/tasks/servicePoints/members'
import { goOn, openScreen, press, settled } from '../../../../tests/openScreen'
import { calculatePercent, firstFilter, hasRanking, rankOf, scoreOf } from './reportRules'

const entry = (total: number, totalPoint: number) => ({ _id: { assignerType: 1 }, total, totalPoint })

// 14.5 / 2 = 7.25 becomes 7.3 and 181 / 25 = 7.24 becomes 7.2. Several entries are added up before
// dividing: (6 + 10) / (1 + 1) = 8. Without entries the average is 0, not NaN.
test.each([
  [[entry(2, 14.5)], 7.3],
  [[entry(25, 181)], 7.2],
  [[entry(1, 6), entry(1, 10)], 8],
  [[entry(3, 0)], 0],
  [[], 0],
])('the average of %j', (entries, average) => {
  expect(scoreOf(entries).average).toBe(average)
})

test('percents have a decimal only where they need one', () => {
  expect([calculatePercent(3, 4), calculatePercent(1, 3), calculatePercent(0, 0)]).toEqual([75, 33.3, 0])
})

test('stores without a score have no place', () => {
  // The index serves as the id, so store 1 has 8 points and comes second. Store 2 is listed but
  // has '-', and store 7 isn't listed; neither gets a place.
  const ranks: StoreRank[] = [9, 8, '-'].map((avgPoint, id) => ({ departmentId: id, avgPoint }) as StoreRank)
  expect(['1', '2', '7'].map(id => rankOf(ranks, id))).toEqual([2, undefined, undefined])
  expect([ranks, ranks.slice(2), []].map(hasRanking)).toEqual([true, false, false])
})

test('the report begins with the own store and a month of whole days', () => {
  // The own store, 211, comes second here, which shows that it goes before the first of the list.
  const stores = [212, 211].map(department_Id => ({ id: '', type: 1, department_Id }))
  // A month before 31 March is 28 February, as the day is cut to the length of the month. Its
  // midnight at +07:00 is 17:00 UTC on the 27th.
  expect(firstFilter(stores, [211], '2031-03-31T08:00:00+07:00')).toEqual({
    departmentIds: '211',
    from: '2031-02-27T17:00:00Z',
    to: '2031-03-31T16:59:59Z',
    templateIds: '',
  })
})

/**
 * `parseInt` stops at the first character that is no digit, so '12 phiếu đã chấm' gives 12.
 */
const graded = () => Number.parseInt(screen.getAllByText(/^\d+ phiếu đã chấm$/)[0]!.textContent!, 10)

test('Bình grades his own store, and finds that in its report, its rank and the list behind them', async () => {
  await openScreen('QualityReport', undefined, { as: 'Bình' })
  const before = graded()
  await goOn('ListPointDepart', undefined, { as: 'Bình' })
  await press('Bắt đầu chấm')
  for (const criterion of screen.getAllByRole('radiogroup')) fireEvent.click(within(criterion).getByText('Đạt'))
  await settled()
  await press('Hoàn tất')
  expect(screen.queryByText('Bắt đầu chấm')).toBeNull()

  await goOn('QualityReport', undefined, { as: 'Bình' })
  expect(graded()).toBe(before + 1)
  await press(`${before + 1} phiếu đã chấm`)
  expect(screen.getByText(`${before + 1} phiếu`)).toBeVisible()
  // His limits leave him one store to choose.
  await press(/^Bộ lọc/)
  await press('Cửa hàng')
  expect(screen.getAllByText(/^Cửa hàng ./)).toHaveLength(1)
  await press('Quay lại')
  await press('Hủy')
  await press('Quay lại')

  await press(/^Mẫu chấm điểm/)
  await press('Vệ sinh và trưng bày')
  await press('Xác nhận')
  // One template must leave fewer check-lists than all of them, so the sample data needs graded
  // ones of another template too.
  expect(graded()).toBeLessThan(before + 1)
  await press(/^Đứng thứ hạng \d toàn quốc/)
  expect(screen.getAllByText('Cửa hàng Lê Lợi')).toHaveLength(2)
  // No text may show three decimals, as an average that wasn't rounded would.
  expect(screen.queryByText(/\.\d{3}/)).toBeNull()
})

test('limits that leave somebody no store leave nothing to report', async () => {
  await openScreen('QualityReport', undefined, { as: 'Khang', before: () => (setting.limitAcceptDate = ['LimitData']) })
  expect(screen.getByText('Bạn chưa có cửa hàng nào để xem')).toBeVisible()
  await goOn('QualityReport', undefined, { as: 'Dũng' })
  expect(screen.getByText('Điểm trung bình')).toBeVisible()
})

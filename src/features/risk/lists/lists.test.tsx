import { screen } from '@testing-library/dom'
import { navigation } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import { riskTickets } from '../../../../sandbox/tasks/risk/seeds'
import { isInSight, openScreen, press, settled, timesAsked, type } from '../../../../tests/openScreen'
import { chosenOf, countOf, firstCondition, withItems, withoutItem, withPeriod } from './conditions'
import { criteria } from './criteria'

const tabs = () => screen.getAllByRole('tab').map(({ textContent }) => textContent)
const codes = () =>
  screen
    .queryAllByText(/^#RR/)
    .filter(isInSight)
    .map(({ textContent }) => textContent)

test('a condition holds the keys of what was chosen, and loses them one by one', () => {
  const types = criteria.find(({ title }) => title === 'Loại sự cố')!
  const two = { id: 2, name: '' }
  const chosen = withItems(firstCondition, 'riskType', [two, { id: 5, name: '' }])
  expect(chosen.riskType).toBe('2,5')
  expect(chosenOf(types, chosen).map(({ name }) => name)).toEqual(['Đơn báo mất', 'Xả mã'])
  const one = withoutItem(chosen, 'riskType', { id: '2', name: '' })
  expect([one.riskType, countOf(criteria, one)]).toEqual(['5', 1])
  expect(withoutItem(one, 'riskType', { id: 5, name: '' })).toEqual(firstCondition)
})

test('a period is whole days, and goes as a whole', () => {
  const days = { firstDate: '2031-03-01', secondDate: '2031-03-03' }
  const chosen = withPeriod(firstCondition, ['startDeadline', 'endDeadline'], days)
  expect(chosen).toMatchObject({ startDeadline: '2031-02-28T17:00:00.000Z', endDeadline: '2031-03-03T16:59:59.999Z' })
  expect(withPeriod(chosen, ['startDeadline', 'endDeadline'])).toEqual(firstCondition)
})

test('every tab knows its count at once, and all hear of a change', async () => {
  await openScreen('RMTicketAssignedVotes', undefined, { as: 'Bình' })
  expect(tabs()).toEqual(['Chưa giải trình5', 'YC giải trình lại3', 'Đã giải trình28'])
  const asked = timesAsked(VelmoraTask.get_rm_tickets)
  await press('#RR3306')
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'RMTicketDetail', params: { ticketId: 3306 } })
  riskTickets.find(3306)!.handleableDepartments![0]!.status = 2
  boundActions.task.setRmReloadDetail(true)
  await settled()
  await press('Quay lại')
  expect(tabs()).toEqual(['Chưa giải trình4', 'YC giải trình lại3', 'Đã giải trình29'])
  expect(timesAsked(VelmoraTask.get_rm_tickets)).toBe(2 * asked)
})

test('what a colleague has explained waits no longer once it was opened', async () => {
  await openScreen('RMTicketAssignedVotes', undefined, { as: 'Bình' })
  riskTickets.find(3306)!.handleableDepartments![0]!.status = 2
  await press('#RR3306')
  await press('Quay lại')
  expect(tabs()).toEqual(['Chưa giải trình4', 'YC giải trình lại3', 'Đã giải trình29'])
})

test('a filter opened from the backlog returns there, and can be taken off', async () => {
  await openScreen('RMTicketBackLogs', undefined, { as: 'Bình' })
  await press('Bộ lọc')
  await press('Bỏ Chưa giải trình')
  await press('Loại sự cố')
  await press('Nghi ngờ gian lận')
  await press('Đơn báo mất')
  await press('Chọn 2 mục')
  await press('Áp dụng')
  expect(codes()).toEqual(['#RR3310', '#RR3317'])
  await press('Bộ lọc (1)')
  await press('Bỏ Đơn báo mất')
  await press('Áp dụng')
  expect(codes()).toEqual(['#RR3317'])
  await press('Bỏ lọc')
  expect(tabs()).toHaveLength(3)
  await type('Tìm theo mã phiếu, mã đơn hàng', 'GH3304002')
  expect(codes()).toEqual(['#RR3304'])
})

test('the followed list shows the names of what it was narrowed by before', async () => {
  await openScreen('RMTicketFollowing', undefined, { as: 'An' })
  await press('Bộ lọc')
  await press('Bỏ Chờ tiếp nhận')
  await press('Nhóm quản lý rủi ro')
  await type('Tìm kiếm', 'mien bac')
  expect(screen.queryByText('Rủi ro Miền Nam')).toBeNull()
  await press('Rủi ro Miền Bắc')
  await press('Chọn 1 mục')
  await press('Bỏ Rủi ro Miền Bắc')
  await press('Bộ phận chịu trách nhiệm')
  await type('Tìm kiếm', 'hàng bông')
  await press('Cửa hàng Hàng Bông')
  await press('Chọn 1 mục')
  await press('Áp dụng')
  expect(codes()).toContain('#RR3310')
  await press('Bộ lọc (1)')
  expect(screen.getByLabelText('Bỏ Cửa hàng Hàng Bông')).toBeVisible()
  expect(screen.queryAllByText('Vui lòng chọn')).toHaveLength(9)
  await press('Đặt lại')
  await press('Áp dụng')
  expect(tabs()).toHaveLength(3)
})

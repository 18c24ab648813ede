import { screen } from '@testing-library/dom'
import { navigation } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import {
  failNext,
  isInSight,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { getDataInternalTicket } from '../requestLists'
import { queryOfSearch, queryOfTab, withEnd } from './listQuery'

const [own, followed, company] = getDataInternalTicket(null)
const me = { zeniId: 7, mainPosition: { departmentId: 120 } } as Colleague

test.each([
  ['meReject', { status: '21', creatorIds: '7' }],
  ['myFollowNotDone', { status: '2,3,4,5', followingId: 7 }],
  ['waitingComplete', { status: '4,5', departmentHandlingIds: '120', managementDepartmentIds: [120] }],
  ['somethingElse', {}],
])('the tab %s asks for its own', (key, query) => {
  expect(queryOfTab(key, me)).toEqual(query)
})

test.each([
  ['meNoComplete', { creatorIds: '7' }],
  ['myFollowNotDone', { creatorIds: '8,9', followingId: 7 }],
  ['contrusNotComplete', { creatorIds: '8,9' }],
])('a search stays within the list of %s, and takes in whole days', (key, scope) => {
  const listUser_Create_Check = [8, 9].map(zeniId => ({ id: zeniId + 100, zeniId, name: '' }))
  const filter = withEnd({ listUser_Create_Check, timeLine: { from: '2031-03-02' } }, '2031-03-05')
  expect(queryOfSearch('ghế', filter, key, me)).toEqual({
    query: 'ghế',
    status: '2,3,4,5,6,21',
    startDate: '2031-03-01T17:00:00.000Z',
    endDate: '2031-03-05T16:59:59.999Z',
    ...scope,
  })
})

const codes = () => screen.queryAllByText(/^#[A-Z]{2}\d+$/).map(code => code.textContent)
const tabs = () =>
  screen
    .queryAllByRole('tab')
    .filter(isInSight)
    .map(tab => tab.textContent)

test('the tabs are counted once each, and a failed refresh keeps the rows', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  expect(tabs()).toEqual(['Chưa hoàn tất5', 'Đã hoàn tất5', 'Đã từ chối1'])
  expect(timesAsked(VelmoraTask.getTFTicketsPaging)).toBe(3)
  await press('Đã từ chối')
  expect(screen.getByText('Người từ chối').parentElement).toHaveTextContent('Lê Thu Hà')
  await press('Chưa hoàn tất')
  failNext(VelmoraTask.getTFTicketsPaging)
  await pull()
  expect([codes().length, said.length]).toEqual([5, 1])
  expect(timesAsked(VelmoraTask.getAllTFCategory)).toBe(1)
})

test('failed topics are asked for again', async () => {
  await openScreen('Fillter_Ticket', {}, { as: 'An' })
  failNext(VelmoraTask.getAllTFCategory)
  navigation.navigate('InternalTicket', followed)
  await settled()
  await press('Thử lại')
  expect(codes()).not.toEqual([])
})

test('rows and counts follow what the detail has done', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  await press('#GY0001')
  const { deleteItem, changeStatus } = navigation.getCurrentRoute()!.params as Routes['DetailTicketInternal']
  navigation.goBack()
  await VelmoraTask.cancelTFTicket('1601')
  deleteItem!({ id: '1601' })
  boundActions.task.countTab({ paramsNav: own })
  await settled()
  expect([tabs()[0], codes().includes('#GY0001')]).toEqual(['Chưa hoàn tất4', false])
  changeStatus!({ id: '1602', status: 3 })
  await settled()
  expect(screen.getAllByText('Đã tiếp nhận')).toHaveLength(2)
})

test('a request with another topic stays in the list that counts it', async () => {
  await openScreen('InternalTicket', company, { as: 'Hà' })
  const [before, count] = [codes().length, tabs()[0]]
  await press('#GY0001')
  await press('Đổi chủ đề')
  await press('Chế độ và chính sách')
  await press('Xác nhận')
  navigation.goBack()
  await settled()
  expect([codes().length, tabs()[0]]).toEqual([before, count])
})

test('a filter and a search narrow one list, and clearing brings the tabs back', async () => {
  await openScreen('InternalTicket', company, { as: 'An' })
  await type('Tìm kiếm', 'GY0001{Enter}')
  expect([tabs(), codes()]).toEqual([[], ['#GY0001']])
  await press('Xoá')
  expect(tabs()).toHaveLength(3)

  await press('Bộ lọc')
  await press(/^Trạng thái/)
  await press('Đã hoàn tất')
  await press('Xong')
  await press(/^Người tiếp nhận/)
  await press('Trần Văn Bình')
  await type('Tìm kiếm', 'Lan{Enter}')
  await press('Bùi Thị Lan')
  await press('Xoá')
  expect(screen.getAllByRole('checkbox', { checked: true })[0]).toHaveTextContent('Bùi Thị Lan')
  await press('Xong')
  expect(screen.getByText('2 người tiếp nhận')).toBeVisible()
  await press('Áp dụng')
  const found = codes()
  expect(screen.getAllByText('Đã hoàn tất')).toHaveLength(found.length)
  await type('Tìm kiếm', 'không ai viết thế{Enter}')
  expect(screen.getByText('Danh sách đang trống')).toBeVisible()
  await press('Xoá')
  expect(codes()).toEqual(found)

  await press('Bộ lọc (2)')
  expect(screen.getByText('2 người nhận')).toBeVisible()
  await press('Đặt lại')
  navigation.goBack()
  await settled()
  expect(tabs()).toHaveLength(3)
})

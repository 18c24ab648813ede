/*
 * Checks the lists from the queries up to the opened screens. The first tests call the query
 * functions with a made-up reader; the others open a screen as some person, press their way
 * through it and compare tabs, numbers and codes. Requests are changed through the screens,
 * through the service or directly in internalRequests, depending on whether the list is told of
 * the change or has to find out by asking.
 */
import { screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { navigation } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import type { Routes } from '@/navigation/routes'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import { internalRequests } from '../../../../../sandbox/tasks/internalRequestSeeds'
import {
  failNext,
  goOn,
  isInSight,
  loseNext,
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

/**
 * Taken by position, so the order in which getDataInternalTicket returns the lists matters here.
 */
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
  // The ids are 108 and 109, so a query that sent id instead of zeniId would fail.
  const listUser_Create_Check = [8, 9].map(zeniId => ({ id: zeniId + 100, zeniId, name: '' }))
  const filter = withEnd({ listUser_Create_Check, timeLine: { from: '2031-03-02' } }, '2031-03-05')
  // toEqual passes over undefined fields, so criteria that were not set need no mention. The
  // expected times hold for a local time seven hours ahead of UTC.
  expect(queryOfSearch('ghế', filter, key, me)).toEqual({
    query: 'ghế',
    status: '2,3,4,5,6,21',
    startDate: '2031-03-01T17:00:00.000Z',
    endDate: '2031-03-05T16:59:59.999Z',
    ...scope,
  })
})

/**
 * The query variant gives an empty list where nothing matches, which lets a test expect no cards
 * at all.
 */
const codes = () => screen.queryAllByText(/^#[A-Z]{2}\d+$/).map(code => code.textContent)
/**
 * The text joins title and number, as in "Chưa hoàn tất5".
 */
const tabs = () =>
  screen
    .queryAllByRole('tab')
    .filter(isInSight)
    .map(tab => tab.textContent)

test('the tabs are counted once each, and a failed refresh keeps the rows', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  expect(tabs()).toEqual(['Chưa hoàn tất5', 'Đã hoàn tất5', 'Đã từ chối1'])
  // Three tabs cost three questions: the rows of the front tab and its number come from one
  // answer.
  expect(timesAsked(VelmoraTask.getTFTicketsPaging)).toBe(3)
  await press('Đã từ chối')
  expect(screen.getByText('Người từ chối').parentElement).toHaveTextContent('Lê Thu Hà')
  await press('Chưa hoàn tất')
  failNext(VelmoraTask.getTFTicketsPaging)
  await pull()
  // All five rows are still there, and the failure was told once.
  expect([codes().length, said.length]).toEqual([5, 1])
  expect(timesAsked(VelmoraTask.getAllTFCategory)).toBe(1)
})

test('whoever comes back to the application finds all tabs counted anew, with one question each', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  // Changed behind the screen's back: the new numbers can only come from asking again.
  internalRequests.change('1601', { status: 6 })
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(tabs()).toEqual(['Chưa hoàn tất4', 'Đã hoàn tất6', 'Đã từ chối1'])
  // Three questions on opening and three on coming back.
  expect(timesAsked(VelmoraTask.getTFTicketsPaging)).toBe(6)
})

test('failed topics are asked for again', async () => {
  await openScreen('Fillter_Ticket', {}, { as: 'An' })
  // Set before the list opens, so that its topics fail on the first load and the retry has to
  // bring the rows.
  failNext(VelmoraTask.getAllTFCategory)
  navigation.navigate('InternalTicket', followed)
  await settled()
  await press('Thử lại')
  expect(codes()).not.toEqual([])
})

test('rows and counts follow what the detail has done', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  await press('#GY0001')
  // Taken from the route, so the list's side of the callbacks is tried without the detail's own
  // actions.
  const { deleteItem, changeStatus } = navigation.getCurrentRoute()!.params as Routes['DetailTicketInternal']
  navigation.goBack()
  await VelmoraTask.cancelTFTicket('1601')
  deleteItem!({ id: '1601' })
  // deleteItem only takes the row out; the number on the tab needs this signal.
  boundActions.task.countTab({ paramsNav: own })
  await settled()
  expect([tabs()[0], codes().includes('#GY0001')]).toEqual(['Chưa hoàn tất4', false])
  changeStatus!({ id: '1602', status: 3 })
  await settled()
  expect(screen.getAllByText('Đã tiếp nhận')).toHaveLength(2)
})

test('a request that has moved on leaves its tab once that was seen, and one no longer followed its list', async () => {
  await openScreen('InternalTicket', own, { as: 'An' })
  // The list isn't told. Opening the request and coming back has to be enough for its row to
  // leave.
  internalRequests.change('1603', { status: 6 })
  for (const name of ['#CS0003', 'Quay lại', '#GY0001', 'Tuỳ chọn', 'Hủy phiếu']) await press(name)
  // The cancellation counts although its answer is lost. With the request completed above, two of
  // five are gone and three remain.
  loseNext(VelmoraTask.cancelTFTicket)
  for (const name of ['Hủy phiếu', 'Quay lại']) await press(name)
  expect([tabs()[0], codes()]).toEqual(['Chưa hoàn tất3', ['#SK0002', '#GY0004', '#CS0012']])

  await goOn('InternalTicket', followed, { as: 'Bình' })
  const before = codes()
  await press('#SK0002')
  for (const name of ['1 người theo dõi', 'Bỏ theo dõi', 'Đóng', 'Quay lại']) await press(name)
  // Only the one row may go, and the others have to keep their order.
  expect(codes()).toEqual(before.filter(code => code !== '#SK0002'))
})

test('what was done to a request that a notice has opened shows in the list beneath, and so does a lost answer', async () => {
  await openScreen('InternalTicket', company, { as: 'Hà' })
  // Counts just what is in sight, since screens beneath the front one may still be in the
  // document.
  const waiting = () => screen.queryAllByText('Chờ tiếp nhận').filter(isInSight).length
  const before = waiting()
  // Opened by its link on top of the list, not by pressing a card.
  await openPlace({ link: `${serviceOrigin('tasks')}/tfticket/tickets/1601`, module: 9 })
  await settled()
  for (const name of ['Tiếp nhận', 'Chỉ ghi nhận, không xử lý']) await press(name)
  await type('Nội dung phản hồi', 'Cảm ơn bạn')
  for (const name of ['Cập nhật', 'Quay lại']) await press(name)
  expect(waiting()).toBe(before - 1)

  for (const name of ['#GY0016', 'Tuỳ chọn', 'Ẩn phiếu', 'Tất cả mọi người']) await press(name)
  await type('Lý do ẩn phiếu', 'Có tên riêng')
  // Only the answer gets lost, so the hidden request still has to leave the list.
  loseNext(VelmoraTask.hideTFTicket)
  for (const name of ['Đồng ý', 'Quay lại']) await press(name)
  expect(codes()).not.toContain('#GY0016')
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
  // The tabs of this list go by status and not by topic, so neither the rows nor the number may
  // change.
  expect([codes().length, tabs()[0]]).toEqual([before, count])
})

test('a filter and a search narrow one list, and clearing brings the tabs back', async () => {
  await openScreen('InternalTicket', company, { as: 'An' })
  await type('Tìm kiếm', 'GY0001{Enter}')
  // No tabs are in sight because the results hide their bar.
  expect([tabs(), codes()]).toEqual([[], ['#GY0001']])
  await press('Xoá')
  expect(tabs()).toHaveLength(3)

  await press('Bộ lọc')
  await press(/^Trạng thái/)
  await press('Đã hoàn tất')
  await press('Xong')
  await press(/^Người tiếp nhận/)
  await press('Trần Văn Bình')
  // The second person is found by a search within the picker. Clearing that search has to keep
  // both choices, with the newly found person first among the checked ones.
  await type('Tìm kiếm', 'Lan{Enter}')
  await press('Bùi Thị Lan')
  await press('Xoá')
  expect(screen.getAllByRole('checkbox', { checked: true })[0]).toHaveTextContent('Bùi Thị Lan')
  await press('Xong')
  expect(screen.getByText('2 người tiếp nhận')).toBeVisible()
  await press('Áp dụng')
  const found = codes()
  // Each card found carries the chosen status, so there are as many labels as codes.
  expect(screen.getAllByText('Đã hoàn tất')).toHaveLength(found.length)
  await type('Tìm kiếm', 'không ai viết thế{Enter}')
  expect(screen.getByText('Danh sách đang trống')).toBeVisible()
  // Clearing the words leaves the filter in force, so the same rows come back.
  await press('Xoá')
  expect(codes()).toEqual(found)

  // The number counts criteria and not values: one status and two persons make 2.
  await press('Bộ lọc (2)')
  // The persons now come from the submitted filter, hence the shorter caption.
  expect(screen.getByText('2 người nhận')).toBeVisible()
  await press('Đặt lại')
  // Going back without applying is enough, as the reset has already reached the list.
  navigation.goBack()
  await settled()
  expect(tabs()).toHaveLength(3)

  await type('Tìm kiếm', 'ghế{Enter}')
  // The reset drops the searched words too, and the empty filter applied after it counts as none,
  // so the tabs return.
  for (const name of ['Bộ lọc', /^Trạng thái/, 'Đã hoàn tất', 'Xong', 'Đặt lại', 'Áp dụng']) await press(name)
  expect(tabs()).toHaveLength(3)
})

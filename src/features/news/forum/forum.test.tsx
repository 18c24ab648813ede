import { screen } from '@testing-library/dom'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { threads } from '../../../../sandbox/ic/forum/records'
import {
  failNext,
  goOn,
  isInSight,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
} from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'
import { withReport } from '../shared/TopicRow'
import { pointText, readRanking } from './ranking'

const seen = (text: string | RegExp) => screen.queryAllByText(text).filter(isInSight).length

test.each([
  [12, '12.0'],
  ['7.26', '7.3'],
  [0, '0.0'],
  [undefined, ''],
])('%s points read "%s"', (point, text) => expect(pointText(point)).toBe(text))

test('the last entry of each kind counts, and only ten are ranked', () => {
  const twelve = Array.from({ length: 12 }, (_, zeniId) => ({ zeniId }))
  const own = { userId: 'AP1', position: 4 }
  const entries = [{ list: [{ zeniId: 99 }] }, { ...own, position: 9 }, { list: twelve }, own, { list: [] }]
  expect(readRanking(entries)).toEqual({ users: twelve.slice(0, 10), own })
})

test.each([
  ['deleted, with its id as text', '1', 'delete', 'b'],
  ['deleted elsewhere', 3, 'delete', 'a b'],
  ['changed', 2, undefined, 'a new'],
])('a topic reports that it was %s', (_, id, action, expected) => {
  const topics = ['a', 'b'].map((name, index) => ({ id: index + 1, name, createdAt: '' }))
  const after = withReport(topics, { id, name: 'new', createdAt: '' }, action)
  expect(after.map(({ name }) => name).join(' ')).toBe(expected)
})

test('topics come by pages and by filter, and follow the groups that one is in', async () => {
  await openScreen('Discuss', { type: 'TopicTab' })
  expect([seen('Sôi động trong tuần'), seen(/ngày hội gia đình/), seen(/xét lương/)]).toEqual([1, 0, 0])
  failNext(VelmoraIc.GetListTopicCare)
  await press('Xem thêm')
  expect(said).toHaveLength(1)
  await press('Xem thêm')
  expect(seen('Xem thêm')).toBe(0)

  await press('Tất cả chủ đề')
  await press('Chủ đề chưa đọc')
  expect([seen(/Sơ đồ quầy/), seen(/chăm dãy trầu bà/)]).toEqual([1, 0])

  await press('Khám phá')
  expect(seen(/chăm dãy trầu bà/)).toBe(1)
  await press('Xếp hạng')
  await VelmoraIc.JoinGroup(1111, true, {} as never)
  await press('Chủ đề')
  expect(seen(/chăm dãy trầu bà/)).toBe(0)
})

test('departments that did not come are asked for again', async () => {
  const before = () => failNext(VelmoraHr.getDepartmantID)
  await openScreen('Discuss', { type: 'TopicTab' }, { as: 'An', before })
  const told = () => JSON.parse(sent.findLast(({ request }) => request.url.includes('/thread/'))!.body).departmentIds
  expect(told()).toEqual([211])
  await pull()
  expect(told()).toEqual([211, 200, 210])
})

test('the lists stand without the lively topics, and a pull brings those back', async () => {
  await openScreen('SupportInfo', undefined)
  refuseNext(VelmoraIc.GetListInteresting, 'Không được')
  await goOn('Discuss', { type: 'TopicTab' })
  expect([seen('Sôi động trong tuần'), seen(/Quy Nhơn/), said]).toEqual([0, 1, []])
  await pull()
  expect(seen('Sôi động trong tuần')).toBe(1)
})

test('a vote raises its voter in the ranking, which stands without the number of employees', async () => {
  const ownPoints = () => Number(screen.getByText(/Bạn có/).textContent!.replace('Bạn có', ''))
  await openScreen('Discuss', { type: 'Rating' }, { as: 'Bình' })
  const before = ownPoints()
  await VelmoraIc.votePollNew({ pollId: '700-p1', optionIds: ['700-p1-2'], threadId: 'thread-700' })
  failNext(VelmoraIc.topUserComment)
  await goOn('Discuss', { type: 'Rating' }, { as: 'Bình' })
  failNext(VelmoraHr.getTotalEmploy)
  await press('Thử lại')
  expect(ownPoints()).toBeCloseTo(before + 0.5)
  expect(seen(/^\d+\/0$/)).toBe(1)
})

test('a topic that somebody has deleted leaves card and row when a reader opens it', async () => {
  await openScreen('Discuss', { type: 'TopicTab' }, { as: 'An' })
  threads.remove(700)
  screen.getAllByText(/Quy Nhơn/)[0]!.click()
  await settled()
  expect([said, seen(/Quy Nhơn/)]).toEqual([['Chủ đề này không còn nữa.'], 0])
})

test('a topic loses its dot once it is read, and leaves card and row when it is deleted', async () => {
  await openScreen('Discuss', { type: 'TopicTab' }, { as: 'Dũng' })
  const dots = () => screen.getAllByLabelText('Chưa đọc').length
  const before = dots()
  expect(seen(/Quy Nhơn/)).toBe(2)
  screen.getAllByText(/Quy Nhơn/)[0]!.click()
  await settled()
  expect(dots()).toBe(before - 2)
  await press('Tuỳ chọn chủ đề')
  await press('Xóa chủ đề')
  await press('Xóa')
  expect([seen('Sôi động trong tuần'), seen(/Quy Nhơn/)]).toEqual([1, 0])
})

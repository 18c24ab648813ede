import { screen } from '@testing-library/dom'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { ETabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { boundActions } from '@/store'
import {
  failNext,
  goOn,
  holdNext,
  isInSight,
  openScreen,
  press,
  settled,
  timesAsked,
} from '../../../../tests/openScreen'
import { pointText, type RowKind, scorerOf, stateOf } from '../shared/checkListRow'
import { type CheckListTab, tabQuery } from './tabQuery'

const store = { typeApplyTo: ETypeApplyTo.Department } as CheckList
const mine = { ...store, assignTos: [7], endDate: '2031-03-31T10:30:45Z' }
const others = { ...mine, assignTos: [8] }
const [before, within, after] = ['10:29:59', '10:30:30', '10:30:46'].map(time => `2031-03-31T${time}Z`)

test.each<[string, CheckList, RowKind, string | undefined, string]>([
  ['own store, in time', mine, 'selfAssessment', before, 'start'],
  ['own store, in its last minute', mine, 'selfAssessment', within, 'expired, not scored'],
  ['filtered, in its last minute', mine, 'filtered', within, 'start'],
  ['filtered, a second late', mine, 'filtered', after, 'expired, not scored'],
  ['filtered, without an end', { ...mine, endDate: null }, 'filtered', after, ''],
  ['own store, without an end', { ...mine, endDate: null }, 'selfAssessment', after, 'start'],
  ["others'", others, 'filtered', before, 'not scored'],
  ["own store, others'", others, 'selfAssessment', before, 'not scored'],
  ['own store, somebody has it', { ...others, assignToId: 8 }, 'selfAssessment', before, ''],
  ['scored too late to change it', { ...mine, completedDate: before }, 'scored', after, 'expired'],
  ['scored on the spot', { ...mine, completedDate: before }, 'onDemand', after, ''],
])('a row: %s', (_, row, kind, now, expected) => {
  const { isExpired, saysNotScored, canStart } = stateOf(row, kind, 7, now)
  const said = [isExpired && 'expired', saysNotScored && 'not scored', canStart && 'start']
  expect(said.filter(Boolean).join(', ')).toBe(expected)
})

test('who scores: the one who did, else whoever may', () => {
  const tempInfoUsers = [
    { userId: 8, userName: 'An' },
    { userId: 9, userName: 'Bình' },
  ]
  const open = { ...store, tempInfoUsers, assignToId: 9 }
  expect([
    scorerOf({ ...open, assignToId: null }, 'filtered'),
    scorerOf(open, 'filtered'),
    scorerOf(open, 'selfAssessment'),
    scorerOf({ ...open, assignToId: 5 }, 'filtered'),
  ]).toEqual([{ name: 'An, Bình' }, { name: 'Bình' }, { name: 'An, Bình' }, { zeniId: 5 }])
})

test('points have two decimals at most, and halves go up', () => {
  expect([7.456, 1.005, 8, undefined].map(pointText)).toEqual(['7.46 điểm', '1.01 điểm', '8 điểm', '0 điểm'])
})

const whole = { departmentIds: '211', assignToIds: '5', personIds: '6', statusPoint: 1, statusExpired: 4 }
test.each<[CheckListTab, boolean, object]>([
  ['finishCheck', false, { ...whole, statusPoint: undefined, statusExpired: 3 }],
  [ETabTypeEmployee.ICheckPoint, true, { assignToIds: '7', statusPoint: 1 }],
  [ETabTypeEmployee.CheckPointForMe, true, { personIds: '7' }],
  ['all', false, { ...whole, departmentIds: undefined }],
  ['all', true, {}],
])('the tab %s asks for its own', (tab, seesAll, expected) => {
  const typeApplyTo = tab === 'finishCheck' ? ETypeApplyTo.Department : ETypeApplyTo.Employee
  expect(tabQuery(tab, { ...whole, typeApplyTo }, 7, seesAll)).toEqual({ ...expected, typeApplyTo })
})

const inSight = (text: string | RegExp) => screen.queryAllByText(text).filter(isInSight).length

test('a store manager sees what his own store grades, and a late answer fills no other list', async () => {
  await openScreen('ListPointDepart', undefined, { as: 'Bình' })
  expect(inSight(/^Cửa hàng .* - Vùng Miền Nam$/)).toBe(inSight('Cửa hàng Lê Lợi - Vùng Miền Nam'))
  expect(inSight('Bắt đầu chấm')).toBe(1)

  await press('Nhân viên')
  const arrive = holdNext(VelmoraTask.getListCheckPoint)
  await press('Cửa hàng')
  await press('Nhân viên')
  await arrive()
  expect(inSight(/^AP.* - Cửa hàng trưởng$/)).toBeGreaterThan(0)
  expect(inSight(/Vùng Miền Nam/)).toBe(0)

  await goOn('ListPointDepart', undefined, { as: 'Lan' })
  expect(inSight('Nhân viên')).toBe(0)
})

test('own gradings count their failures once each, and never guess', async () => {
  await openScreen('ActiveGrading', undefined, {
    as: 'Bình',
    before: () => failNext(VelmoraTask.getCountIssueByCheckId),
  })
  const rows = inSight(/ điểm$/)
  expect(inSight(/^\d+ không đạt$/)).toBe(rows - 1)
  expect(timesAsked(VelmoraTask.getCountIssueByCheckId)).toBe(rows)

  await press('Thống kê')
  expect(inSight(/^Bạn (đứng thứ|chưa có)/)).toBe(1)
  const arrive = holdNext(VelmoraTask.getTopVotesCreator)
  await press(/^Thời gian/)
  await press('Tháng trước')
  expect(inSight(/^Bạn (đứng thứ|chưa có)/)).toBe(0)
  await arrive()
  expect(inSight(/^Bạn (đứng thứ|chưa có)/)).toBe(1)

  const asked = timesAsked(VelmoraTask.getListCheckPoint)
  boundActions.task.goBackDetailAcceptPoint({ id: 7014, reloadTab: true })
  await settled()
  expect(timesAsked(VelmoraTask.getListCheckPoint)).toBe(asked + 1)
})

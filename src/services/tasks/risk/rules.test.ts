/*
 * Checks the risk ticket rules against tables of cases, without any service or real clock.
 * Deadlines are compared with a fixed noon that is handed to the rules as `now`, so the results
 * don't depend on when the tests run. A small builder makes department parts that are open by
 * default, and each case changes only what it is about. Most expectations turn on the order in
 * which a rule asks its questions: status before deadline, departments before tabs, risk type
 * before roles.
 */
import {
  ctStatusDeadline as at,
  ERMPartnerType,
  ERMRiskType,
  groupIncident,
  statusHandlingTicket as status,
} from './codes'
import type { RMHandleableDepartment } from './records'
import {
  checkDeadline,
  checkGroupIncident,
  checkMisAppropriate,
  checkStatusDeadline,
  departmentsToExplain,
  getExplanationResultLast,
  isMultiOrder,
  type RMTab,
  tabsOf,
} from './rules'

/**
 * `Date.UTC` counts months from 0, so 2 is March. The two deadlines below lie one second on either
 * side of this moment.
 */
const noon = Date.UTC(2031, 2, 5, 12)
// The services write UTC without saying so.
const [before, after] = ['2031-03-05T11:59:59', '2031-03-05T12:00:01']

/**
 * `change` is spread last, so it overrides the defaults; without it the part is unexplained and
 * still in time.
 */
const part = (departmentId: number, change: Partial<RMHandleableDepartment> = {}): RMHandleableDepartment => ({
  id: departmentId,
  ticketId: 1,
  departmentId,
  status: status.unexplained,
  deadline: after,
  ...change,
})

test('a code names its member, and a member its code', () => {
  expect(ERMPartnerType[3]).toBe('ON_DEMAND_CARRIER')
  expect(ERMPartnerType.ON_DEMAND_CARRIER).toBe(3)
})

// Without a risk type the group is undefined, which also differs from `oneIncident`;
// `isMultiOrder` therefore has to test the type itself first.
test.each([
  [undefined, undefined, false],
  [ERMRiskType.CRACKY, groupIncident.oneIncident, false],
  [ERMRiskType.POD, groupIncident.multilineIncident, true],
  [ERMRiskType.CHEAT_SALARY, groupIncident.multilineIncidentExplain, true],
  // Several orders, but one explanation for all of them.
  [ERMRiskType.RELEASE_CODE, groupIncident.multilineIncidentExplain, false],
])('risk type %s: group %s, explained order by order: %s', (type, group, isMulti) => {
  expect(checkGroupIncident(type)).toBe(group)
  expect(isMultiOrder(type)).toBe(isMulti)
})

test.each([
  [status.unexplained, after, false, at.confirmNow],
  [status.unexplained, before, true, at.unexplainedError],
  [status.askForExplanation, after, false, at.askForExplanation],
  [status.askForExplanation, before, true, at.askForExplanationError],
  [status.explained, before, false, at.explained],
  [status.unexplained, undefined, false, at.confirmNow],
])('status %s, due %s: late %s, state %s', (handling, deadline, isLate, state) => {
  expect(checkDeadline(handling, deadline, noon)).toBe(isLate)
  // The state is worked out from the row's own `isLate`, so this checks the mapping apart from the
  // time comparison above.
  expect(checkStatusDeadline(handling, isLate)).toBe(state)
})

test('only departments of the user that are asked and in time may explain now', () => {
  const handleableDepartments = [
    part(1),
    part(2, { status: status.askForExplanation }),
    part(3, { status: status.explained }),
    part(4, { deadline: before }),
    part(5),
  ]
  // Department 3 is already explained, 4 is a second late and 5 is not the user's. The text '1'
  // must still match the number 1.
  const open = departmentsToExplain({ id: 1, handleableDepartments }, ['1', 2, 3, 4], noon)
  expect(open.map(({ id }) => id)).toEqual([1, 2])
})

test.each<[string, number[] | undefined, number[], RMTab | undefined, string, RMTab]>([
  ['one of two departments', [1, 2], [1], undefined, 'one two three four', 'two'],
  ['one of two departments, from a link', [1, 2], [1], 'one', 'one two three four', 'one'],
  ['none of the departments', [1, 2], [], undefined, 'one three four', 'one'],
  ['none of the departments, from a link', [1, 2], [], 'two', 'one three four', 'three'],
  ['no departments at all', [], [], undefined, 'one four', 'one'],
  ['no departments at all, from a link', [], [], 'three', 'one four', 'one'],
  ['no departments at all, the conclusion', [], [], 'four', 'one four', 'four'],
  ['nothing known yet', undefined, [], undefined, 'one two three four', 'two'],
])('tabs with %s', (_, departments, allowed, wanted, keys, first) => {
  // Undefined stays undefined here and doesn't become an empty list: unknown departments give all
  // four tabs, an empty list only two.
  const ticket = { id: 1, handleableDepartments: departments?.map(id => part(id)) }
  expect(tabsOf(ticket, allowed, wanted)).toEqual({ keys: keys.split(' '), first })
})

test('the latest rejection counts, but not that of an order explained since', () => {
  const rejected = (rejectedAt: string) => ({ isReject: true, rejectedAt })
  const explanations = [
    { id: 1, status: status.askForExplanation, results: [rejected('2031-03-02'), rejected('2031-03-03')] },
    { id: 2, status: status.explained, results: [rejected('2031-03-04'), {}] },
  ]
  // The rejection of 4 March is newer, but its order is filtered out by status, which leaves 3
  // March as the latest.
  expect(getExplanationResultLast(explanations, status.askForExplanation)?.rejectedAt).toBe('2031-03-03')
  expect(getExplanationResultLast(explanations, status.explained)).toBeUndefined()
})

test.each([
  ['its person in charge', 7, [], true],
  ['anybody else', 8, ['manager'], false],
  ['a risk administrator', 8, ['rm_api.admin'], true],
  ['a role with "admin" in its name', 8, ['hr_api.admin'], false],
  ['a single role', 8, 'admin', true],
])('the followers of a misappropriation ticket are open to %s', (_, zeniId, roles, expected) => {
  // The id is text while `zeniId` is a number, so the first row also covers comparison across
  // types.
  const ticket = { id: 1, formData: { riskType: ERMRiskType.APPROPRIATE }, packageReceiving: { user_Id: '7' } }
  expect(checkMisAppropriate(ticket, { zeniId }, roles)).toBe(expected)
  // With another risk type neither the person nor the roles matter, so every row expects true.
  expect(checkMisAppropriate({ id: 1, formData: { riskType: ERMRiskType.POD } }, { zeniId }, roles)).toBe(true)
})

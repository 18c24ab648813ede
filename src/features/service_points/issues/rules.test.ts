/*
 * Tests the rules behind the issue screens: which rights a reader has, how attempts are counted
 * from the log, what query a filter and a tab turn into, and when and how a result is sent. The
 * tables feed plain objects to the functions and render no screen. Limits are built by the real
 * storeScope and tabs come from the real tabsFor, so a change in either can break the query cases
 * here too.
 */
import type { Colleague } from '@/services/hr/employee'
import type { IssueLogEntry, ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { storeScope } from '@/services/tasks/servicePoints/storeScope'
import { attemptOf, handleTimeComplete, rejectionsIn } from './attempts'
import { emptyFilter, withPick } from './filterForm'
import { checkInfoMe } from './issueRights'
import { initFilter, listQuery } from './listQuery'
import type { OpenIssue } from './loadIssue'
import { canSend, resultOf } from './result'
import { tabsFor } from './tabSets'

/**
 * The rights are checked against this fixed instant, with deadlines one second to either side. A
 * deadline equal to it still counts as in time.
 */
const now = '2031-03-10T12:00:00Z'
const later = '2031-03-10T12:00:01Z'
const earlier = '2031-03-10T11:59:59Z'
const [handler, creator, approver, other] = [1, 2, 3, 4]
/**
 * Title 5 is the one that the issue's detail lists below; the default 9 is not listed. So only
 * rows that pass a 5, as main or acting title, describe a store manager.
 */
const person = (zeniId: number, jobtitleId = 9, acting = 9) =>
  ({ zeniId, mainPosition: { jobtitleId }, actingPositions: [{ jobtitleId: acting }] }) as Colleague

// The columns are the row's name, the fields that override the issue, the reader, their role and
// the rights expected. Without a typeApplyTo the issue is one of a store. The order of the rights
// matters, as arrays are compared: canChange comes last.
test.each<[string, Partial<ServicePointIssue>, Colleague, string, string[]]>([
  ['its handler, new', { status: 1, duration: later }, person(handler), '', ['canHandle']],
  ['its handler, new, at the deadline', { status: 1, duration: now }, person(handler), '', ['canHandle']],
  ['its handler, new, too late', { status: 1, duration: earlier }, person(handler), '', ['isTooLate']],
  ['its handler, rejected, no deadline', { status: 3 }, person(handler), '', ['canHandle']],
  ['its handler, sent, too late', { status: 2, duration: earlier }, person(handler), '', []],
  ['its handler, nothing to be done', { status: 1, isNotNeedApprovalIssue: true }, person(handler), '', []],
  ['the store manager', { status: 1 }, person(other, 5), '', ['canHandle']],
  ['an acting store manager', { status: 1 }, person(other, 9, 5), '', ['canHandle']],
  ['the store manager, of an employee', { status: 1, typeApplyTo: 2 }, person(other, 5), '', []],
  ['an administrator, sent', { status: 2 }, person(other), 'ta_servicepoint_admin', ['canApprove', 'canChange']],
  ['an administrator, of an employee', { status: 2, typeApplyTo: 2 }, person(other), 'admin', []],
  ['the approver, of an employee', { status: 2, typeApplyTo: 2 }, person(approver), '', ['canApprove', 'canChange']],
  ['the approver, rejected', { status: 3 }, person(approver), '', ['canChange']],
  ['the approver, complete', { status: 4 }, person(approver), '', []],
  ['the creator', { status: 2 }, person(creator), '', ['canChange']],
  ['an administrator of other things', { status: 2 }, person(other), 'rm_api.admin', []],
])('%s', (_, issue, me, role, expected) => {
  // The handler's id is text here while zeniId is a number, so the handler's rows pass only if the
  // two forms count as the same id.
  const detail = {
    issue: { code: '', id: 7, assignTo: String(handler), createdBy: creator, typeApplyTo: 1, ...issue },
    jobtitles: [{ jobtitleId: 5 }],
    isApprover: me.zeniId === approver,
  } as OpenIssue
  // Both change rights must agree, then stand in the table as one canChange. The rest is spread
  // unnamed, so a further right that holds for a reader makes that row fail.
  const { canChangeDeadline, canChangeHandler, ...rights } = checkInfoMe(detail, me, [role], now)
  expect(canChangeDeadline).toBe(canChangeHandler)
  const held = Object.entries({ ...rights, canChange: canChangeDeadline }).flatMap(([name, has]) => (has ? name : []))
  expect(held).toEqual(expected)
})

/** "x" a rejection, "n" a result, "v" an approval, "d" a new deadline; the newest first. */
const logOf = (course: string): IssueLogEntry[] =>
  [...course].map((step, id) =>
    step === 'd'
      ? { id, action: 1, createdAt: step }
      : { id, action: 0, statusUpdate: { n: 2, x: 3, v: 4 }[step], createdAt: step + id },
  )

// Read each course from right to left. In "nxn" a first result was rejected and a second one sent,
// which makes attempt 2. In "xn" the newest entry rejects the first result, so it is still attempt
// 1. New deadlines don't count, and a lone result gets no number.
test.each([
  ['n', undefined],
  ['xn', 1],
  ['dxn', 1],
  ['nxn', 2],
  ['dndxn', 2],
  ['nxnxn', 3],
  ['vnxn', 2],
])('the result after %s is attempt %s', (course, attempt) => {
  expect(attemptOf(logOf(course))).toBe(attempt)
})

// From the newest, the entries are x0, n1, x2, d3, n4. Right before x0 came n1, so its time is
// returned. Right before x2 came a new deadline, so there is no time, although n4 lies further
// back.
test('a rejected result has a time only where the log gives it right before the rejection', () => {
  const log = logOf('xnxdn')
  expect(rejectionsIn(log).map(entry => handleTimeComplete(log, entry))).toEqual(['n1', undefined])
})

const store = (department_Id: number, zone?: number) => ({
  id: String(department_Id),
  type: 1,
  department_Id,
  department_Path: zone ? `1,${zone},${department_Id}` : undefined,
})
/**
 * Zone 10 holds stores 11 and 12, zone 20 holds 21, and 31 has no path and so belongs to no zone.
 * Store 99, used in some rows, is missing here on purpose of the case: somebody works where no
 * listed store is.
 */
const units = { stores: [store(11, 10), store(12, 10), store(21, 20), store(31)], zones: [store(10), store(20)] }
const me = { zeniId: 7, fullName: 'Bình' }
const limitsOf = (limitAcceptDate: string[], own = [11], isGrader = false) => ({
  ...{ ...units, isGrader, own },
  scope: storeScope('issues', { ...units, own, isExempt: isGrader, setting: { limitAcceptDate } }),
})
const viewer = { isGrader: false, hasStore: false, seesAll: false }
/**
 * Searches the tabs of four kinds of viewer in turn and takes the first match, so a key that
 * several sets share gives the earliest one. An unknown key gives undefined, and the case would
 * then run without a tab.
 */
const tab = (key: string, typeApplyTo = 1) =>
  [viewer, { ...viewer, hasStore: true }, { ...viewer, isGrader: true }, { ...viewer, seesAll: true }]
    .flatMap(who => tabsFor(typeApplyTo, who))
    .find(one => one.key === key)
const choice = (id: number) => [{ id, name: '' }]

// An expected undefined means that nothing is asked of the service. For "to handle in own stores",
// 99 drops out as unknown and the rest keep the user's order: 21,11. For "a status of another
// tab", the chosen 4 is not among 1 and 3, so no status remains and there is no query.
test.each([
  ['nothing chosen, no limit', {}, limitsOf([]), undefined, { departmentIds: '', status: '', from: null }],
  ['nothing chosen, own stores', {}, limitsOf(['LimitData'], [11, 99]), undefined, { departmentIds: '11,99' }],
  ['nothing chosen, own zones', {}, limitsOf(['LimitDataByZone']), undefined, { departmentIds: '11,12' }],
  ['no own store', {}, limitsOf(['LimitDataByZone'], [99]), undefined, { departmentIds: '', assignTo: '7' }],
  ['a zone, no limit', { zones: choice(20) }, limitsOf([]), undefined, { departmentIds: '21', zonesDepartmentId: 20 }],
  ['a zone without own store', { zones: choice(20) }, limitsOf(['LimitData']), undefined, undefined],
  [
    'a store in another zone',
    { zones: choice(20), stores: choice(12) },
    limitsOf([]),
    undefined,
    { departmentIds: '12' },
  ],
  ['to handle in own stores', {}, limitsOf([], [99, 21, 11]), tab('handle'), { departmentIds: '21,11', status: '1,3' }],
  ['a status that the tab has', { status: choice(3) }, limitsOf([]), tab('handle'), { status: '3' }],
  ['a status of another tab', { status: choice(4) }, limitsOf([]), tab('handle'), undefined],
  ['created by a grader', {}, limitsOf(['LimitData'], [], true), tab('creator'), { creator: '7' }],
  ["another's in a tab of one's own", { creator: choice(5) }, limitsOf([], [], true), tab('creator'), undefined],
  ['half a period', { dateTime: { fromDate: now } }, limitsOf([]), undefined, { from: null, to: null }],
  [
    'own issues, wherever they are',
    initFilter(2, me),
    limitsOf(['LimitData']),
    tab('assignTo', 2),
    { status: '1,3', assignTo: '7', resultApproved: null, departmentIds: '' },
  ],
  [
    'what I approve',
    initFilter(1, me),
    limitsOf([]),
    tab('needApproval', 2),
    { status: '2', assignTo: null, resultApproved: '7' },
  ],
  ['a cleared filter of mine', emptyFilter, limitsOf([]), tab('assignTo', 2), { status: '', assignTo: '7' }],
  [
    'all of employees',
    initFilter(3, me),
    limitsOf([]),
    tab('all', 2),
    { status: '2', assignTo: '', resultApproved: null },
  ],
])('the list asks for %s', (_, filter, limits, tab, expected) => {
  // The typeApplyTo is only copied into the query and decides nothing in listQuery, so 1 also
  // serves the rows with employee tabs.
  const query = listQuery({ typeApplyTo: 1, filter, tab }, limits, me)
  // Just the fields that a row names are compared.
  if (expected) expect(query).toMatchObject(expected)
  else expect(query).toBeUndefined()
})

// Midnight at UTC+7 is 17:00 UTC, so the expected hours hold only if days are counted in that
// zone. The real clock is used, which is why the dates are left out.
test('the last month runs to the end of today', () => {
  const { dateTime } = initFilter(1, me)
  const { from, to } = listQuery({ typeApplyTo: 2, filter: { dateTime } }, limitsOf([]), me)!
  expect([from, to]).toEqual([expect.stringMatching(/T17:00:00.000Z$/), expect.stringMatching(/T16:59:59.999Z$/)])
})

// The number is the filter line picked from. Only id and name of a choice are kept, so "more"
// disappears. An empty list or no pick leaves the form as it was.
test.each([
  [11, { id: 4, name: 'Hoàn tất', more: 1 }, { status: [{ id: 4, name: 'Hoàn tất' }] }],
  [10, { id: 5, name: 'Hà' }, { resultApproved: { id: 5, name: 'Hà' } }],
  [2, { fromDate: later, toDate: earlier }, { dateTime: { fromDate: later, toDate: earlier } }],
  [7, [], { listPersonEmp: [me] }],
  [4, undefined, {}],
])('a pick for line %i', (kind, pick, expected) => {
  const form = { status: choice(1), listPersonEmp: [me] }
  expect(withPick(form, pick, kind)).toEqual({ ...form, ...expected })
})

const personal = { id: 7, code: '', status: 1, typeApplyTo: 1, templateItemSettings: ['is_personal'] }
const changeable = { ...personal, isChangeEmployeeViolator: true }
// A photo is needed in every case. A violator is needed too when the issue is personal, concerns a
// store and lets its handler change the violator; a name of blanks doesn't count as one.
test.each([
  ['without a photo', { ...personal, templateItemSettings: [] }, [], { causedById: 5 }, false],
  ['of no person', { ...personal, templateItemSettings: [] }, ['photo'], {}, true],
  ['without a violator', changeable, ['photo'], {}, false],
  ['with a blank name', changeable, ['photo'], { nameEmployeeViolate: ' ' }, false],
  ['with a name', changeable, ['photo'], { nameEmployeeViolate: 'Tú' }, true],
  ['whose violator somebody else names', personal, ['photo'], {}, true],
  ['of an employee', { ...changeable, typeApplyTo: 2 }, ['photo'], {}, true],
])('a result %s', (_, issue, media, violation, expected) => {
  expect(canSend(issue, media, violation)).toBe(expected)
})

// The list of violators stays on the device even for a personal issue. Otherwise causedById is
// sent as an explicit null and the other three fields are left out.
test('only a personal issue sends its violators', () => {
  const violation = { violatorType: 1, causedById: 5, violatorIds: [5], violators: [], nameEmployeeViolate: '' }
  const { violators, ...sent } = violation
  const result = { id: 7, status: 2, resultDescription: 'Xong', evidenceAttachments: [] }
  expect(resultOf(personal, [], 'Xong', violation)).toEqual({ ...result, ...sent })
  expect(resultOf({ ...personal, templateItemSettings: [] }, [], 'Xong', violation)).toEqual({
    ...result,
    causedById: null,
  })
})

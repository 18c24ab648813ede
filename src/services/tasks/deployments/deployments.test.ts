/*
 * Follows a user from their positions to the badge of a work. `getInfoUserColleague` turns the
 * positions into choices of a store, `checkRuleRenderWork` judges a work by them, and
 * `checkStatusAssigns` makes text and colours of that rule. The helpers build people, works and
 * periods around the stores 211, 212 and 213. Many tables call `ruleFor` in their rows, so an
 * exception there stops the whole suite while it loads, before a single test runs.
 */
import { dayjs } from '../../../core/time/day'
import { checkStatusAssigns, storeBadge } from './badges'
import type { DeploymentWorkItem, ResultStatus, WorkAssignment } from './records'
import { checkRuleRenderWork, getInfoUserColleague, type WorkRule } from './rules'

const stores = [211, 212, 213].map(id => ({ id: `e${id}`, type: 1, department_Id: id }))
/**
 * The name is the id as text, which lets the expected choices be written as "211*", the star
 * marking the checked one.
 */
const at = (departmentId: number) => ({
  departmentId,
  departmentName: `${departmentId}`,
  jobtitleId: 1,
  jobtitleName: '',
})
/**
 * The person is always number 7, the one whom `forStores` names in its first store.
 */
const someone = (main: number | undefined, ...acting: number[]) => ({
  zeniId: 7,
  mainPosition: main ? at(main) : undefined,
  actingPositions: acting.map(at),
})

// Rows without a fourth value use `stores` by the default of the parameter. The last row needs
// null for unknown stores, since undefined would bring the default back.
test.each([
  ['the main store before an acting one', someone(211, 212), ['211*', '212']],
  ['the one acting store of the office', someone(110, 212), ['212*']],
  ['none of two acting stores', someone(110, 211, 212), ['211', '212']],
  ['nothing without positions', someone(undefined), []],
  ['every place while the stores do not come', someone(110, 212), ['110', '212'], null],
])('the store for which somebody acts: %s', (_, colleague, expected, known: typeof stores | null = stores) => {
  const choices = getInfoUserColleague(colleague, known)
  expect(choices.map(({ departmentName, isCheck }) => departmentName + (isCheck ? '*' : ''))).toEqual(expected)
})

/**
 * Counted in days from now, negative ones in the past, so the periods hold whatever the date of
 * the run.
 */
const days = (from: number, to: number) => ({
  startDate: dayjs().add(from, 'day').toISOString(),
  endDate: dayjs().add(to, 'day').toISOString(),
})
const running = days(-5, 5)
/** The state of each store's result, in the order of the stores; the people of each are named. */
const forStores = (...states: ResultStatus[]): WorkAssignment[] =>
  states.map((status, index) => ({
    taskId: index + 1,
    status,
    assignToDepartmentId: 211 + index,
    assignToUserOfDepartment: [{ userId: index ? 8 : '7' }],
  }))
/**
 * Task 9 cannot be confused with those of `forStores`, which count from 1.
 */
const forPerson = (userId: number, status: ResultStatus = 0): WorkAssignment[] => [
  { taskId: 9, status, assignToUserId: userId },
]
const work = (assigns: WorkAssignment[], period = running, childs: DeploymentWorkItem[] = []): DeploymentWorkItem => ({
  type: 2,
  name: 'Đếm hàng',
  itemCode: 'a',
  ...period,
  assigns,
  childs,
})
/**
 * `acting` comes last, so a row with acting positions has to pass `running` explicitly.
 */
const ruleFor = (main: number, given: DeploymentWorkItem, programme = running, ...acting: number[]) => {
  const colleague = someone(main, ...acting)
  return checkRuleRenderWork(given, programme, getInfoUserColleague(colleague, stores), colleague)
}

// Only the fields named in a row are compared. Store 211 names user '7' as text and the person has
// the number 7, yet `isAllow` must be true: ids have to match across both types. With the states
// 0, 2 and 3, `assignCompleteTotal` is 2, as both 2 and 3 count as done.
test.each<[string, WorkRule, Partial<WorkRule>]>([
  [
    'their own store',
    ruleFor(211, work(forStores(0, 2, 3))),
    {
      taskId: 1,
      currentDepartmentId: 211,
      isAllow: true,
      isCurrentUserStore: true,
      assignCompleteTotal: 2,
      isComplete: false,
    },
  ],
  [
    'their store, but naming others',
    ruleFor(212, work(forStores(0, 0))),
    { taskId: 2, isAllow: false, isAssignUserStore: true },
  ],
  [
    'other stores',
    ruleFor(213, work(forStores(0, 2))),
    { isUserUnContainerStore: true, taskId: 1, currentDepartmentId: 211, isAllow: false, status: null },
  ],
  [
    'them',
    ruleFor(110, work(forPerson(7))),
    { isAssignToUser: true, taskId: 9, currentDepartmentId: undefined, status: null, isAllow: true },
  ],
  [
    'somebody else',
    ruleFor(110, work(forPerson(8, 1))),
    { isAssignToUser: false, taskId: 9, isAllow: false, userAssignReject: true },
  ],
  ['nobody', ruleFor(211, work([])), { taskId: undefined, isAllow: false, isComplete: false }],
  ['their store, returned', ruleFor(211, work(forStores(1, 2))), { userAssignReject: true, isComplete: false }],
  [
    'the second of their stores, behind another one, returned',
    ruleFor(213, work(forStores(0, 1)), running, 212),
    { taskId: 2, currentDepartmentId: 212, status: 1, userAssignReject: true, isUserUnContainerStore: false },
  ],
  [
    'two of their stores, behind another one, of which the first is done',
    ruleFor(110, work(forStores(0, 2, 0)), running, 212, 213),
    { taskId: 2, status: null, isComplete: false, isUserUnContainerStore: true },
  ],
  ['their store, done', ruleFor(211, work(forStores(3, 0))), { isComplete: true, status: 3 }],
])('a work for %s', (_, rule, expected) => expect(rule).toMatchObject(expected))

const [before, during, after] = [days(1, 2), days(-1, 1), days(-2, -1)]
// Either period may open the work: it is refused only where neither the programme nor the work is
// under way. `isDoItNow` stays false while the work is still ahead, even in a running programme.
test.each([
  ['runs', 'ahead', running, before, true, false],
  ['runs', 'over', running, after, true, true],
  ['is over', 'under way', after, during, true, true],
  ['is over', 'over', after, after, false, false],
  ['is ahead', 'ahead', before, before, false, false],
])('a programme that %s, a work that is %s', (_, _state, programme, period, isAllow, isDoItNow) => {
  expect(ruleFor(211, work(forStores(0), period), programme)).toMatchObject({ isAllow, isDoItNow })
})

test('child works are counted without their stages, and done when all have done them', () => {
  // Of four children the one of type 1 is a stage and drops out, leaving 3. Only the one with
  // states 2 and 3 is done; the child without assignments counts in the total but not as done.
  const childs = [{ ...work([]), type: 1 }, work(forStores(2, 3)), work(forStores(2, 0)), work([])]
  expect(ruleFor(211, work(forStores(0), running, childs))).toMatchObject({ totalChild: 3, assignChildComplete: 1 })
})

/**
 * The arguments go by position, and several neighbours are booleans that the compiler would not
 * tell apart if swapped. `status` is given separately because a state that marks the whole work
 * overrides the rest of the rule.
 */
const badgeOf = (rule: WorkRule, status?: number) =>
  checkStatusAssigns(
    rule.assignCompleteTotal,
    rule.userEqualStore,
    rule.assignsStoreTotal,
    rule.isUserUnContainerStore,
    rule.userAssignReject,
    rule.isCurrentUserStore,
    rule.assignType,
    null,
    null,
    false,
    status,
  )
const [red, green, yellow, grey] = ['#FC625D', '#22C993', '#FDBD41', '#D3D3D3']
// In the first row the third assignment is open, so 2 of 3 gives yellow; with 2 of 2 the wording
// stays but the colour turns green. The last row has both stores done and still shows the waiting
// badge, since status 100 is looked at before the counts.
test.each([
  ['stores elsewhere, two done', ruleFor(213, work(forStores(2, 2).concat(forStores(0)))), 0, 'HOÀN THÀNH 2/3', yellow],
  ['stores elsewhere, all done', ruleFor(213, work(forStores(2, 3))), 0, 'HOÀN THÀNH 2/2', green],
  ['their store open', ruleFor(211, work(forStores(0, 2))), 0, 'CHƯA THỰC HIỆN', grey],
  ['their store done', ruleFor(211, work(forStores(2, 0))), 2, 'ĐÃ HOÀN THÀNH', green],
  ['their store returned', ruleFor(211, work(forStores(1, 0))), null, 'BỊ TỪ CHỐI', red],
  ['a returned task', ruleFor(211, work(forStores(1, 0))), 1, 'Yêu cầu xử lý lại', red],
  ['a waiting task', ruleFor(211, work(forStores(2, 2))), 100, 'Chờ duyệt', yellow],
])('the badge of a work: %s', (_, rule, status, text, background) => {
  expect(badgeOf(rule, status ?? undefined)).toMatchObject({ text, background })
})
test('a work without assignments has no badge, a state without a word one without text', () => {
  // The total of 0 is tested before the status, so even 100 brings no badge.
  expect(badgeOf(ruleFor(211, work([])), 100)).toBeUndefined()
  expect([-1, 4, 5, 3].map(status => storeBadge(status).text)).toEqual(['', '', '', 'ĐÃ HOÀN THÀNH'])
})

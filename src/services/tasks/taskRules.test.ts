// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the service's placeholders
import {
  canCreateInProject,
  countedStatus,
  isLate,
  isLateInForm,
  logText,
  managesProject,
  mayChangeProject,
  mayDeleteProject,
  mayDeleteTask,
  memberCount,
  statusChoices,
} from './taskRules'

const me = { zeniId: 1, fullName: 'An' }
const other = { zeniId: 2, fullName: 'Bình' }

// The viewer is passed as the string '1' while `me` holds the number 1, so these rows also need
// ids to match across both types. Being approver alone narrows the choice to 3 and 6 only when
// somebody else is the assignee; with nobody assigned the full set stays.
test.each([
  ['no approver', null, me, [0, 1, 3, 5]],
  ["the approver of another's task", me, other, [3, 6]],
  ['approver and assignee', me, me, [0, 1, 2, 3, 5]],
  ["the approver of nobody's task", me, null, [0, 1, 2, 3, 5]],
  ['the assignee', other, me, [0, 1, 2, 5]],
  ['neither', other, other, [0, 1, 2, 3, 5]],
])('statuses to choose: %s', (_, approver, assignTo, expected) => {
  expect(statusChoices({ approver, assignTo }, '1')).toEqual(expected)
})

/**
 * Four days in a row without a zone, which the rules read as UTC. `now` gets its "Z" only when
 * passed on, so a task ending at `now` is the same instant and not yet late.
 */
const [early, end, after, now] = ['01', '02', '03', '04'].map(day => `2031-04-${day}T10:00:00`)
// The last three columns are the results of `isLate`, `isLateInForm` and `countedStatus`, in that
// order. A finished task without a finishing time is measured against `now`, hence late in lists,
// but not in the form, and it is still counted as 3.
test.each([
  ['without an end', 1, null, null, false, false, 1],
  ['ending this moment', 1, now, null, false, false, 1],
  ['past its end', 1, end, early, true, true, 4],
  ['paused past its end', 5, end, early, true, true, 5],
  ['finished in time', 3, end, early, false, false, 3],
  ['finished too late', 3, end, after, true, true, 3],
  ['finished at an unknown time', 3, end, null, true, false, 3],
])('lateness %s', (_, status, planEndAt, statusUpdatedAt, ...expected) => {
  const task = { status, planEndAt, statusUpdatedAt }
  expect([isLate, isLateInForm, countedStatus].map(rule => rule(task, `${now}Z`))).toEqual(expected)
})

// In the second row the inserted text itself contains `$&` and a placeholder; both must come out
// untouched, giving '$& ${to} b'. Kind 99 has no known keys, so its sentence keeps the
// placeholder.
test.each([
  [2, 'từ ${from} sang ${to}, ${to}', ['Mới', 'Đang làm'], 'từ Mới sang Đang làm, ${to}'],
  [2, '${from} ${to}', ['$& ${to}', 'b'], '$& ${to} b'],
  [99, 'đổi ${name}', ['a'], 'đổi ${name}'],
  [1, undefined, undefined, ''],
])('history entry of kind %s: %s', (logType, logContent, value, expected) => {
  expect(logText({ logType, logContent, value })).toBe(expected)
})

// The manager is listed as '1' in the first row and not at all in the second, yet both give 2
// others + 1 = 3.
test.each([
  [['1', 2, 3], 3],
  [[2, 3], 3],
  [[], 1],
  [undefined, 1],
])('members %j of manager 1 count as %i', (member_Ids, expected) => {
  expect(memberCount({ manager_Id: 1, member_Ids })).toBe(expected)
})

// An undefined id stands for a user without a main position and must match nobody.
test.each([
  ['the manager without a role', [], [1], false],
  ['the manager', ['employee'], [1], true],
  ['a member through their position', ['employee'], [9, 2], true],
  ['a stranger', ['employee'], [9, undefined], false],
  ['an administrator of tasks', ['ta_api.admin'], [9], true],
])('creating in a project: %s', (_, roles, ids, expected) => {
  expect(canCreateInProject({ manager: me, members: [other] }, roles, ...ids)).toBe(expected)
})

test.each([
  ['its maker', [], [1], true, false],
  ['the maker of the task above', [], [2], true, false],
  ['the manager', [], [3], true, true],
  ['the manager through their position', [], [9, 3], true, true],
  ['an administrator', ['admin'], [9], true, true],
  ['anybody else', ['employee'], [4, undefined], false, false],
])('%s deletes a task: %s; and changes its project: %s', (_, roles, ids, deletes, manages) => {
  // Only `manager_Id` is given, so the rule has to fall back to it. Member 4 gets no rights from
  // being listed.
  const project = { id: 'p', name: '', manager_Id: 3, member_Ids: [4] }
  expect(mayDeleteTask({ task: { createdBy: '1' }, parent: { createdBy: 2 }, project }, roles, ...ids)).toBe(deletes)
  expect(managesProject(project, roles, ...ids)).toBe(manages)
})

// Expected are deleting, then changing. In the third row both the maker and one of the viewer's
// ids are undefined; two unknown ids must not count as the same, or a plain member could delete
// the project.
test.each([
  ['its maker', 1, [1], true, true],
  ['the manager of one whose maker nobody knows', undefined, [3], true, true],
  ['a member of one whose maker nobody knows', undefined, [4, undefined], false, true],
  ['a member', 1, [4], false, false],
])('%s deletes a project, and changes it', (_, createdBy, ids, ...expected) => {
  const project = { manager_Id: 3, createdBy }
  expect([mayDeleteProject, mayChangeProject].map(rule => rule(project, ['employee'], ...ids))).toEqual(expected)
})

/*
 * Checks the reckoning behind a scoring on plain data, without drawing a screen. A small
 * check-list of two sections and six criteria goes through beginScoring, results are fed in one
 * after another by takeResult, and progressOf or submissionOf shows the outcome. What evidence a
 * result needs is tried apart from that, on single criteria. Each result yields a new scoring, so
 * the tests can share the same list.
 */
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { noViolators } from '../shared/violators'
import { withPastDeadline } from './giveResult'
import { markAtOnce, markWithEvidence } from './results'
import {
  beginScoring,
  isOutdated,
  progressOf,
  type Scoring,
  submissionOf,
  takeResult,
  withNewCriteria,
} from './scoring'
import { scoringSession } from './session'

/** The points of a section are those of its criteria. */
const section = (code: string) => ({ type: 1, typePoint: 0, point: 4, code, name: code })
const criterion = (code: string, settings: string[] = [], more: Partial<CheckListItem> = {}): CheckListItem => ({
  type: 2,
  typePoint: 0,
  code,
  point: 2,
  actualPoint: 0,
  isCheck: null,
  settings,
  ...more,
})
const steps = [
  { stt: 1, point: 1, isCheckAchieved: false },
  { stt: 2, point: 3, isCheckAchieved: true },
]
const scale = criterion('scale', [], { typePoint: 2, settingPoints: steps })
/** "free" comes before any section, and so forms one of its own. */
const items = [
  criterion('free'),
  section('A'),
  criterion('a'),
  scale,
  criterion('critical', ['is_critical']),
  section('B'),
  criterion('b'),
  criterion('all', ['is_All_critical', 'is_not_created_issue']),
]
/**
 * `totalPoint` is 15 although the criteria add up to 13 (2 + 2 + 3 + 2 + 2 + 2), so the stated
 * total and the reckoned one can be told apart.
 */
const list: CheckList = {
  id: 7,
  name: 'Phiếu',
  templateId: 1,
  typeApplyTo: 1,
  departmentId: 211,
  totalPoint: 15,
  items,
}

const mark = (scoring: Scoring, marks: Record<string, number>) =>
  Object.entries(marks).reduce((now, [code, status]) => {
    // Taken from the scoring as it stands by now, not from the list, so a later mark builds on the
    // earlier ones.
    const item = now.items.find(one => one.code === code)!
    return takeResult(now, { status, item })
  }, scoring)

/**
 * For the scale, 2 is the `stt` of its achieved step and no failure.
 */
const everything = { free: 1, a: 1, scale: 2, critical: 1, b: 1, all: 1 }
// A critical failure takes all of section A: 13 less 2 for "a", 3 for the scale and 2 for itself
// leaves 6. Step 1 of the scale costs 3 - 1 = 2, hence 11.
test.each([
  ['nothing yet', {}, 0],
  ['all passed', everything, 13],
  ['a step that is not achieved still counts', { ...everything, scale: 1 }, 11],
  ['a failure costs its own points', { ...everything, a: 2 }, 11],
  ['a critical one costs its section', { ...everything, critical: 2 }, 6],
  ['critical for all', { ...everything, all: 2 }, 0],
])('%s', (_, marks, points) => {
  expect(progressOf(mark(beginScoring(list), marks)).point).toBe(points)
})

test.each([['critical'], ['all']])('passing %s again brings the points back, whatever was scored meanwhile', code => {
  // The order of keys is the order of scoring: "b" fails while the points are still lost, and then
  // the critical one passes. That gives 13 less 2 for the lower step and 2 for "b", which is 9.
  const lost = mark(beginScoring(list), { ...everything, scale: 1, [code]: 2 })
  expect(progressOf(mark(lost, { b: 2, [code]: 1 })).point).toBe(9)
})

test('only what changes is drawn again', () => {
  const before = mark(beginScoring(list), everything)
  const after = mark(before, { b: 2 })
  // Compared by identity: takeResult has to hand on the same object for a criterion whose result
  // and points stay.
  expect(after.items.filter((item, index) => item !== before.items[index]).map(({ code }) => code)).toEqual(['b'])
})

test('the scoring can be sent once every criterion has a result', () => {
  const { b, ...others } = everything
  const almost = mark(beginScoring(list), others)
  expect(progressOf(almost)).toMatchObject({ targetDone: '5/6', disabled: true, editTarget: false })
  expect(progressOf(mark(almost, { b })).disabled).toBe(false)
  // Not every service says how much a check-list can bring.
  expect(progressOf(beginScoring({ ...list, totalPoint: undefined })).totalPoint).toBe(13)
})

const withOther = (code: string, change: Partial<CheckListItem>) =>
  items.map(item => (item.code === code ? { ...item, ...change } : item))
const asText = (point: unknown) => String(point) as unknown as number

test('a draft counts what its criteria bring by now', () => {
  // The new worth wins over the one in the draft: "a" rises from 2 to 4, so 13 becomes 15.
  const draft = withNewCriteria(mark(beginScoring(list), everything), { ...list, items: withOther('a', { point: 4 }) })
  expect(progressOf(draft).point).toBe(15)
})

// Neither order, nor text instead of numbers, nor null for absent steps makes a difference. A list
// without `items` has nothing to compare and counts as unchanged.
test.each<[string, CheckListItem[] | undefined, boolean]>([
  ['has other points', withOther('a', { point: 4 }), true],
  ['has a scale with other points', withOther('scale', { settingPoints: steps.slice(1) }), true],
  [
    'is only written otherwise',
    items
      .map((item: CheckListItem) => ({
        ...item,
        point: asText(item.point),
        settingPoints: item.settingPoints?.map(step => ({ ...step, point: asText(step.point) })).reverse() ?? null,
      }))
      .reverse(),
    false,
  ],
  ['comes without its criteria', undefined, false],
])('whether a check-list has changed that %s', (_, now, expected) => {
  expect(isOutdated(mark(beginScoring(list), everything), { ...list, items: now })).toBe(expected)
})

test.each([
  ['that passes again', 1, ''],
  ['that fails as before', 2, 'Kệ bẩn'],
])('a criterion %s has the proof that belongs to it', (_, value, description) => {
  // It has failed already, so value 2 returns the criterion as it is, and value 1 a copy with its
  // evidence emptied. Without the setting a failure would give no mark here.
  const failed = criterion('a', ['is_not_created_issue'], { isCheck: false, description: 'Kệ bẩn' })
  const rules = { isPicture: false, isRequiredPicture: false, isCheckNote: false }
  expect(markAtOnce(failed, value, rules)?.item.description).toBe(description)
})

// The setting excuses a failure, and any step of a scale, from evidence. A plain pass isn't
// excused, so with `isPicture` it gives no mark.
test.each([
  ['passes without its photo', {}, 1, false],
  ['fails without a reason', {}, 2, true],
  ['gets a step of its scale', scale, 2, true],
])('where a failure raises no issue, a criterion %s: %#', (_, more, value, isTaken) => {
  const item = { ...criterion('a'), ...more, settings: ['is_not_created_issue'] }
  const rules = { isPicture: true, isRequiredPicture: true, isCheckNote: false }
  expect(!!markAtOnce(item, value, rules)).toBe(isTaken)
})

test('a deadline that was chosen anew stays so when only a photo is added', () => {
  const failed = criterion('a', [], { isCheck: false })
  const rules = { isPicture: false, isRequiredPicture: false, isCheckNote: false }
  const attachments = [{ name: 'ke.jpg', url: 'https://static.example/ke.jpg' }]
  const draft = { ...noViolators, attachments, errorClassifications: [], timeLine: '4 tiếng', typeTime: 3 }
  const sheet = { ...draft, node: 'Kệ bẩn', valueCheck: 2 }
  const changed = markWithEvidence(failed, 2, { ...sheet, isChangeTime: true }, rules)!.item
  // The second sheet says false, yet the flag from the first must hold: without it submissionOf
  // sends no duration for an earlier failure, and the chosen deadline would be lost.
  expect(markWithEvidence(changed, 2, { ...sheet, isChangeTime: false }, rules)!.item.isChangeTime).toBe(true)
})

const fixed = { scheduleIsAutoTimeHandleViolate: true, scheduleDurationDateExpired: '2031-03-05' }
test.each<[string, Partial<CheckList>, Partial<CheckListItem>, boolean]>([
  ['has passed since', {}, {}, true],
  ['is still to come', {}, { timeLine: '2031-03-05T10:01:00+07:00' }, false],
  ['stays from the scoring before', { completedDate: '2031-03-01' }, {}, false],
  ['the schedule has set', fixed, {}, false],
  ['nobody has to keep', {}, { settings: ['is_not_need_approve_issue'] }, false],
])('only a deadline that can be chosen again holds a scoring up: one that %s', (_, of, more, expected) => {
  // Ten o'clock at +07:00: the default deadline of 09:59 passed a minute ago, and the one of 10:01
  // is a minute ahead.
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  const failed = criterion('a', [], { isCheck: false, typeTime: 8, timeLine: '2031-03-05T09:59:00+07:00', ...more })
  const scoring = beginScoring({ ...list, ...of, items: [failed] })
  expect(!!withPastDeadline(scoringSession(scoring, { onChange() {}, onSubmit() {} }))).toBe(expected)
})

const automatic = { ...list, templateSettings: ['is_auto_check'] }
test.each([
  ['a new scoring', automatic, true, 13],
  ['one that goes on', automatic, false, 0],
  ['one that was sent already', { ...automatic, completedDate: '2031-04-01T08:00:00Z' }, true, 0],
  ['another template', list, true, 0],
])('passed from the beginning: %s', (_, checkList, isFirst, points) => {
  // Passing everything includes the best achieved step of the scale, so nothing is left to score,
  // and `disabled` is false just where points are expected.
  expect(progressOf(beginScoring(checkList, { isFirst }))).toMatchObject({ point: points, disabled: !points })
})

test('failures raise issues, and later scorings settle them', () => {
  // Three criteria fail, but "all" raises no issue by its settings. Step 1 of the scale is a
  // failure since it isn't achieved.
  const first = submissionOf(mark(beginScoring(list), { ...everything, a: 2, scale: 1, all: 2 }))
  expect(first.issues).toMatchObject([
    { code: 'a', checklistId: 7, status: 1, duration: expect.any(String) },
    { code: 'scale' },
  ])
  expect(first.settled).toEqual([])

  // The service has kept that the scorer chose a deadline.
  const kept = first.items.map(item => ({ ...item, isChangeTime: true }))
  // Beginning again drops `isChangeTime`. If it stayed, "a" would get a new duration instead of
  // null.
  const scored = { ...list, items: kept, completedDate: '2031-04-01T08:00:00Z' }
  const again = submissionOf(mark(beginScoring(scored), { ...everything, a: 2, b: 2 }))
  // The issue of "a" is due as before; "b" has failed for the first time.
  expect(again.issues).toMatchObject([
    { code: 'a', duration: null },
    { code: 'b', duration: expect.any(String) },
  ])
  // "all" is listed although it raised no issue: an earlier failure that passes now is enough.
  expect(again.settled.map(({ code }) => code)).toEqual(['scale', 'all'])
})

/*
 * Checks the rules for lessons, classes, roles and lists with tables of small cases. Contents and
 * progress are written as short strings, which `subjectOf` and `turnOf` make into records and
 * `drawn` makes back into text, so a whole list with its locks compares as one string. The time
 * cases pass in a fixed clock reading and so don't depend on the day they run.
 */
import { type ApiResult, noRecord } from '@/core/load/result'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import { checkClassExamStatus, checkClassStatus, listMappedByRole, missedAttendanceCount } from './classRules'
import { equal2Array, lessonsOf, mapFullLessonList, mapListLesson, mappingData } from './lessonRules'
import { calculateAverageRate, checkFirstOrLastItem, getRoleString, isOwnRefusal, uniqueItemList } from './rules'
import { classStatus } from './statuses'

/** "#" is a heading, "x" an exam, "e" a lesson with an exercise, any other letter a plain lesson. */
const subjectOf = (content: string, learningType = 1) => ({
  id: 's',
  learningType,
  subjectContent: {
    items: [...content].map(id => ({
      itemId: id,
      type: id === '#' ? 0 : id === 'x' ? 2 : 1,
      lesson: { id, exam: { id: 'exercise', items: id === 'e' ? [{ id: 'q' }] : [] } },
    })),
  },
})
/** "e" has failed the exercise and "E" passed it; "x" has begun the exam and "X" handed it in. */
const turnOf = (done: string) => ({
  learningTurnLessons: [...done].map(id => ({
    contentItemId: id.toLowerCase(),
    learningTurnExam: { id, contentItemExamId: 'exercise', status: id === 'E' ? 1 : 2 },
  })),
  learningTurnExams: /x/i.test(done) ? [{ id: '1', contentItemExamId: 'x', isSubmit: done.includes('X') }] : [],
})
/** Complete items are in capitals, locked ones are a dot. */
const drawn = (items: SubjectContentItem[]): string =>
  items
    .map(({ listItem, isLock, isComplete, itemId }) =>
      listItem ? `[${drawn(listItem)}]` : isLock ? '.' : isComplete ? itemId.toUpperCase() : itemId,
    )
    .join('')

// In 'abc' after 'c', a is the first incomplete item and so open, b is locked and c complete:
// 'a.C'. A failed exercise or an exam not handed in leaves its item incomplete, yet open as the
// next one.
test.each([
  ['abc', 'a', 1, 'Ab.'],
  ['abc', 'c', 1, 'a.C'],
  ['abc', '', 2, 'abc'],
  ['eb', 'e', 1, 'e.'],
  ['eb', 'E', 1, 'Eb'],
  ['xb', 'x', 1, 'x.'],
  ['xb', 'X', 1, 'Xb'],
])('the player has %s after "%s", type %i, as %s', (content, done, type, expected) => {
  const subject = subjectOf(content, type)
  expect(drawn(mapFullLessonList(lessonsOf(subject), turnOf(done), null, subject))).toBe(expected)
})

// After 'a' in 'a#bc#d', b is opened as the first unfinished item while c and d stay locked.
// Without approval none is opened or chosen. `isOutside` opens both items but still goes on with
// a. In a class, b under its heading depends on the role: a student gets it, a visitor or a
// missing role doesn't.
test.each([
  ['a#bc#d', 'a', { approved: true }, 'A[b.][.]', 'b'],
  ['#ab', '', { approved: false }, '[..]', undefined],
  ['#ab', '', { isOutside: true, approved: true }, '[ab]', 'a'],
  ['#a##b#', '', { approved: true }, '[a][][.]', 'a'],
  ['#abc', 'c', { approved: true }, '[a.C]', 'a'],
  ['#ab', 'ab', { approved: true }, '[AB]', 'b'],
  ['ab', 'ab', { approved: true }, 'AB', undefined],
  ['a#b', '', { type: 2 }, 'a[.]', undefined],
  ['a#b', '', { type: 2, userRole: 'visitor' }, 'a[.]', undefined],
  ['a#b', '', { type: 2, userRole: 'student' }, 'a[b]', undefined],
])('the content %s after "%s" with %j is %s, going on with %s', (content, done, given, expected, current) => {
  const { type, isOutside, ...options } = given as { type?: number; isOutside?: boolean }
  // `isOutside` belongs to the turn, not to the options; an undefined type falls back to the
  // default of `subjectOf`.
  const [subject, turn] = [subjectOf(content, type), { ...turnOf(done), isOutside }]
  expect(drawn(mapListLesson(subject, turn, options))).toBe(expected)
  // `?.` turns the null for no item into the undefined of the table.
  expect(mapListLesson(subject, turn, { ...options, getCurrentLesson: true })?.itemId).toBe(current)
})

// 'xy' with 'Xy' has enough results, but y isn't passed. 'x' with 'XZ' shows that a further result
// does no harm.
test.each([
  ['xy', 'Xy', false],
  ['x', 'XZ', true],
  ['', 'Z', true],
  ['xy', 'X', false],
])('required "%s" with results "%s" (passed in capitals): %s', (required, results, expected) => {
  // Capitals sort before 'a', so 'X' is a pass and 'y' is not.
  const passed = [...results].map(id => ({ subjectId: id.toLowerCase(), isPassed: id < 'a' }))
  const wanted = [...required].map(id => ({ id }))
  expect(equal2Array(wanted, passed)).toBe(expected)
})

/**
 * Carries no zone, while `clock` reads the same text as UTC. On a machine in another zone the
 * cases hold only if the rules read such times as UTC too.
 */
const at = (time: string) => `2031-04-01T${time}`
const clock = (time: string) => Date.parse(`${at(time)}Z`)

// The start belongs to the class and the end doesn't: at 09:00:00 it runs, at 10:00:00 it is over.
// A `scheduleEndDate` of 11:00 outweighs `toDate`, and a status of 1 outweighs the times.
test.each([
  ['08:59:59', {}, 'Chưa bắt đầu'],
  ['09:00:00', {}, 'Đang diễn ra'],
  ['10:00:00', {}, 'Đã kết thúc'],
  ['10:00:00', { scheduleEndDate: at('11:00') }, 'Đang diễn ra'],
  ['09:30:00', { toDate: undefined }, 'Đã kết thúc'],
  ['09:30:00', { status: 1 }, 'Đã huỷ'],
])('a class from 9 to 10 at %s with %j: %s', (time, more, label) => {
  expect(checkClassStatus({ fromDate: at('09:00'), toDate: at('10:00'), ...more }, clock(time)).label).toBe(label)
})

// Whoever begins at 10:00:00 has 30 minutes, so papers are awaited up to and including 10:30:00.
// Without an end there is no status, unless the exam is missing too.
test.each([
  ['09:30:00', { startDateTime: undefined }, 'Chưa mở'],
  ['08:59:59', {}, 'Sắp diễn ra'],
  ['10:00:00', {}, 'Đang diễn ra'],
  ['10:30:00', {}, 'Chờ nộp bài'],
  ['10:30:01', {}, 'Đã kết thúc'],
  ['09:30:00', { endDateTime: undefined }, undefined],
  ['09:30:00', { endDateTime: undefined, exam: undefined }, 'Đã kết thúc'],
])('an exam of 30 minutes, open from 9 to 10, at %s with %j: %s', (time, more, label) => {
  const exam = { startDateTime: at('09:00'), endDateTime: at('10:00'), exam: { id: 'x', testTime: 30 }, ...more }
  expect(checkClassExamStatus(exam, clock(time))?.label).toBe(label)
})

const sessions = ['a', 'b', 'a'].map((subjectId, index) => ({ scheduleId: `${index}`, subjectId }))

test.each([
  ['student,lecturer', 'lecturer', 2],
  ['class_teacher', 'class_teacher', 3],
  ['student,admin', 'admin', 3],
  [undefined, 'visitor', 3],
])('the role text %s is %s and sees %i sessions', (role, highest, count) => {
  // The id is a number here and a text in the call below, so the match must hold across both. This
  // lecturer teaches subject a and sees its sessions 0 and 2.
  const fullSubjectByLecturers = [{ id: '1', subjectId: 'a', lecturer: { zeniId: 7, fullName: 'Hà' } }]
  const classroom = { id: 'c', role, classroomSchedules: sessions, fullSubjectByLecturers }
  expect(getRoleString(role)).toBe(highest)
  expect(listMappedByRole(classroom, '7', 'schedule')).toHaveLength(count)
})

test('nobody has missed a class that has not begun', () => {
  const student = { attendances: [{ scheduleId: '1' }, { scheduleId: 'elsewhere' }] }
  // Once the class is in progress, sessions 0 and 2 lack an attendance; the one from elsewhere
  // makes up for neither.
  expect(classStatus.slice(0, 2).map(status => missedAttendanceCount(student, sessions, status))).toEqual([0, 2])
})

test('lists: twins, ends, numbers, the average', () => {
  const ids = (list: typeof sessions) => list.map(({ scheduleId }) => scheduleId).join('')
  expect(ids(uniqueItemList(sessions, { field: 'subjectId' }))).toBe('01')
  // 'mixed' puts the last item of subject a, 2, in the place of its first, hence '21' and not
  // '12'.
  expect(ids(uniqueItemList(sessions, { field: 'subjectId', preserve_order: 'mixed' }))).toBe('21')
  expect(checkFirstOrLastItem([{ id: 1 }], { id: 1 })).toEqual({ isFirst: true, isLast: true })
  expect(checkFirstOrLastItem([], { id: 1 })).toEqual({ isFirst: false, isLast: false })
  expect(mappingData([0, 1, 0, 1].map(itemType => ({ id: '', itemType }))).map(one => one.order)).toEqual([0, 1, 0, 2])
  // One rating of 5 and two of 4 make 13 / 3 = 4.33.
  expect([null, { totalRating: 3, fiveStar: 1, fourStar: 2 }].map(calculateAverageRate)).toEqual(['0.0', '4.3'])
})

// An error without a status counts as below 500 and so as a refusal; a 503 doesn't. `noRecord` is
// ruled out by its message.
test.each<[ApiResult<{ data?: boolean }>, boolean]>([
  [{ error: true, message: 'Lượt học đã hết hạn' }, true],
  [{ error: true, status: 503 }, false],
  [noRecord, false],
  [false, false],
  [{ data: true }, false],
])('%j is a refusal of the service itself: %s', (result, expected) => expect(isOwnRefusal(result)).toBe(expected))

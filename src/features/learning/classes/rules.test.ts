/*
 * Tests the rules on attendance, on the times an exam may open and close, on which exam entries
 * belong to a class, and on the message about learners who are already in it. Times are built on
 * one fixed day in UTC, and rules that depend on the present get it as an argument, so the clock
 * of the machine plays no part. The tables put cases right on and right beside a limit, which
 * shows on which side the limit itself falls.
 */
import type { Classroom, ClassroomExam } from '@/services/ic/learning/classroom'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { checkOpenAttendance, currentSession, isTooLate } from './detail/rules'
import { type Field, handleCheckError, refusalOf } from './exams/examWindow'
import { entriesIn, examOf, isEntryIn } from './exams/ownExam'
import { alreadyInText } from './students/rules'

const at = (time: string) => `2031-03-03T${time}Z`
const now = (time: string) => Date.parse(at(time))
const session = { scheduleId: 's1', fromDate: at('10:00'), toDate: at('12:00') }
/**
 * Fields in more replace the defaults whole: { setting: {} } leaves a class without
 * autoLockAttendance, not with 10.
 */
const classWith = (more?: Partial<Classroom>): Classroom => ({ id: 'c', setting: { autoLockAttendance: 10 }, ...more })

// For a session from 10:00, attendance opens 15 minutes before, at 09:45:00, and an
// autoLockAttendance of 10 keeps it open through 10:10:00, both ends included. Without that number
// it ends at 10:00:00 sharp, and without a setting it isn't open even then. A record with status
// true gives true as late as 23:00, and one with false gives false at 10:00.
test.each([
  ['09:44:59', {}, false],
  ['09:45:00', {}, true],
  ['10:10:00', {}, true],
  ['10:10:01', {}, false],
  ['10:00:00', { setting: {} }, true],
  ['10:00:01', { setting: {} }, false],
  ['10:00:00', { setting: undefined }, false],
  ['23:00:00', { attendances: [{ scheduleId: 's1', status: true }] }, true],
  ['10:00:00', { attendances: [{ scheduleId: 's1', status: false }] }, false],
])('attendance at %s with %j', (time, more, expected) => {
  expect(checkOpenAttendance(session, classWith(more), now(time))).toBe(expected)
})

test('a session that is attended or over gives way to the next', () => {
  const next = { scheduleId: 's2', fromDate: at('12:10') }
  // 180 minutes from 10:00 would reach 13:00, but the session ends at 12:00 and that comes first:
  // at 12:00 it is still the current one, at 12:01 it is too late and the next takes over.
  const long = classWith({ setting: { autoLockAttendance: 180 }, classroomSchedules: [session, next] })
  expect(currentSession(long, now('12:00'))).toBe(session)
  expect(currentSession({ ...long, attendances: [{ scheduleId: 's1', status: true }] }, now('12:00'))).toBe(next)
  expect(isTooLate(session, long, now('12:01'))).toBe(true)
  expect(currentSession(long, now('12:01'))).toBe(next)
  // Status 1 leaves the class without a current session, at the same moment that gave one above.
  expect(currentSession({ ...long, status: 1 }, now('12:00'))).toBeUndefined()
})

/**
 * Turns the short cells of the tables into a window. 'now' sets isOpenNow and leaves fromDate
 * null, as opening at once has no time of its own.
 */
const timesOf = (from: string, to: string) => ({
  fromDate: from && from !== 'now' ? at(from) : null,
  toDate: to ? at(to) : null,
  isOpenNow: from === 'now',
})
const endsTooEarly = 'Thời gian đóng thi không được trước thời gian bắt đầu'

// Limits go by the minute: at 09:00:30 an opening at 09:00 still passes and 08:59 doesn't, and
// 10:00 passes in a class from 10:00:40. Opening may share its minute with the start of the class,
// closing may not. A window from 10:00 to 10:00 is refused, and with 'now' the first end that
// passes is 09:01.
test.each<[Field, from: string, to: string, classStart: string, string | undefined]>([
  ['fromDate', '', '11:00', '08:00', 'Vui lòng nhập khoảng thời gian mở đề'],
  ['fromDate', '09:00', '', '08:00', undefined],
  ['fromDate', '08:59', '', '08:00', 'Thời gian bắt đầu mở thi không được trước thời gian hiện tại'],
  ['fromDate', '10:00', '', '10:00:40', undefined],
  ['fromDate', '09:59', '', '10:00', 'Thời gian mở đề thi phải sau thời gian bắt đầu lớp học'],
  ['fromDate', '10:00', '10:00', '08:00', endsTooEarly],
  ['toDate', '', '08:59', '08:00', 'Thời gian đóng thi không được trước thời gian hiện tại'],
  ['toDate', '', '10:00', '10:00', 'Thời gian đóng đề thi phải sau thời gian bắt đầu lớp học'],
  ['toDate', '10:00', '10:00', '08:00', endsTooEarly],
  ['toDate', 'now', '09:00', '08:00', endsTooEarly],
  ['toDate', 'now', '09:01', '08:00', undefined],
])('at 09:00:30, %s of "%s" to "%s" in a class from %s', (field, from, to, classStart, expected) => {
  expect(handleCheckError(field, timesOf(from, to), at(classStart), now('09:00:30'))).toBe(expected)
})

// Opening now is held against the start of the class by the minute as well: a class from 09:00:50
// passes at 09:00:30, one from 09:01 doesn't.
test.each([
  ['now', '', '08:00', 'Có lỗi xảy ra. Vui lòng thử lại sau.'],
  ['now', '11:00', '09:01', 'Thời gian mở đề thi phải sau thời gian bắt đầu lớp học'],
  ['now', '11:00', '09:00:50', undefined],
])('at 09:00:30, sending "%s" to "%s" in a class from %s', (from, to, classStart, expected) => {
  expect(refusalOf(timesOf(from, to), at(classStart), now('09:00:30'))).toBe(expected)
})

// Names follow the order of the ids, not of the people, and after three of them the rest shrinks
// to dots.
test.each([
  [[2, 0, 1], 'C, A, B'],
  [[0, 1, 2, 3], 'A, B, C,...'],
])('%j were in the class already', (ids, names) => {
  // The position serves as the zeniId, so A has 0, an id that must be found like the others.
  const people = [...'ABCD'].map((fullName, zeniId) => ({ zeniId, fullName }))
  expect(alreadyInText(ids, people)).toBe(`Học viên ${names} đã thuộc danh sách học viên. Vui lòng kiểm tra lại.`)
})

const opened = { id: 'c-e', subjectId: 's', exam: { id: 'e', name: 'Giữa khoá' }, startDateTime: at('10:00') }
const entry = { id: 'a', contentItemExamId: 'e', subjectId: 's', examStartTime: at('10:00') }
// An entry needs the same exam, a start no earlier than the class's 08:00, and no suspension.
// Where the class's exam is null, the subject decides instead.
test.each<[Partial<LearningTurnExam>, Partial<ClassroomExam>, boolean]>([
  [{}, {}, true],
  [{ contentItemExamId: 'other' }, {}, false],
  [{ examStartTime: at('07:59') }, {}, false],
  [{ isSuspension: true }, {}, false],
  [{ classroomExamName: 'Giữa khoá' }, { exam: { id: '', name: 'Giữa khoá' } }, true],
  [{ classroomExamName: 'Cuối khoá' }, { exam: { id: '', name: 'Giữa khoá' } }, false],
  [{}, { exam: null }, true],
  [{ subjectId: 'other' }, { exam: null }, false],
])("a learner's entry %j in a class with the exam %j", (ofEntry, ofExam, expected) => {
  const subjects = [{ id: 'l', subjectId: 's', subject: { id: 's', name: 'Bán hàng' } }]
  const classroom = classWith({
    scheduleStartDate: at('08:00'),
    classroomExamManagements: [{ ...opened, ...ofExam }],
    fullSubjectByLecturers: subjects,
  })
  const own = { ...entry, ...ofEntry }
  expect(isEntryIn(classroom)(own)).toBe(expected)
  // Only an entry that belongs to the class is looked up; its subject must be found even where the
  // exam is null.
  if (expected) expect(examOf(classroom, own).subject?.name).toBe('Bán hàng')
})

test("the same exam in a later class isn't this one's", () => {
  const own = { ...entry, learningTurnId: 't3' }
  const later = { ...entry, id: 'b', learningTurnId: 't4', examStartTime: at('11:00') }
  const classroom = classWith({ scheduleStartDate: at('08:00'), classroomExamManagements: [opened] })
  // Both entries are of the same exam and start after 08:00, yet only the one at 10:00 is kept.
  // The later one stands first in the list, so taking the first match would fail.
  expect(entriesIn(classroom, [later, own])).toEqual([own])
  // With the class starting at 10:30, the entry at 10:00 is too early and the later one is kept.
  expect(entriesIn({ ...classroom, scheduleStartDate: at('10:30') }, [later, own])).toEqual([later])
})

/*
 * Answers the classroom operations: lists of classes, registration, enrolment, cancelling,
 * schedules and attendance. The handlers change the objects in `classes` in place and keep the
 * learning turns in step, as a student's turns are added and removed along with the seat.
 * Registering and being added by a lecturer both end in `enrol`. What a lecturer does goes through
 * `mustRun` first, and refusals are thrown before anything is changed.
 */
import { classroomOperations as operations } from '../../../src/services/ic/learning/classroom.ts'
import { onFresh } from '../../collection.ts'
import { isHere, type Person, personBy } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { notify } from '../notification.ts'
import { type Class, classes, rooms, type Session, type Student } from './classSeeds.ts'
import { LEARNING } from './clock.ts'
import { turnsForClass } from './progress.ts'
import { turns } from './turnSeeds.ts'
import { classEntry, classView, found, isAlive, isRunBy, mustRun, studentOf, takesStudents, turnsIn } from './views.ts'

/** Whether devices count as being on another network than the classroom's. */
export const network = { isOutside: false }
// `network` is a plain object outside the collections, so it needs a reset of its own. Without it,
// being outside would carry over into the fresh data.
onFresh(() => {
  network.isOutside = false
})

/**
 * `to` holds zeniIds, and the link opens the class that the news is about.
 */
export const tell = (from: Person, to: number[], news: string, { id }: Class) =>
  notify(from, to, news, `ic/lnd/class/${id}`, LEARNING)

/**
 * `isWanted` sees the class itself, before it becomes an entry, and any truthy answer will do,
 * such as the student that `studentOf` finds. Someone who is not here gets an empty list.
 */
export const entriesOf = (me: Person, isWanted: (classroom: Class) => unknown) =>
  (isHere({}, me) ? classes.all() : []).filter(isWanted).map(classroom => classEntry(classroom, me))

/** All or none. Gives those who were in the class already. */
export function enrol(classroom: Class, zeniIds: unknown[], by: Person) {
  // Doubles go after the lookup, by zeniId, so a person named twice takes one seat. An unknown id
  // stops everything here.
  const wanted = [...new Set(zeniIds.map(id => found(personBy(id)).zeniId))]
  const fresh = wanted.filter(id => !studentOf(classroom, id))
  if (!isAlive(classroom)) throw new Refusal('Lớp học đã kết thúc hoặc đã bị huỷ.')
  // A start time is enough, even one still to come. The seeded `sales` class therefore takes
  // nobody new, although it has free seats.
  if (classroom.exams.some(one => one.startDateTime)) throw new Refusal('Lớp học đã mở kỳ thi.')
  // Only newcomers need a seat. With 3 of 6 taken, four ids of which one is in the class already
  // still fit: 3 + 3 = 6.
  if (classroom.students.length + fresh.length > classroom.setting.maxStudent)
    throw new Refusal('Lớp học không còn đủ chỗ.')
  for (const zeniId of fresh) {
    classroom.students.push({ zeniId, createdAt: now(), attendances: [] })
    for (const turn of turnsForClass(zeniId, classroom)) turns.add(turn)
  }
  // Whoever registers on their own gets no news of it. `registerClass` tells the lecturer instead.
  const others = fresh.filter(id => id !== by.zeniId)
  if (others.length) tell(by, others, `Bạn được thêm vào lớp ${classroom.name}`, classroom)
  return wanted.filter(id => !fresh.includes(id))
}

const mayRegister = (classroom: Class, me: Person) =>
  takesStudents(classroom) && !studentOf(classroom, me.zeniId) && !isRunBy(classroom, me)

answer(operations.getClassDetail)(({ id }, me) => ({ data: classView(found(classes.find(id)), me) }))
answer(operations.getClassRegisterPermission)(({ id }, me) => ({
  data: { result: mayRegister(found(classes.find(id)), me) },
}))
answer(operations.getClassListInSubject)(({ id }, me) => ({
  data: entriesOf(me, one => mayRegister(one, me) && one.teachings.some(({ subjectId }) => subjectId === id)),
}))
// Unlike `getAllClassesByStudent` below, this leaves out the learner's own classes that have ended
// or been cancelled.
answer(operations.getDashboardClassesByStudent)((_, me) => ({
  data: entriesOf(me, one => mayRegister(one, me) || (isAlive(one) && studentOf(one, me.zeniId))),
}))
answer(operations.getAllClassesByStudent)((_, me) => ({
  data: entriesOf(me, one => mayRegister(one, me) || studentOf(one, me.zeniId)),
}))
answer(operations.getListClassroomSetting)(() => ({ data: { data: rooms } }))

answer(operations.registerClass)(({ id }, me) => {
  const classroom = found(classes.find(id))
  // `enrol` would quietly accept a lecturer of the class or a student who is already in it, so
  // this has to come first.
  if (!mayRegister(classroom, me)) throw new Refusal('Bạn không thể đăng ký lớp học này.')
  enrol(classroom, [me.zeniId], me)
  tell(me, [classroom.lecturerId], `đã đăng ký lớp ${classroom.name}`, classroom)
  return { data: true }
})

answer(operations.cancelClass)(({ id, reason }, me) => {
  const classroom = mustRun(classes.find(id), me)
  if (!reason) throw new Refusal('Vui lòng nhập lý do huỷ lớp.')
  if (!isAlive(classroom)) throw new Refusal('Lớp học đã kết thúc hoặc đã bị huỷ.')
  Object.assign(classroom, { status: 1, rejectionContent: reason })
  // Turns that already have a result stay, so what was finished before the cancelling is kept.
  for (const turn of turnsIn(classroom)) if (!turn.learningResult) turns.remove(turn.id)
  const students = classroom.students.map(({ zeniId }) => zeniId)
  tell(me, students, `Lớp ${classroom.name} đã bị huỷ`, classroom)
  return { data: true }
})

answer(operations.addStudentIntoClass)(({ id, $body }, me) => {
  const zeniIds = $body.map(({ studentId }) => studentId)
  // The ids given back are those who were in the class before. The others have just been added.
  return { data: enrol(mustRun(classes.find(id), me), zeniIds, me) }
})

answer(operations.removeStudent)(({ classroomId, studentId }, me) => {
  const classroom = mustRun(classes.find(classroomId), me)
  const student = studentOf(classroom, studentId)
  // If there is no such student, nobody is filtered out, no turn matches, and the result is false
  // instead of a refusal. Otherwise all their turns in this class go, even those with a result.
  classroom.students = classroom.students.filter(one => one !== student)
  for (const turn of turnsIn(classroom)) if (turn.createByStudentId === student?.zeniId) turns.remove(turn.id)
  return { data: { result: !!student } }
})

/**
 * A session stays until its end, so the one running now is included, and the earliest comes first.
 * Times are compared as text, which holds only while they share one ISO format.
 */
const coming = (sessionsOf: (classroom: Class) => Session[]) =>
  classes
    .all()
    .filter(isAlive)
    .flatMap(sessionsOf)
    .filter(({ toDate }) => toDate > now())
    .sort((a, b) => a.fromDate.localeCompare(b.fromDate))

answer(operations.getDashboardSchedulesByStudent)((_, me) => ({
  data: coming(classroom => {
    // An empty list still counts, so a student who has never attended sees the sessions too. Only
    // someone outside the class gets none.
    const attendances = studentOf(classroom, me.zeniId)?.attendances
    return attendances ? classroom.sessions.map(session => ({ ...session, attendances })) : []
  }),
}))

// Goes by the subject, not by the lecturer of the class: in `sales`, Ha gets the `complaint`
// sessions and Nghia the `advice` ones.
answer(operations.getDashboardSchedulesByLecturer)((_, me) => ({
  data: coming(({ sessions, teachings }) =>
    sessions.filter(({ subjectId }) =>
      teachings.some(one => one.subjectId === subjectId && one.lecturerId === me.zeniId),
    ),
  ),
}))

const sessionOf = ({ sessions }: Class, id: unknown) => found(sessions.find(({ scheduleId }) => scheduleId === id))
const outsideText = 'Bạn đang không dùng mạng của lớp học. Hãy kết nối Wi-Fi của lớp, hoặc nhập lý do để điểm danh.'

/**
 * Keeps at most one entry for a session. Marking again replaces the time and the reason, and a
 * false status just removes the entry.
 */
function setAttendance(student: Student, scheduleId: string, status: boolean, reason?: string) {
  const others = student.attendances.filter(one => one.scheduleId !== scheduleId)
  student.attendances = status ? [...others, { scheduleId, status, updatedAt: now(), reason }] : others
}

// The same test as in `attendanceByStudent`, but without a reason, which there lets the student
// through all the same.
answer(operations.checkIpSchedule)(({ classroomId, scheduleId }) => {
  if (sessionOf(found(classes.find(classroomId)), scheduleId).isRequiredIp && network.isOutside)
    throw new Refusal(outsideText)
  return { data: true }
})

answer(operations.attendanceByStudent)(({ classroomId, scheduleId, reason }, me) => {
  const classroom = found(classes.find(classroomId))
  const { fromDate, isRequiredIp } = sessionOf(classroom, scheduleId)
  const student = studentOf(classroom, me.zeniId)
  const minutesLate = (Date.now() - Date.parse(fromDate)) / 60_000
  if (!student || classroom.status) throw new Refusal('Bạn không phải học viên của lớp này.')
  // For a session at 09:00 with a lock of 90, attendance is open from 08:45 to 10:30. Before the
  // start `minutesLate` is negative.
  if (minutesLate < -15 || minutesLate > classroom.setting.autoLockAttendance)
    throw new Refusal('Ngoài thời gian điểm danh.')
  if (isRequiredIp && network.isOutside && !reason) throw new Refusal(outsideText)
  setAttendance(student, scheduleId, true, reason || undefined)
  return { data: true }
})

answer(operations.updateAttendance)(({ id, scheduleId, $body }, me) => {
  const classroom = mustRun(classes.find(id), me)
  // Called only to refuse a session that is not in this class.
  sessionOf(classroom, scheduleId)
  // Finds every student before the first change, so one unknown id leaves the whole list as it
  // was.
  const changes = $body.map(({ studentId, status }) => [found(studentOf(classroom, studentId)), status] as const)
  for (const [student, status] of changes) setAttendance(student, scheduleId, status)
  return { data: true }
})

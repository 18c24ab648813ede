/*
 * Shapes stored classes, turns and attempts into what the services answer, and decides who counts
 * as running, teaching or attending a class. The small checks at the top are shared by handlers
 * and views; the views build on each other, `classView` on `classEntry` and `turnView` on
 * `attemptView`. What a viewer may not see is left out while the answer is built, and the stored
 * rows stay as they are.
 */
import type {
  ClassEntry,
  Classroom,
  ClassroomExam,
  LecturerBySubject,
} from '../../../src/services/ic/learning/classroom.ts'
import {
  DELETED,
  EClassStudentLearningTurn,
  ERoleString,
  ELNDAndSubjectTabType as Tab,
} from '../../../src/services/ic/learning/codes.ts'
import type { LearningTurnExam } from '../../../src/services/ic/learning/exam.ts'
import type { LearningTurn } from '../../../src/services/ic/learning/turn.ts'
import type { Person } from '../../company.ts'
import { Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { isLearningAdmin, learnerOf } from './cast.ts'
import { type Class, type ClassExam, classes, type Teaching } from './classSeeds.ts'
import type { Attempt } from './marking.ts'
import { hasPassed, type Turn } from './progress.ts'
import { exams } from './questions.ts'
import { documents, subjects } from './subjectSeeds.ts'
import { turns } from './turnSeeds.ts'

/**
 * Turns a missing row into a refusal whose cause carries the `DELETED` code, so that callers can
 * go on with a row that surely exists.
 */
export function found<Row>(row: Row | undefined): Row {
  if (!row) throw new Refusal('Nội dung không còn tồn tại.', { cause: { error_code: DELETED } })
  return row
}

export const studentOf = (classroom: Class, zeniId: unknown) =>
  classroom.students.find(student => String(student.zeniId) === String(zeniId))
export const turnsIn = ({ id }: Class) => turns.all().filter(({ classroomId }) => classroomId === id)
export const teaches = ({ teachings }: Class, me: Person) => teachings.some(one => one.lecturerId === me.zeniId)
/**
 * Learning admins run any class, teachers those in which they have a subject.
 */
export const isRunBy = (classroom: Class, me: Person) => isLearningAdmin(me) || teaches(classroom, me)
/**
 * Needs at least one session, with the latest at the end. Times are compared as strings, which
 * works only while they share the format of `now()`.
 */
export const isAlive = ({ status, sessions }: Class) => !status && sessions.at(-1)!.toDate > now()
/**
 * Registration ends at its deadline, or earlier as soon as one exam has been given a start.
 */
export const takesStudents = (classroom: Class) =>
  isAlive(classroom) && classroom.setting.endRegisterTime > now() && !classroom.exams.some(one => one.startDateTime)

/**
 * A missing class is refused by `found` before rights are looked at, so what comes back is never
 * undefined.
 */
export function mustRun(classroom: Class | undefined, me: Person) {
  if (!isRunBy(found(classroom), me)) throw new Refusal('Bạn không có quyền quản lý lớp học này.')
  return classroom!
}

export function roleIn(classroom: Class, me: Person) {
  // Used only if the person teaches in the class: heading it without teaching a subject gives no
  // lecturer's role.
  const lecturing = classroom.lecturerId === me.zeniId ? ERoleString.class_lecturer : ERoleString.lecturer
  // One person can hold several roles, joined in this order: an admin who also attends gets admin,
  // then student. Without any, the role is visitor.
  const roles = [
    isLearningAdmin(me) && ERoleString.admin,
    teaches(classroom, me) && lecturing,
    studentOf(classroom, me.zeniId) && ERoleString.student,
  ]
  return roles.filter(Boolean).join(',') || ERoleString.visitor
}

export function subjectTitle(subjectId: string) {
  const { id, code, name } = subjects.find(subjectId)!
  return { id, code, name }
}

/**
 * The spread keeps the teaching's own fields; subject and lecturer are looked up, so both have to
 * exist.
 */
function teachingView(teaching: Teaching): LecturerBySubject {
  const lecturer = learnerOf(teaching.lecturerId)
  return { ...teaching, subject: subjectTitle(teaching.subjectId), lecturer, lecturerName: lecturer.fullName }
}

/** At least half of the subject's sessions that are over; null before the first. */
export function isAttendedEnough(turn: Turn) {
  const classroom = classes.find(turn.classroomId)
  const past = classroom?.sessions.filter(one => one.subjectId === turn.subjectId && one.toDate < now())
  // A turn without a class ends here too, with null rather than false, for there is nothing to
  // judge yet.
  if (!past?.length) return null
  // The turn's learner has to be among the students of its class.
  const { attendances } = studentOf(classroom!, turn.createByStudentId)!
  // Doubling avoids fractions: of 3 past sessions, 1 attended gives 2 >= 3, too few, and 2 give 4
  // >= 3, enough.
  return (
    past.filter(({ scheduleId }) => attendances.some(one => one.scheduleId === scheduleId)).length * 2 >= past.length
  )
}

/** Where results may not be seen, the key and the marks of single questions stay here. */
export const attemptView = (attempt: Attempt): LearningTurnExam =>
  attempt.setting?.isAllowViewResult
    ? attempt
    : { ...attempt, results: attempt.results.map(({ answers, point, ...given }) => given) }

/** A row of a list: no answers. */
export const attemptRow = ({ results, ...row }: Attempt): LearningTurnExam => row

/**
 * Learner and suspension are known to the turn, so each row gets them from there.
 */
export const attemptRowsOf = (turn: Turn): LearningTurnExam[] =>
  turn.learningTurnExams.map(attempt => ({
    ...attemptRow(attempt),
    createByStudent: learnerOf(turn.createByStudentId),
    isSuspension: turn.status === EClassStudentLearningTurn.suspended,
  }))

/**
 * Exams pass through `attemptView`, so a hidden key stays hidden here as well. A turn of a class
 * has to name one of its teachings in `lecturerBySubjectId`; one without a class simply has no
 * `classroom`.
 */
export function turnView(turn: Turn): LearningTurn {
  const classroom = classes.find(turn.classroomId)
  return {
    ...turn,
    learningTurnExams: turn.learningTurnExams.map(attemptView),
    createByStudent: learnerOf(turn.createByStudentId),
    isSubjectNewer: subjects.find(turn.subjectId)!.isReplaced,
    classroom: classroom && {
      id: classroom.id,
      name: classroom.name,
      isAttendedEnough: isAttendedEnough(turn),
      lecturerBySubject: teachingView(classroom.teachings.find(({ id }) => id === turn.lecturerBySubjectId)!),
    },
  }
}

/**
 * Any turn that is neither under way nor passed lands in the last tab, expired ones included.
 */
export function tabOf(turn?: Turn) {
  if (!turn) return Tab.New
  if (turn.status === EClassStudentLearningTurn.learning) return Tab.Studying
  return hasPassed(turn) ? Tab.Complete : Tab.NotAchieved
}

/**
 * Start and end come from the first and last session, so sessions have to be in order of time and
 * can't be empty.
 */
export function classEntry(classroom: Class, me: Person): ClassEntry {
  const { id, name, status, setting, lecturerId, sessions, students, teachings } = classroom
  return {
    id,
    classroomId: id,
    name,
    status,
    setting,
    lecturerId,
    lecturer: learnerOf(lecturerId),
    role: roleIn(classroom, me),
    scheduleStartDate: sessions[0]!.fromDate,
    scheduleEndDate: sessions.at(-1)!.toDate,
    totalStudent: students.length,
    totalStudentRegister: students.length,
    fullSubjectByLecturers: teachings.map(teachingView),
  }
}

function classExamView({ examId, ...classExam }: ClassExam, { teachings }: Class): ClassroomExam {
  // `items` is taken out so that the questions don't travel with the class.
  const { items, ...exam } = exams.get(examId)!
  // The person in charge is whoever teaches the exam's subject, so that subject needs a teaching
  // in the class.
  const { fullName } = learnerOf(teachings.find(({ subjectId }) => subjectId === classExam.subjectId)!.lecturerId)
  return { ...classExam, exam, subject: subjectTitle(classExam.subjectId), personInChargeInfo: { fullName } }
}

export function classView(classroom: Class, me: Person): Classroom {
  // `classroomId` is left out of the answer and serves below to build the students' ids.
  const { classroomId, ...entry } = classEntry(classroom, me)
  const own = studentOf(classroom, me.zeniId)
  // Decides what is shown: outsiders get an empty list of students, and sessions without link and
  // password, though the head count from the entry stays.
  const isInside = !!own || isRunBy(classroom, me)
  return {
    ...entry,
    description: `<p>Lớp <b>${classroom.name}</b> kết hợp bài giảng và thực hành theo nhóm.</p><ul><li>Có mặt trước giờ học 10 phút.</li><li>Dự ít nhất một nửa số tiết để được thi.</li></ul>`,
    rejectionContent: classroom.rejectionContent,
    attachments: documents(),
    classroomStudents: (isInside ? classroom.students : []).map(({ zeniId, createdAt, attendances }) => ({
      id: `${classroomId}-${zeniId}`,
      studentId: zeniId,
      student: learnerOf(zeniId),
      createdAt,
      attendances,
      totalAttendance: attendances.length,
    })),
    classroomSchedules: classroom.sessions.map(session => ({
      ...session,
      ...(!isInside && { linkOnline: undefined, password: undefined }),
      totalAttendance: classroom.students.filter(({ attendances }) =>
        attendances.some(({ scheduleId }) => scheduleId === session.scheduleId),
      ).length,
    })),
    classroomExamManagements: classroom.exams.map(classExam => classExamView(classExam, classroom)),
    attendances: own?.attendances,
  }
}

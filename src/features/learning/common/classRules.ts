import { isSameId } from '@/core/isSameId'
import { readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type {
  ClassAttendance,
  ClassEntry,
  Classroom,
  ClassroomExam,
  ClassroomSchedule,
} from '@/services/ic/learning/classroom'
import { EClassStatus, ERoleString } from '@/services/ic/learning/codes'
import { classExamStatus, classStatus, type Status } from './statuses'

type Dated = Pick<Classroom, 'status' | 'scheduleStartDate' | 'scheduleEndDate' | 'fromDate' | 'toDate'>

const timeOf = (text?: string | null) => (text ? readUtc(text).valueOf() : undefined)

/** Of a class or a session. One that has started and has no end reads as ended. */
export function checkClassStatus(record: Dated, now = Date.now()): Status {
  if (record.status) return classStatus[EClassStatus.canceled]
  const start = timeOf(record.scheduleStartDate || record.fromDate) ?? now
  const end = timeOf(record.scheduleEndDate || record.toDate) ?? now
  if (now < start) return classStatus[EClassStatus.yet_started]
  return classStatus[now >= end ? EClassStatus.ended : EClassStatus.in_progress]
}

/** An exam that has started, has a test time and has no end has no status. */
export function checkClassExamStatus(classExam: Omit<ClassroomExam, 'id'>, now = Date.now()): Status | undefined {
  const [notOpen, finishing, closed, waiting, running] = classExamStatus
  const start = timeOf(classExam.startDateTime)
  const end = timeOf(classExam.endDateTime)
  const testTime = (classExam.exam?.testTime ?? 0) * 60_000
  if (start === undefined) return notOpen
  if (now < start) return waiting
  if (end === undefined) return testTime ? undefined : closed
  if (now <= end) return running
  return now <= end + testTime ? finishing : closed
}

/** The sessions or exams of a class; for the lecturer of some of its subjects, only theirs. */
export function listMappedByRole(classroom: Classroom, zeniId: Id | undefined, kind: 'schedule'): ClassroomSchedule[]
export function listMappedByRole(classroom: Classroom, zeniId: Id | undefined, kind: 'exam'): ClassroomExam[]
export function listMappedByRole(classroom: Classroom, zeniId: Id | undefined, kind: string) {
  const { role, classroomSchedules, classroomExamManagements, fullSubjectByLecturers } = classroom
  const all: { subjectId?: string }[] = (kind === 'schedule' ? classroomSchedules : classroomExamManagements) ?? []
  if (!role?.includes(ERoleString.lecturer) || !classroomSchedules) return all
  return (fullSubjectByLecturers ?? [])
    .filter(({ lecturer }) => isSameId(lecturer?.zeniId, zeniId))
    .flatMap(({ subjectId }) => all.filter(entry => entry.subjectId === subjectId))
}

export function missedAttendanceCount(
  { attendances }: { attendances?: ClassAttendance[] | null },
  sessions: ClassroomSchedule[] | null | undefined,
  status?: Status,
) {
  if (!sessions || status?.value === EClassStatus.yet_started) return 0
  const attended = sessions.flatMap(({ scheduleId }) => attendances?.filter(one => one.scheduleId === scheduleId) ?? [])
  return sessions.length - attended.length
}

/** What lists say of a class, and may say wrongly by now. */
export function listedOf({ status, totalStudent, totalStudentRegister }: Partial<ClassEntry>) {
  const students = totalStudent ?? totalStudentRegister
  return students === undefined ? undefined : `${status || 0} ${students}`
}

/** The record of somebody who was at the session. */
export const attendanceOf = (attendances: ClassAttendance[] | null | undefined, scheduleId: string) =>
  attendances?.find(one => one.scheduleId === scheduleId && one.status)

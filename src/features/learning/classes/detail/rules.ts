import { readUtc } from '@/core/time/formatTime'
import type { Classroom, ClassroomSchedule } from '@/services/ic/learning/classroom'
import { EClassStatus } from '@/services/ic/learning/codes'
import { attendanceOf, checkClassStatus } from '../../common/classRules'

const minute = 60_000
const timeOf = (text?: string) => readUtc(text).valueOf()
const closesAt = ({ fromDate }: ClassroomSchedule, { setting }: Classroom) =>
  timeOf(fromDate) + (setting?.autoLockAttendance ?? 0) * minute

/** From 15 minutes before the start until the class's lock. The learner's own record of the session decides first. */
export function checkOpenAttendance(session: ClassroomSchedule, classroom: Classroom, now = Date.now()) {
  if (!session.fromDate || !classroom.setting) return false
  const record = classroom.attendances?.find(({ scheduleId }) => scheduleId === session.scheduleId)
  if (record) return !!record.status
  return now >= timeOf(session.fromDate) - 15 * minute && now <= closesAt(session, classroom)
}

export const isTooLate = (session: ClassroomSchedule, classroom: Classroom, now = Date.now()) =>
  now > closesAt(session, classroom) || (!!session.toDate && now > timeOf(session.toDate))

/** The first session that is open and not attended yet; one that is over gives way to one that isn't. */
export function currentSession(classroom: Classroom, now = Date.now()) {
  if (classroom.status) return undefined
  const open = classroom.classroomSchedules?.filter(
    session => !attendanceOf(classroom.attendances, session.scheduleId) && checkOpenAttendance(session, classroom, now),
  )
  return open?.find(session => !isTooLate(session, classroom, now)) ?? open?.[0]
}

/** Neither ended nor cancelled. */
export const isAlive = (classroom: Classroom, now = Date.now()) =>
  checkClassStatus(classroom, now).value <= EClassStatus.in_progress

export const isBeforeDeadline = (classroom: Classroom, now = Date.now()) =>
  isAlive(classroom, now) && !(classroom.setting?.endRegisterTime && now > timeOf(classroom.setting.endRegisterTime))

export const isFull = ({ setting, totalStudentRegister = 0 }: Classroom) =>
  !!setting?.maxStudent && totalStudentRegister >= setting.maxStudent

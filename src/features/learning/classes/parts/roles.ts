/*
 * Answers what someone may do in a class from the role that the class carries. The checks build on
 * each other: whoever is in charge is staff as well, so a role added to isInCharge widens both.
 */
import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import type { Classroom } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import { getRoleString } from '../../common/rules'

/**
 * One match among the wanted roles is enough.
 */
export const hasRole = ({ role }: Classroom, ...wanted: string[]) => wanted.includes(getRoleString(role))

/** May cancel the class, and add and remove its students. */
export const isInCharge = (classroom: Classroom) => hasRole(classroom, ERoleString.admin, ERoleString.class_lecturer)

/** May correct attendance and suspend results. */
export const isStaff = (classroom: Classroom) => isInCharge(classroom) || hasRole(classroom, ERoleString.lecturer)

/**
 * Someone with another role is a learner too when their zeniId is among the class's students.
 */
export const isLearner = (classroom: Classroom, zeniId: Id | undefined) =>
  hasRole(classroom, ERoleString.student) ||
  !!classroom.classroomStudents?.some(({ student }) => student && isSameId(student.zeniId, zeniId))

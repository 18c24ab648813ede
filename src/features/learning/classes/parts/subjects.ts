import { isSameId } from '@/core/isSameId'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { open } from '@/navigation/navigate'
import type { Id } from '@/services/hr/employee'
import type { Classroom } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import { listMappedByRole } from '../../common/classRules'
import { uniqueItemList } from '../../common/rules'
import { hasRole } from './roles'

/** The only subject of a class, or the list of its several. */
export function openSubjects({ fullSubjectByLecturers: course_list = [] }: Classroom, more?: { class_id: string }) {
  if (course_list?.length === 1) open('SubjectDetailScreen', { subject_id: course_list[0]!.subjectId, ...more })
  else open('ClassCourseListScreen', { course_list: course_list ?? [], ...more })
}

type Entry = { subjectId?: string; subjectName?: string }

/** Of a learner's turn or attempt, which doesn't always bring it. */
export const subjectNameOf = ({ fullSubjectByLecturers }: Classroom, { subjectId, subjectName }: Entry) =>
  subjectName || fullSubjectByLecturers?.find(one => one.subjectId === subjectId)?.subject?.name

export const everything: Choice = { id: 'all', name: 'Tất cả' }

export const subjectChoices = ({ fullSubjectByLecturers }: Classroom): Choice[] =>
  uniqueItemList(
    (fullSubjectByLecturers ?? []).map(({ subjectId, subject }) => ({ id: subjectId, name: subject?.name ?? '' })),
  )

/** A class as its managers see its exams: who teaches only some of its subjects has only theirs. */
export function managedBy(classroom: Classroom, zeniId: Id | undefined): Classroom {
  const taught = classroom.fullSubjectByLecturers?.filter(({ lecturer }) => isSameId(lecturer?.zeniId, zeniId))
  if (!hasRole(classroom, ERoleString.lecturer) || !taught?.length) return classroom
  const classroomExamManagements = listMappedByRole(classroom, zeniId, 'exam')
  return { ...classroom, classroomExamManagements, fullSubjectByLecturers: taught }
}

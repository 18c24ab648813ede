import { searchASCII } from '@/core/text/foldText'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import { ASSIGNED_EXAM, ELearningTurnResultFull, EListType } from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import type { LessonParams } from '../player/feature'

/** A whole percentage, halves upward: 199 of 200 is 100. */
export const checkPercent = (completed?: number, total?: number) =>
  completed && total ? Math.round((100 * completed) / total) : 0

export type LearningProgress = { totalCount?: number; totalCountComplete?: number }

export function progressOf({ totalCount, totalCountComplete }: LearningProgress) {
  const percent = checkPercent(totalCountComplete, totalCount)
  const done = `${totalCountComplete}/${totalCount}`
  if (percent === 100) return { percent, text: `Yeah! Bạn đã hoàn thành ${done} môn học. ` }
  if (percent) return { percent, text: `Bạn đã hoàn thành ${done} môn học. Hãy tiếp tục nhé!` }
  return { percent, text: `Bạn đang có ${totalCount ?? 0} môn học chưa hoàn thành! Bắt đầu học ngay thôi!` }
}

export const isUnderWay = ({ learningTurnId, learningResult }: SubjectEntry) =>
  !!learningTurnId &&
  learningResult !== ELearningTurnResultFull.failed &&
  learningResult !== ELearningTurnResultFull.successful

/** An exam that belongs to no subject is loaded by its own id. */
export const examParamsOf = (exam: LearningTurnExam): LessonParams => ({
  learning_turn_id: exam.learningTurnId,
  subject_id: exam.subjectId,
  exam_id: exam.contentItemExamId,
  from_my_exam: true,
  ...(exam.learningType === ASSIGNED_EXAM && { my_exam_id: exam.id, my_exam_name: exam.classroomExamName }),
})

/** A subject that is learned again may stand in a list with each of its turns. */
export const keyOfSubject = ({ id, learningTurnId }: SubjectEntry) => id && `${id} ${learningTurnId ?? ''}`

export const searchSubjects = (subjects: SubjectEntry[] | null | undefined, text: string) =>
  (subjects ?? []).filter(({ name, code }) => searchASCII(name, text) || searchASCII(code, text))

export const subjectNamesOf = ({ fullSubjectByLecturers }: ClassEntry) =>
  (fullSubjectByLecturers ?? []).flatMap(({ subject }) => subject?.name ?? []).join(', ')

export const searchClasses = (classes: ClassEntry[] | null | undefined, text: string) =>
  (classes ?? []).filter(entry => searchASCII(entry.name, text) || searchASCII(subjectNamesOf(entry), text))

const groupTitles: Record<number, { subjects: string; classes: string } | undefined> = {
  [EListType.studying]: { subjects: 'Môn đang học', classes: 'Lớp đang học' },
  [EListType.recommendation]: { subjects: 'Môn học gợi ý', classes: 'Lớp có thể đăng ký' },
  [EListType.complete]: { subjects: 'Môn đã hoàn thành', classes: 'Lớp đã hoàn thành' },
  [EListType.notAchieved]: { subjects: 'Môn không đạt', classes: 'Lớp không đạt' },
}
export const groupTitlesOf = (listType: number) => groupTitles[listType] ?? { subjects: 'Môn học', classes: 'Lớp học' }

export const isVector = (url: string) => url.endsWith('.svg')

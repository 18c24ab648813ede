import { readUtc } from '@/core/time/formatTime'
import type { Classroom, ClassroomExam } from '@/services/ic/learning/classroom'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { subjectNameOf } from '../parts/subjects'

const isExamOf = (entry: LearningTurnExam) => (one: ClassroomExam) =>
  one.exam?.id
    ? one.exam.id === entry.contentItemExamId
    : one.subjectId === entry.subjectId &&
      (one.exam?.name ? one.exam.name === entry.classroomExamName : one.startDateTime === entry.examStartTime)

/**
 * Whether a learner has this entry in the class. An exam opens only after its class has begun: what lies before is of an
 * earlier class of the same subject.
 */
export const isEntryIn = (classroom: Classroom) => (entry: LearningTurnExam) => {
  const { classroomExamManagements: exams, scheduleStartDate: start } = classroom
  const isEarlier = !!start && readUtc(entry.examStartTime).isBefore(readUtc(start))
  return !entry.isSuspension && !isEarlier && !!exams?.some(isExamOf(entry))
}

/** A learner's entries in the class. Where the same exam came again in another turn, that was a later class's. */
export function entriesIn(classroom: Classroom, all: LearningTurnExam[]) {
  const entries = all.filter(isEntryIn(classroom))
  const isFirst = (entry: LearningTurnExam) =>
    !entries.some(
      other =>
        other.contentItemExamId === entry.contentItemExamId &&
        other.learningTurnId !== entry.learningTurnId &&
        readUtc(other.examStartTime).isBefore(readUtc(entry.examStartTime)),
    )
  return entries.filter(isFirst)
}

/** The class's exam in which a learner has this entry, within the learner's own window: it may have been reopened. */
export function examOf(classroom?: Classroom, entry?: LearningTurnExam): Partial<ClassroomExam> {
  if (!classroom || !entry) return {}
  const { contentItemExamId: id, classroomExamName, examStartTime, examEndTime, subjectId = '' } = entry
  const found = classroom.classroomExamManagements?.find(isExamOf(entry))
  return {
    ...found,
    ...(examStartTime && { startDateTime: examStartTime, endDateTime: examEndTime }),
    exam: found?.exam ?? { id, name: classroomExamName },
    subject: found?.subject ?? { id: subjectId, name: subjectNameOf(classroom, entry) },
  }
}

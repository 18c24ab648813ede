/*
 * Turns the standing of one place into the facts of its exam and hands them to the essay view or
 * the general one. An exam that is over counts as rejected while its turn is suspended, whatever
 * the attempt's own status says.
 */
import { EClassStudentLearningTurn, EExamStatus } from '@/services/ic/learning/codes'
import { type Place, useStanding } from '../useStanding'
import { EssayContent, ExamContent } from './ExamContent'

/** The facts of the exam in sight, with its time running. */
export function ExamPanel({ place, isStill }: { place: Place; isStill: boolean }) {
  const { turn, attempt, completed, isExpired, isHaveEssayExam, count } = useStanding(place, isStill)
  const facts = {
    exam: place.lesson.exam,
    learningTurnExam: attempt,
    status: completed && turn.status === EClassStudentLearningTurn.suspended ? EExamStatus.reject : attempt?.status,
    type: turn.learningType,
    isExpired,
    restTime: attempt?.startTime && place.lesson.exam?.testTime ? count : undefined,
    classRoomMyExam: place.course.classroomExam,
  }
  // An outside turn gets the general view, even with essay questions.
  if (isHaveEssayExam && !turn.isOutside) return <EssayContent {...facts} />
  return <ExamContent {...facts} isOutside={turn.isOutside} />
}

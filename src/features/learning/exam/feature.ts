import { feature } from '@/navigation/routes'
import type { Exam, LearningTurnExam } from '@/services/ic/learning/exam'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'

export type ExamParams = {
  exam: Exam
  lesson: SubjectContentItem
  learning_turn: LearningTurn
  is_exam: boolean
  lesson_list?: SubjectContentItem[]
  /** Milliseconds left; 0 for an exam that has just been started. */
  count?: number
  myExamId?: string
  statusLearningTurn?: number
  isWaitingEssayExam?: boolean
  isAllowViewResult?: boolean
  isHaveEssayExam?: boolean
  viewAnswerType?: number
}

declare module '@/navigation/routes' {
  interface Routes {
    ExamScreen: ExamParams
    ReviewAnswerScreen: { lesson: SubjectContentItem; result: LearningTurnExam }
  }
}

/** The answer sheet of exams and exercises. */
export const learningExam = feature({
  routes: ['ExamScreen', 'ReviewAnswerScreen'],
  screens: () => import('./screens'),
})

import { feature } from '@/navigation/routes'
import type { LearningSubject, SubjectContentItem } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'

export type LessonParams = {
  learning_turn_id?: string
  subject_id?: string
  exam_id?: string
  from_my_exam?: boolean
  from_exam_management?: boolean
  my_exam_id?: string
  my_exam_name?: string
  lesson?: SubjectContentItem
  subject?: LearningSubject
  lesson_list?: SubjectContentItem[]
  learning_turn?: LearningTurn | null
  role?: string
  isFromMyLearningTurn?: boolean
}

declare module '@/navigation/routes' {
  interface Routes {
    LessonScreen: LessonParams
  }
}

/** The player of lessons and exams. */
export const learningPlayer = feature({ routes: ['LessonScreen'], screens: () => import('./screens') })

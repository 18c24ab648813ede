/*
 * Declares which params each subject page takes and registers the pages as one feature. The
 * declaration merges into the navigation module's Routes, from which ScreenProps gives a screen
 * the type of its params. The screens themselves come through a dynamic import.
 */
import { feature } from '@/navigation/routes'
import type { AttachmentItem } from '@/services/files/attachment'
import type { LecturerBySubject } from '@/services/ic/learning/classroom'
import type { LearningSubject, SubjectVersionTurn } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'

/**
 * The title is optional because the pages bring a default of their own.
 */
type SubjectPage<Data> = { title?: string; data: Data }

/**
 * Shared by both detail screens, though neither reads all the fields.
 */
export type SubjectParams = {
  subject_id?: string
  learning_turn_id?: string
  /** Wins over `learning_turn_id`. */
  learningTurnId?: string
  class_id?: string
  /**
   * Together with `from_dashboard`, the recommendation type makes SubjectDetailScreen go on by
   * itself after loading.
   */
  type?: number
  from_dashboard?: boolean
  /**
   * SubjectDetailScreen only passes it on, through its menu, to the lecturer's page.
   */
  course_list?: LecturerBySubject[]
  /**
   * With 0, SubjectDetailScreen opens unlocked lessons even without a turn.
   */
  status?: number
}

/**
 * This extends the module's types only because the file has imports of its own; the interface's
 * name must stay Routes for the two to merge.
 */
declare module '@/navigation/routes' {
  interface Routes {
    SubjectDetailScreen: SubjectParams
    SubjectDetailVersionScreen: SubjectParams & { isLatestVersion?: boolean }
    SubjectLearningTurn: SubjectPage<LearningTurn> & { version: LearningSubject }
    SubjectMoreInfo: SubjectPage<LearningSubject>
    SubjectRequirement: SubjectPage<LearningSubject>
    SubjectDocument: SubjectPage<AttachmentItem[] | null | undefined>
    SubjectQuestionAndAnswer: SubjectPage<LearningSubject> & { learningTurn?: LearningTurn | null }
    SubjectRating: { subject_id: string; subject_name?: string; hasNoTurn?: boolean }
    LecturerInfoScreen: SubjectPage<LecturerBySubject> & {
      version: LearningSubject
      course_list?: LecturerBySubject[]
      class_id?: string
    }
    MoreInfoVersion: SubjectPage<LearningSubject> & {
      learningTurn?: LearningTurn | null
      myLearningTurnLists?: SubjectVersionTurn[] | null
    }
  }
}

/** A subject with its pages and ratings. */
export const learningSubject = feature({
  routes: [
    'SubjectDetailScreen',
    'SubjectDetailVersionScreen',
    'SubjectLearningTurn',
    'SubjectMoreInfo',
    'SubjectRequirement',
    'SubjectDocument',
    'SubjectQuestionAndAnswer',
    'MoreInfoVersion',
    'SubjectRating',
    'LecturerInfoScreen',
  ],
  // A function, so the screens are imported when it is called and not along with this module.
  screens: () => import('./screens'),
})

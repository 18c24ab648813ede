import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'
import { get, gives } from '../../transport/operation.ts'
import type { ClassEntry } from './classroom.ts'
import type { Exam } from './exam.ts'
import type { Learner } from './learner.ts'
import type { LearningTurn } from './turn.ts'

export type Lesson = {
  id: string
  /** An `ELessonContentType`. */
  contentType?: number
  /** The video, sound, PDF or slides; or a page that shows them. */
  url?: string
  /** HTML. */
  content?: string
  attachments?: AttachmentItem[] | null
  /** Its exercise: with one, the lesson is complete only when that is passed. */
  exam?: Exam | null
}

export type SubjectContentItem = {
  /** The id of its lesson or exam. */
  itemId: string
  name?: string
  description?: string
  /** An `ELessonType`. */
  type?: number
  lesson?: Lesson | null
  exam?: Exam | null
  /** These three are worked out on the device. */
  isComplete?: boolean
  isLock?: boolean
  listItem?: SubjectContentItem[] | null
}

/** A subject in a list. */
export type SubjectEntry = {
  id: string
  code?: string
  name?: string
  image?: string
  categoryName?: string
  learningType?: number
  publicationDate?: string
  learningTurnId?: string
  learningResult?: number
  /** Of the learner's turn. */
  expiredDate?: string
  completeDate?: string
  totalMember?: number
  totalLesson?: number
  totalLessonCompleted?: number
  scoreRating?: number
  totalRating?: number
  tabType?: number
}

export type LearningSubject = SubjectEntry & {
  /** HTML. */
  descriptions?: string
  version?: number
  passingScore?: number
  attachmentFiles?: AttachmentItem[] | null
  subjectContent?: { items?: SubjectContentItem[] | null } | null
  setting?: {
    /** The wait after a failed turn, in the unit `timeArray[typeLockTime]`. */
    lockTime?: number
    typeLockTime?: number
    /** An offer under the result of an exam. */
    extensionInfo?: { title?: string; name?: string; link?: string } | null
  } | null
  subJectRequired?: { id: string; name?: string }[] | null
  passedSubjects?: { subjectId: string; isPassed?: boolean }[] | null
  isQualified?: boolean
  isManagerAssigned?: boolean
  author?: Learner | null
  authorZeniId?: Id
  totalLearningTurn?: number
}

export type SubjectVersionTurn = {
  learningTurnId: string
  publicationDate?: string
  status?: number
  learningResult?: number
  averagePoint?: number
}

export type SubjectBundle = {
  subject: LearningSubject | null
  learningTurnManager?: LearningTurn | null
  role?: string
  /** The learner's turns in every version of the subject. */
  allLearningBySubjects?: SubjectVersionTurn[] | null
}

/** `type` is an `EListType`. */
export type SubjectGroup = { type: number; subjects?: SubjectEntry[] | null; classes?: ClassEntry[] | null }
export type SubjectCategory = { id: string; name: string; subjects?: SubjectEntry[] | null }

const plain = <Data>(name: string) => get('ic', `/subject/${name}`, () => ({}), gives<{ data: Data }>)

export const subjectOperations = {
  getSubjectDetail: get(
    'ic',
    '/subject/getSubjectDetail',
    (query: { subjectId: string; pathUrl?: 'latest_version' | '' }) => query,
    gives<{ data: SubjectBundle }>,
  ),
  getListByStatus: get(
    'ic',
    '/subject/getListByStatus',
    (query: { page?: number; pageSize?: number; listType?: number } = {}) => query,
    gives<{ data: SubjectGroup[] }>,
  ),
  getLearningAndSubject: plain<SubjectEntry[]>('getLearningAndSubject'),
  getSubjectCategories: plain<SubjectCategory[]>('getSubjectCategories'),
  getListSubjectRecommended: plain<SubjectEntry[]>('getListSubjectRecommended'),
  getDashboardSubjectsByStudent: plain<SubjectEntry[]>('getDashboardSubjectsByStudent'),
  getDashboardLearningCount: plain<{ totalCount?: number; totalCountComplete?: number }>('getDashboardLearningCount'),
  /** `type` is an `ELecturerCount`. */
  getDashboardLecturerCount: plain<{ type: number; count: number }[]>('getDashboardLecturerCount'),
  getSubjectsAndClassesByLecturer: plain<{ subjects?: SubjectEntry[] | null; classes?: ClassEntry[] | null }>(
    'getSubjectsAndClassesByLecturer',
  ),
}

import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type { LecturerBySubject } from './classroom.ts'
import type { ExamAnswerResult, LearningTurnExam } from './exam.ts'
import type { Learner } from './learner.ts'
import type { SubjectBundle } from './subject.ts'

/** A lesson that was learned, or whose exercise was tried. */
export type LearningTurnLesson = { contentItemId: string; learningTurnExam?: LearningTurnExam | null }

/** One attempt of one learner at one subject. */
export type LearningTurn = {
  id: string
  subjectId?: string
  subjectName?: string
  learningType?: number
  /** An `EClassStudentLearningTurn`. */
  status?: number
  learningResult?: number
  averagePoint?: number
  passingScore?: number
  createdAt?: string
  completeDate?: string
  expiredDate?: string
  /** Taken elsewhere and only recorded here: nothing is locked, and no rating is asked for. */
  isOutside?: boolean
  classroomId?: string
  /** `isAttendedEnough` null counts as enough. */
  classroom?: {
    id: string
    name?: string
    isAttendedEnough?: boolean | null
    lecturerBySubject?: LecturerBySubject | null
  } | null
  lecturerBySubjectId?: string
  createByStudent?: Learner | null
  createByStudentId?: Id
  isSubjectNewer?: boolean
  learningTurnLessons?: LearningTurnLesson[] | null
  learningTurnExams?: LearningTurnExam[] | null
  reasonSuspension?: string
  updatedAt?: string
  updatedBy?: Id
}

type Exercise = { contentItemExamId: string; results: ExamAnswerResult[]; status: 0 }
type TurnQuery = { classroomId: string; page: number; page_size: number; currentSubjectId?: string }

export const learningTurnOperations = {
  getLearningTurnById: get(
    'ic',
    '/learningTurn/getLearningTurnById',
    (id: string) => ({ id }),
    gives<{ data: SubjectBundle }>,
  ),
  /** By the id of a turn or of its subject. A refusal says that the turn has expired. */
  checkLearningTurnExpired: get('ic', '/learningTurn/checkLearningTurnExpired', (id: string) => ({ id }), gives<Done>),
  postLearningTurn: post(
    'ic',
    '/learningTurn/postLearningTurn',
    (start: { subjectId: string }) => start,
    gives<{ data: { learningTurnManager: LearningTurn } }>,
  ),
  /** Marks a lesson as learned, or hands in its exercise. */
  completeLesson: post(
    'ic',
    '/learningTurn/completeLesson',
    (step: { id: string; contentItemId: string; learningTurnExam?: Exercise }) => step,
    gives<{ data: LearningTurn }>,
  ),
  /** `result` is a value of `learningTurnResultClass`. */
  getLearningTurnPaging: get(
    'ic',
    '/learningTurn/getLearningTurnPaging',
    (query: TurnQuery, result: number | '' = '') => ({ ...query, result }),
    gives<Page<LearningTurn>>,
  ),
  suspendLearningResult: post(
    'ic',
    '/learningTurn/suspendLearningResult/:id',
    (id: string, change: { isSuspension: boolean; reasonSuspension: string }) => ({ id, ...change }),
    gives<Done>,
  ),
}

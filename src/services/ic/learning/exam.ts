import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type { ClassroomExam } from './classroom.ts'
import type { Learner } from './learner.ts'
import type { Certificate } from './report.ts'

export type ExamOption = {
  id: string
  name?: string
  attachment?: { url: string } | null
  /** In a pair question: the right-hand partner. */
  answerMapOptionId?: string
}

/** A question or, with `itemType` 0, a heading among the questions. */
export type ExamItem = {
  id: string
  itemType?: number
  questionType?: number
  name?: string
  description?: string
  order?: number
  point?: number
  attachment?: { url: string } | null
  listOption?: ExamOption[] | null
  answerMapOptions?: ExamOption[] | null
}

export type ExamSetting = {
  /** Minutes to wait after a failed exercise. */
  lockTime?: number
  isRetest?: boolean
  /** How many retests there may be. */
  retestMaxPoint?: number
  /** The highest score at which a retest is offered. */
  retestPoint?: number
  isAllowViewResult?: boolean
  /** 0 is a setting too. */
  viewAnswer?: number
  /** The score that passes, out of 100. */
  scoreRate?: number
  isRandom?: boolean
}

/** An exam, or the exercise of a lesson. */
export type Exam = {
  id: string
  name?: string
  items?: ExamItem[] | null
  /** Minutes. */
  testTime?: number
  examType?: number
  /** Its share of the subject's final score, in percent. */
  weight?: number
  setting?: ExamSetting | null
}

/** It belongs to the question whose id is `examRandomItemId` if there is one, else `examItemId`. */
export type ExamAnswerResult = {
  examItemId: string
  examRandomItemId?: string
  /** Option ids, "left/right" for each pair, or the typed word. */
  examItemOptionIds?: string[] | null
  examRandomItemOptionIds?: string[] | null
  essayAnswer?: string
  /** Once marked: the right option ids or the accepted words, joined by commas. */
  answers?: string
  /** Of an essay that the lecturer has read. */
  point?: number
}

/** One attempt at an exam or an exercise. */
export type LearningTurnExam = {
  id: string
  contentItemExamId: string
  /** An `EExamStatus`; for an exercise an `ELearningResult`. */
  status?: number
  isSubmit?: boolean
  learningType?: number
  classroomExamName?: string
  startTime?: string
  timeSubmit?: string
  examStartTime?: string
  examEndTime?: string
  totalQuestion?: number
  totalRightAnswers?: number
  sumPoint?: number
  /** 100 when missing. */
  totalPoint?: number
  averagePoint?: number
  scoreRate?: number
  numberRetest?: number
  essayScorer?: { fullName?: string } | null
  essayScoreDate?: string
  learningTurnId?: string
  subjectId?: string
  subjectName?: string
  createByStudent?: Learner | null
  isSuspension?: boolean
  /** A shuffled attempt begins with an empty entry for each question, in its order. */
  results?: ExamAnswerResult[] | null
  setting?: ExamSetting | null
}

export type MyExamBundle = {
  exam: Exam | null
  learningTurnExam: LearningTurnExam | null
  classroomExam?: ClassroomExam | null
  role?: string
}

export type ExamOutcome = {
  /** Of the subject once it is finished, else of the exam; "waiting" while essays are unread. */
  status: 'passed' | 'failed' | 'waiting'
  /** The share of the other learners who scored less. */
  percent: number
  learningTurnExam: LearningTurnExam | null
  /** Those that this subject has just earned. */
  certificates?: Certificate[] | null
}

/** Somebody has passed or failed. An answer may also say only that the exam has arrived. */
export const isDecided = (outcome: ExamOutcome | null | undefined) =>
  outcome?.status === 'passed' || outcome?.status === 'failed'

export const examOperations = {
  /** Without a `result` it starts the exam; with one it saves that answer. */
  completeExam: post(
    'ic',
    '/learningTurn/completeExam',
    (step: { id: string; contentItemId: string; result?: ExamAnswerResult }) => step,
    gives<{ data: { learningTurnExams: LearningTurnExam[] | null } }>,
  ),
  completeMyExam: post(
    'ic',
    '/myExam/completeMyExam',
    (step: { learningExamId: string; result?: ExamAnswerResult }) => step,
    gives<{ data: LearningTurnExam }>,
  ),
  /** Carries no answers. For an exam that is handed in already it tells the outcome again. */
  submitExam: post(
    'ic',
    '/learningTurn/submitExam?isMobile=true&id=:id&examId=:examId',
    (id: string, examId: string) => ({ id, examId }),
    gives<{ data: ExamOutcome }>,
  ),
  submitMyExam: post(
    'ic',
    '/myExam/submitMyExam/:id?isMobile=true',
    (id: string) => ({ id }),
    gives<{ data: ExamOutcome }>,
  ),
  retestExam: post('ic', '/learningTurn/retestExam', (id: string, examId: string) => ({ id, examId }), gives<Done>),
  retestMyExam: post('ic', '/myExam/retestMyExam', (id: string) => ({ id }), gives<Done>),
  getMyExamDetails: get('ic', '/myExam/getMyExamDetails', (id: Id) => ({ id }), gives<{ data: MyExamBundle }>),
  getMyExamLists: get(
    'ic',
    '/myExam/getMyExamLists',
    (filter: { status_ids: string } | null) => ({ status_ids: filter?.status_ids }),
    gives<{ data: { data: LearningTurnExam[] } }>,
  ),
}

/*
 * Creates learning turns, stores exam attempts on them and derives each turn's state and result
 * from what is stored. newTurn copies the subject's name, type and passing score into the turn, so
 * settle later compares against the turn's own copy. addAttempt and settle change the turn they
 * are given in place. Adding an attempt does not settle the turn, so its result stays as it was
 * until settle is called.
 */
import {
  ELearningResult,
  ELearningType,
  EClassStudentLearningTurn as State,
} from '../../../src/services/ic/learning/codes.ts'
import type { SubjectContentItem } from '../../../src/services/ic/learning/subject.ts'
import type { LearningTurn } from '../../../src/services/ic/learning/turn.ts'
import { newId } from '../../collection.ts'
import { now } from '../../time.ts'
import type { Class, ClassExam } from './classSeeds.ts'
import { type Attempt, isOver, newAttempt } from './marking.ts'
import { exams } from './questions.ts'
import { examsOf, itemsOf, subjects } from './subjectSeeds.ts'

export type Turn = Omit<LearningTurn, 'learningTurnLessons' | 'learningTurnExams'> & {
  subjectId: string
  createByStudentId: number
  createdAt: string
  /**
   * The presence of an entry means the lesson has been taken. An exercise attempt sits here, apart
   * from learningTurnExams, so it never enters the average in settle.
   */
  learningTurnLessons: { contentItemId: string; learningTurnExam?: Attempt }[]
  learningTurnExams: Attempt[]
}

/**
 * The subject must exist, or the destructuring throws. Values in more are spread last and replace
 * any default, even the id or the status.
 */
export function newTurn(zeniId: number, subjectId: string, more?: Partial<Turn>): Turn {
  const { name, learningType, passingScore } = subjects.find(subjectId)!
  return {
    id: `turn-${newId()}`,
    subjectId,
    subjectName: name,
    learningType,
    passingScore,
    status: State.learning,
    learningResult: 0,
    createByStudentId: zeniId,
    createdAt: now(),
    learningTurnLessons: [],
    learningTurnExams: [],
    ...more,
  }
}

/** A student has one turn for each subject of the class. */
export const turnsForClass = (zeniId: number, { id, teachings }: Class) =>
  teachings.map(teaching => newTurn(zeniId, teaching.subjectId, { classroomId: id, lecturerBySubjectId: teaching.id }))

/**
 * Gives the earliest attempt when an exam has several, since attempts are appended.
 */
export const attemptAt = (turn: Turn, examId: unknown) =>
  turn.learningTurnExams.find(({ contentItemExamId }) => contentItemExamId === examId)

export function addAttempt(turn: Turn, examId: string, classExam?: ClassExam) {
  const exam = exams.get(examId)!
  const attempt = newAttempt(exam, {
    learningTurnId: turn.id,
    learningType: turn.learningType,
    subjectId: turn.subjectId,
    subjectName: turn.subjectName,
    classroomExamName: exam.name,
    examStartTime: classExam?.startDateTime,
    examEndTime: classExam?.endDateTime,
  })
  turn.learningTurnExams.push(attempt)
  return attempt
}

export function isDone(turn: Turn, { itemId, lesson }: SubjectContentItem) {
  // An exam item counts as done once submitted, whatever its mark. This relies on the item and its
  // exam having the same id.
  if (!lesson) return !!attemptAt(turn, itemId)?.isSubmit
  const entry = turn.learningTurnLessons.find(({ contentItemId }) => contentItemId === itemId)
  // A lesson with an exercise needs a successful attempt at it; one without needs just its entry.
  return lesson.exam ? entry?.learningTurnExam?.status === ELearningResult.success : !!entry
}

/** Works out a turn's state and result from what has been done. In a class only the exams count. */
export function settle(turn: Turn, at = now()) {
  // Without this return, a suspended turn would fall through to one of the branches below and lose
  // its suspension.
  if (turn.isOutside || turn.status === State.suspended) return
  const marked = examsOf(turn.subjectId).map(({ id, weight }) => ({ weight: weight!, attempt: attemptAt(turn, id) }))
  const hasLearned =
    turn.learningType === ELearningType.class_opening || itemsOf(turn.subjectId).every(item => isDone(turn, item))
  if (hasLearned && marked.every(({ attempt }) => attempt && isOver(attempt))) {
    const sum = marked.reduce((all, { weight, attempt }) => all + weight * (attempt!.averagePoint ?? 0), 0)
    // The weights of a subject add up to 100, so this yields one decimal. Weights 40 and 60 with
    // points 75 and 66.6 give 6996, then 700, then 70, which meets a passing score of 70 because
    // rounding comes before the comparison.
    const averagePoint = Math.round(sum / 10) / 10
    const learningResult = averagePoint >= turn.passingScore! ? ELearningResult.success : ELearningResult.fail
    // An existing completeDate is kept, so settling again does not move it.
    Object.assign(turn, { status: State.finish, averagePoint, learningResult, completeDate: turn.completeDate ?? at })
  } else if (turn.expiredDate && turn.expiredDate < now()) {
    const ended = { learningResult: ELearningResult.fail, averagePoint: 0, completeDate: turn.expiredDate }
    Object.assign(turn, { status: State.expired, ...ended })
  } else {
    // Clears the outcome as well, so a turn that no longer meets the conditions above keeps no old
    // average or date.
    Object.assign(turn, { status: State.learning, learningResult: 0, averagePoint: undefined, completeDate: undefined })
  }
}

export const suspend = (turn: Turn, reasonSuspension: string, updatedBy: number, updatedAt = now()) =>
  Object.assign(turn, { status: State.suspended, learningResult: 0, reasonSuspension, updatedBy, updatedAt })

export const hasPassed = (turn: Turn) => turn.learningResult === ELearningResult.success

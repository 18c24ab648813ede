import { durationFormat } from '@/core/time/durationFormat'
import { readUtc } from '@/core/time/formatTime'
import {
  EClassStudentLearningTurn,
  EExamStatus,
  ELearningResult,
  ELearningType,
  ELessonType,
  EnumLnDExamItemType,
} from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { SubjectContentItem } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'
import type { Course } from './course'

const MINUTE = 60_000
const OPENING_COUNTDOWN = 30 * MINUTE
const { waiting, taking, completed, reject, expired, waitingForExamEssay } = EExamStatus

/** NaN without a time: no comparison with it holds. */
const timeOf = (time?: string) => (time ? +readUtc(time) : Number.NaN)

/** "00:59", "01:30:00"; whole days are left out. */
export const timeLeftText = (left: number) => durationFormat((Math.max(left, 0) / 1000) % 86_400)

export const isInClass = (turn: LearningTurn) => turn.learningType === ELearningType.class_opening

/** No class at all is not enough; null is. */
export const isAttendedEnough = ({ classroom }: LearningTurn) =>
  classroom?.isAttendedEnough === true || classroom?.isAttendedEnough === null

export const hasExpired = ({ status, expiredDate }: LearningTurn, now: number) =>
  status === EClassStudentLearningTurn.expired ||
  (status !== EClassStudentLearningTurn.finish && now > timeOf(expiredDate))

/** Whether a retest is offered. */
export const handleCheckRetest = ({
  setting,
  numberRetest = 0,
  averagePoint,
  status,
}: Partial<LearningTurnExam> = {}) =>
  setting?.isRetest !== false &&
  status === completed &&
  numberRetest < (setting?.retestMaxPoint ?? 0) &&
  (averagePoint ?? Number.NaN) <= (setting?.retestPoint ?? 0)

/** The result view follows a subject's last exam, and any exam outside a subject. */
export const isLastExam = (list: SubjectContentItem[], item: SubjectContentItem) =>
  [item.exam?.id, undefined].includes(list.findLast(({ type }) => type === ELessonType.exam)?.itemId)

function checkingExerciseStatus({ lesson }: SubjectContentItem, turn: LearningTurn) {
  const record = turn.learningTurnLessons?.find(({ contentItemId }) => contentItemId === lesson?.id)
  const hasExercise = !!lesson?.exam?.items?.length
  const tried = hasExercise ? record?.learningTurnExam : undefined
  const passedExercise = tried?.status === ELearningResult.success ? tried : undefined
  const lockEnd = passedExercise
    ? Number.NaN
    : timeOf(tried?.timeSubmit) + (tried?.setting?.lockTime || Number.NaN) * MINUTE
  return { hasExercise, passedExercise, lockEnd, passed: hasExercise ? !!passedExercise : !!record }
}

/**
 * What an exam counts down to: its opening, the end of its answering window, or the end of the learner's own time. One
 * without a test time never ends by itself.
 */
function examCountdownEnd(item: SubjectContentItem, attempt: LearningTurnExam | undefined, now: number) {
  const testTime = (item.exam?.testTime || Number.NaN) * MINUTE
  const opening = timeOf(attempt?.examStartTime)
  if (attempt?.status === taking) return timeOf(attempt.startTime) + testTime
  if (attempt?.status !== waiting || opening - now > OPENING_COUNTDOWN) return Number.NaN
  return opening - now >= 1000 ? opening : opening + testTime
}

/** How the learner stands with one item at one moment of the device's clock. Countdowns follow the server's. */
export function standingOf(course: Course, item: SubjectContentItem, deviceNow: number) {
  const { learning_turn: turn, subject, ahead } = course
  const now = deviceNow + (ahead ?? 0)
  const is_exam = item.type === ELessonType.exam || item.type === ELessonType.assignedExam
  const attempt = is_exam
    ? turn.learningTurnExams?.find(({ contentItemExamId }) => !subject || contentItemExamId === item.itemId)
    : undefined
  const { lockEnd, passed, ...exercise } = checkingExerciseStatus(item, turn)
  const isExpired = hasExpired(turn, deviceNow)
  const end = is_exam ? examCountdownEnd(item, attempt, now) : ahead === undefined ? Number.NaN : lockEnd
  const isCounting = !isExpired && end - now >= 1000
  const status = attempt?.status
  return {
    ...exercise,
    turn,
    attempt,
    is_exam,
    isExpired,
    isCounting,
    count: isCounting ? end - now : 0,
    /** The countdown's end by the device's clock. */
    endsAt: end - (ahead ?? 0),
    completed: is_exam ? [completed, reject, expired, waitingForExamEssay].some(one => one === status) : passed,
    /** The last second before the opening counts as open. */
    opensLater: timeOf(attempt?.examStartTime) - now >= 1000,
    isEarlyOnDevice: deviceNow < timeOf(attempt?.examStartTime),
    isWaitingEssayExam: status === waitingForExamEssay,
    isHaveEssayExam: !!item.exam?.items?.some(({ questionType }) => questionType === EnumLnDExamItemType.Essay),
    isAllowViewResult: !!attempt?.setting?.isAllowViewResult,
    canRetest: handleCheckRetest(attempt) && !isExpired,
  }
}

export type Standing = ReturnType<typeof standingOf>

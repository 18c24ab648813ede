import { isSameId } from '@/core/isSameId'
import { readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import { EClassStudentLearningTurn, ELearningResult, ELearningType } from '@/services/ic/learning/codes'
import type { LearningSubject, SubjectVersionTurn } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { equal2Array, lessonsOf, mapFullLessonList } from '../common/lessonRules'
import { moreInfoArray, timeArray, typeSizeArr } from '../common/tables'
import { hasExpired } from '../player/standing'

type Turn = LearningTurn | null | undefined

/** The person in charge. A subject may name them in either place. */
export const authorIdOf = ({ author, authorZeniId }: LearningSubject) => authorZeniId ?? author?.zeniId

export const isClassTaught = (subject: LearningSubject) => subject.learningType === ELearningType.class_opening

/** "free": there are no prerequisites to meet. */
export type Standing = 'free' | 'approved' | 'refused'

/** The author needs no qualification, and for a class its registration decides. */
export function standingOf(subject: LearningSubject, me: Id | undefined): Standing {
  const isAuthor = isSameId(authorIdOf(subject), me)
  if (!subject.isQualified && !isClassTaught(subject) && !isAuthor) return 'refused'
  if (!subject.subJectRequired?.length) return 'free'
  return equal2Array(subject.subJectRequired, subject.passedSubjects) ? 'approved' : 'refused'
}

/** "2 giờ": whole units, and at least 1. Nothing once the wait is over. */
function relearnWait({ setting }: LearningSubject, { completeDate }: LearningTurn, now: number) {
  if (!setting?.lockTime || !completeDate) return undefined
  const { keys, label } = timeArray[setting.typeLockTime ?? 0] ?? timeArray[0]
  const end = readUtc(completeDate).add(setting.lockTime, keys)
  return end.isAfter(now) ? `${end.diff(now, keys) || 1} ${label}` : undefined
}

export type Attention = {
  kind: 'relearn' | 'later' | 'wait' | 'start' | 'requirement' | 'continue' | 'none'
  text: string
  button?: string
  /** Of "later". */
  turnId?: string
}

/** What the learner is told, and can do next. */
export function attentionOf(subject: LearningSubject, turn: Turn, standing: Standing, now = Date.now()): Attention {
  if (turn?.learningResult === ELearningResult.fail) {
    const wait = relearnWait(subject, turn, now)
    if (wait) return { kind: 'wait', text: `Bạn chưa đạt môn học này. Chờ ${wait} nữa để học lại ` }
    return { kind: 'relearn', text: 'Bạn chưa đạt môn học này', button: 'Học lại' }
  }
  if (!turn && standing === 'refused') {
    return {
      kind: 'requirement',
      text: 'Bạn chưa đủ điều kiện tham gia môn học này!',
      button: 'Xem điều kiện tham gia',
    }
  }
  if (!turn) {
    const text = standing === 'free' ? '' : 'Bạn đã đủ điều kiện tham gia môn học này!'
    return { kind: 'start', text, button: 'Học ngay' }
  }
  if (turn.learningType !== ELearningType.self_study) return { kind: 'none', text: '' }
  const next = mapFullLessonList(lessonsOf(subject), turn).find(item => !item.isComplete)
  return { kind: 'continue', text: (next ?? subject).name ?? '', button: 'Tiếp tục học' }
}

/** What followed a failed turn: one of the same version that is under way or was passed. */
const laterTurnOf = (subject: LearningSubject, turn: Turn, all: SubjectVersionTurn[] | null | undefined) =>
  all?.find(
    ({ learningTurnId, publicationDate, status, learningResult }) =>
      learningTurnId !== turn?.id &&
      publicationDate === subject.publicationDate &&
      (learningResult === ELearningResult.success ||
        (!learningResult && (status ?? 0) <= EClassStudentLearningTurn.learning)),
  )

/**
 * The same, without what would be refused: a class is joined by registering, an ended turn doesn't go on, and a subject
 * is learned again in one turn at a time. `all` are the learner's turns.
 */
export function offeredAttention(
  subject: LearningSubject,
  turn: Turn,
  standing: Standing,
  all?: SubjectVersionTurn[] | null,
): Attention {
  const attention = attentionOf(subject, turn, standing)
  const { kind, text } = attention
  const later = kind === 'relearn' || kind === 'wait' ? laterTurnOf(subject, turn, all) : undefined
  if (later) {
    const turnId = later.learningTurnId
    return { kind: 'later', text: 'Bạn đã có lượt học mới của môn này', button: 'Xem lượt học mới', turnId }
  }
  if ((kind === 'start' || kind === 'relearn') && isClassTaught(subject)) return { kind: 'none', text }
  const isExpired = !!turn && hasExpired(turn, Date.now())
  const hasEnded = isExpired || !!turn?.learningResult || (turn?.status ?? 0) > EClassStudentLearningTurn.learning
  if (kind !== 'continue' || !hasEnded) return attention
  return { kind: 'none', text: isExpired ? 'Lượt học đã hết hạn' : '' }
}

export function menuOf(subject: LearningSubject, turn: Turn) {
  const isShown: Record<string, boolean> = {
    times: !!turn,
    requirement: !!subject.subJectRequired?.length && !isClassTaught(subject),
    lecturer: isClassTaught(subject) && !!turn?.classroom?.lecturerBySubject,
  }
  return moreInfoArray.filter(({ key }) => isShown[key] ?? true)
}

/** A unit is left only above 1024, and each step divides the rounded figure. */
export function getSizeFile(size: number | null | undefined) {
  let [value, unit] = [size || 0, 0]
  for (; value > 1024 && unit < typeSizeArr.length - 1; unit++) value = Number((value / 1024).toFixed(2))
  return `${Number.isInteger(value) ? value : value.toFixed(2)} ${typeSizeArr[unit]}`
}

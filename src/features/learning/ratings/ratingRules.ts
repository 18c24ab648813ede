import { ELearningTurnResultFull, ELearningType, ERatingType } from '@/services/ic/learning/codes'
import type { NewRating } from '@/services/ic/learning/rating'
import type { LearningSubject } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'

export type Rated = 'subject' | 'lecturer'
export type HasRated = Record<Rated, boolean>
/** 0 stars are none. */
export type Opinion = { rating: number; description: string }
export type RatingDraft = Record<Rated, Opinion> & { isHidden: boolean }

const noOpinion = { rating: 0, description: '' }
export const noDraft: RatingDraft = { subject: noOpinion, lecturer: noOpinion, isHidden: false }

/** The first decimal decides: from 4 on it counts as a star, and 5 to 7 may be drawn as half of one. */
export function starKind(star: number, rating: number, hasHalves?: boolean) {
  const tenths = Number(String(rating).split('.')[1]?.[0] ?? 0)
  if (hasHalves && tenths > 4 && tenths < 8 && star === Math.round(rating)) return 'half'
  return star <= rating + (tenths < 4 ? 0 : 1) ? 'full' : 'empty'
}

export const isClassTurn = (turn: LearningTurn) => turn.learningType === ELearningType.class_opening

/** Passed or not. */
export const hasFinished = (result?: number) =>
  result === ELearningTurnResultFull.successful || result === ELearningTurnResultFull.failed

/** Of the lecturer's assignment. A turn may name it in either place. */
export const lecturerIdOf = ({ classroom, lecturerBySubjectId }: LearningTurn) =>
  classroom?.lecturerBySubject?.id ?? lecturerBySubjectId

export function unratedOf(turn: LearningTurn, hasRated: HasRated) {
  const parts: Rated[] = isClassTurn(turn) && lecturerIdOf(turn) ? ['subject', 'lecturer'] : ['subject']
  return parts.filter(part => !hasRated[part])
}

/** What is sent after a turn: the parts that weren't rated before and have stars now. */
export function turnRatings(turn: LearningTurn, parts: Rated[], draft: RatingDraft) {
  const body: Partial<Record<Rated, NewRating>> = {}
  for (const part of parts.filter(part => draft[part].rating)) {
    body[part] = {
      type: ERatingType[part],
      subjectId: turn.subjectId ?? '',
      ...(part === 'lecturer' && { lecturerBySubjectId: lecturerIdOf(turn) }),
      ...draft[part],
      isHidden: draft.isHidden,
    }
  }
  return body
}

/** A turn doesn't always name its subject. */
export const withSubject = (turn: LearningTurn, subject?: LearningSubject | null) => ({
  ...turn,
  subjectId: turn.subjectId ?? subject?.id,
  subjectName: turn.subjectName ?? subject?.name,
})

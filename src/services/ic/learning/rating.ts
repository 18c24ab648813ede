import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type { Learner } from './learner.ts'

export type NewRating = {
  /** An `ERatingType`. */
  type: number
  subjectId: string
  lecturerBySubjectId?: string
  rating: number
  description?: string
  isHidden?: boolean
}

export type LndRating = NewRating & {
  id: string
  createdBy?: Id
  /** An anonymous rating has none. */
  createByInfo?: Learner | null
  createdAt?: string
  updatedAt?: string
  subject?: { id: string; name?: string } | null
}

/** Entry i names the field of a summary that counts the ratings of i + 1 stars. */
export const ratingStringToValue = [
  { label: 'oneStar' },
  { label: 'twoStar' },
  { label: 'threeStar' },
  { label: 'fourStar' },
  { label: 'fiveStar' },
] as const

export type LndRatingSummary = { [Name in 'totalRating' | (typeof ratingStringToValue)[number]['label']]?: number }
export type RatingList = { rating?: LndRatingSummary | null; ratingComments?: LndRating[] | null }

/** After a turn its lecturer is asked for as `lecturerid`, elsewhere as `lecturerId`; without either, the subject. */
export type RatingQuery = { classroomId?: string; lecturerid?: string; lecturerId?: Id }

export const ratingOperations = {
  getSubjectRating: get(
    'ic',
    '/rating/getSubjectRating',
    (query: { subjectId?: string; lecturerBySubjectId?: string; IsMe?: true }) => query,
    gives<{ data: RatingList }>,
  ),
  checkRating: get(
    'ic',
    '/rating/checkRating/:subjectId',
    (subjectId: string, query: RatingQuery = {}) => ({ subjectId, ...query }),
    gives<{ data: { result: boolean; learningResult?: number } }>,
  ),
  addRating: post('ic', '/rating/addRating', (rating: NewRating) => ({ $body: rating }), gives<Done>),
  addRatingMultiple: post(
    'ic',
    '/rating/addRatingMultiple',
    (ratings: { subject?: NewRating; lecturer?: NewRating }) => ({ $body: ratings }),
    gives<Done>,
  ),
  updateRating: post(
    'ic',
    '/rating/updateRating',
    (rating: Partial<LndRating> & Pick<LndRating, 'id' | 'rating'>) => ({ $body: rating }),
    gives<Done>,
  ),
  removeRating: post('ic', '/rating/removeRating', (id: string) => ({ id }), gives<Done>),
}

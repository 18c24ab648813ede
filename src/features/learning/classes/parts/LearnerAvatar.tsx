/*
 * Draws a learner's picture and name at the wanted size, and accepts a person who is missing.
 */
import { Avatar } from '@/kit/people/Avatar'
import { getAvatar } from '@/services/avatars'
import type { Learner } from '@/services/ic/learning/learner'

export const LearnerAvatar = ({ person, size }: { person?: Partial<Learner> | null; size?: number }) => (
  <Avatar picture={getAvatar(person?.zeniId, 'small')} name={person?.fullName} size={size} />
)

import type { Colleague } from '@/services/hr/employee'
import { ERMRiskType } from '@/services/tasks/risk/codes'
import type { RMFollower, RMTicket } from '@/services/tasks/risk/records'
import { checkMisAppropriate, isRiskAdmin } from '@/services/tasks/risk/rules'
import type { FollowerRow } from './feature'

export const rowOf = ({ zeniId, name, userId, userJobtitleName }: RMFollower): FollowerRow => ({
  zeniId,
  fullName: name,
  userId,
  jobtitleName: userJobtitleName,
})

export const followerOf = ({ zeniId, fullName, userId, jobtitleName }: FollowerRow): RMFollower => ({
  type: 2,
  zeniId,
  name: fullName,
  userJobtitleName: jobtitleName,
  userId,
})

/** `isAllow`: the service lets the user handle the ticket. */
export function mayManageFollowers(
  ticket: RMTicket,
  isAllow: boolean,
  me: Pick<Colleague, 'zeniId' | 'userId'>,
  roles: readonly string[] | undefined,
) {
  if (ticket.formData?.riskType === ERMRiskType.APPROPRIATE) return checkMisAppropriate(ticket, me, roles)
  const hasCreated = !!me.userId && ticket.packageCreating?.user_Code === me.userId
  return isAllow || hasCreated || isRiskAdmin(roles)
}

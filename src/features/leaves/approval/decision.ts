import { answerOf, failureText } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { VelmoraHr } from '@/services/hr'
import { ERequestStatus } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { pendingCancellation } from '../shared/requests'

/** A cancellation waits. The opener's word counts only where the leave names no request. */
export const isToCancel = (leave: Leave, isAnnounced?: boolean) =>
  !!pendingCancellation(leave) || (!!isAnnounced && !leave.requestLeave?.length)

/** The service wants a note, if only a space. */
const decideLeave = (leave: Leave, isYes: boolean, note = '') =>
  (isYes ? VelmoraHr.getLeavesApprove : VelmoraHr.getLeavesReject)(leave.id, note || ' ')

/** What an approver has read before deciding: nobody approves another leave, or undoes what a colleague has decided. */
function inList(leave: Leave) {
  // The lists may write days in another way than the leave itself.
  const { from, to } = shownTimes(leave)
  const days = [formatTime(from, 'YYYY-MM-DD HH:mm'), formatLocalTime(to, 'YYYY-MM-DD HH:mm')]
  return [leave.status, leave.leaveTypeName, leave.typeTimeLeave, leaveAmountText(leave), ...days, leave.reason || '']
}
const onPage = (leave: Leave) => [
  ...[...inList(leave), pendingCancellation(leave)?.id, leave.shiftName, leave.approverId],
  (leave.follower ?? []).map(({ employee }) => employee?.id),
]
const unchanged = (leave: Leave, part = onPage) => stillAs(leave, VelmoraHr.getLeavesDeatail(leave.id), part)

/**
 * Says yes or no to what is asked: the leave itself, or its cancellation. `unsettled` tells why the request still
 * waits although the leave has been cancelled.
 */
export async function decide(shown: Leave, isYes: boolean, note: string): Promise<{ unsettled?: string }> {
  const leave = await unchanged(shown)
  const request = pendingCancellation(leave)
  if (!request) {
    answerOf(await decideLeave(leave, isYes, note))
    return {}
  }
  const settle = async () => {
    const ApproverNote = note || (isYes ? 'ĐỒNG Ý PHIẾU YÊU CẦU' : 'TỪ CHỐI PHIẾU YÊU CẦU')
    const Status = isYes ? ERequestStatus.APPROVED : ERequestStatus.REJECT
    answerOf(await VelmoraHr.putEmployeeRequest({ ApproverNote, Id: request.id, Status }))
    return {}
  }
  if (!isYes || leave.status === ELeaveStatus.DENIED) return settle()
  answerOf(await decideLeave(leave, false, note))
  return settle().catch(caught => ({ unsettled: failureText(caught) }))
}

/** All at once. Gives those that stay undecided, each with its reason. */
export async function decideAll(leaves: Leave[], isYes: boolean) {
  const results = await Promise.allSettled(
    leaves.map(async leave => answerOf(await decideLeave(await unchanged(leave, inList), isYes))),
  )
  return leaves.flatMap(({ id }, index) => {
    const result = results[index]
    return result?.status === 'rejected' ? { id, reason: failureText(result.reason) } : []
  })
}

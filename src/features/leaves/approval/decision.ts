import { answerOf, failureText } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'

export const pendingRequest = ({ requestLeave }: Leave, type: number) =>
  requestLeave?.find(one => one.type === type && one.status === ERequestStatus.CREATE)
export const pendingCancellation = (leave: Leave) => pendingRequest(leave, ERequestType.REJECT_LEAVE)

/** A cancellation waits. The opener's word counts only where the leave names no request. */
export const isToCancel = (leave: Leave, isAnnounced?: boolean) =>
  !!pendingCancellation(leave) || (!!isAnnounced && !leave.requestLeave?.length)

/** The service wants a note, if only a space. */
const decideLeave = (leave: Leave, isYes: boolean, note = '') =>
  (isYes ? VelmoraHr.getLeavesApprove : VelmoraHr.getLeavesReject)(leave.id, note || ' ')

/**
 * Says yes or no to what is asked: the leave itself, or its cancellation. `unsettled` tells why the request still
 * waits although the leave has been cancelled.
 */
export async function decide(leave: Leave, isYes: boolean, note: string): Promise<{ unsettled?: string }> {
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
  const results = await Promise.allSettled(leaves.map(async leave => answerOf(await decideLeave(leave, isYes))))
  return leaves.flatMap(({ id }, index) => {
    const result = results[index]
    return result?.status === 'rejected' ? { id, reason: failureText(result.reason) } : []
  })
}

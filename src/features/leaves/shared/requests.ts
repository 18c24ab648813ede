import { ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { ELeaveStatus, leaveLook } from '@/services/hr/leave/leaveStatus'

/** A request of its owner on which nobody has decided yet. */
export const pendingRequest = ({ requestLeave }: Leave, type: number) =>
  requestLeave?.find(one => one.type === type && one.status === ERequestStatus.CREATE)
export const pendingCancellation = (leave: Leave) => pendingRequest(leave, ERequestType.REJECT_LEAVE)
export const mayAskToCancel = (leave: Leave) =>
  leaveLook(leave.status)?.ownerMay === 'cancel' && !pendingCancellation(leave)

/** It has the status of a denied one: only the latest request that was granted tells them apart. */
export const isCancelled = ({ status, requestLeave }: Leave) =>
  status === ELeaveStatus.DENIED &&
  requestLeave?.find(one => one.status === ERequestStatus.APPROVED)?.type === ERequestType.REJECT_LEAVE

/*
 * Reads from a leave's requests whether one still waits, and from this and the status whether its
 * owner may ask to cancel.
 */
import { ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveLook } from '@/services/hr/leave/leaveStatus'

/** A request of its owner on which nobody has decided yet. */
export const pendingRequest = ({ requestLeave }: Leave, type: number) =>
  requestLeave?.find(one => one.type === type && one.status === ERequestStatus.CREATE)
export const pendingCancellation = (leave: Leave) => pendingRequest(leave, ERequestType.REJECT_LEAVE)
/**
 * The status alone would allow a second request while the first is undecided.
 */
export const mayAskToCancel = (leave: Leave) =>
  leaveLook(leave.status)?.ownerMay === 'cancel' && !pendingCancellation(leave)

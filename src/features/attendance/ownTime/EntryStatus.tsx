/*
 * Draws the badge of a leave or a timekeeping from one table of looks, after translating a
 * timekeeping's status into that of a leave.
 */
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { EEmployeeTimekeeping } from '@/services/hr/attendance/timekeeping'
import { ELeaveStatus, leaveLook, leaveLooks } from '@/services/hr/leave/leaveStatus'

const { PENDING, APPROVED, DENIED } = ELeaveStatus
const { APPROVED: APPROVED_WORK, REJECTED } = EEmployeeTimekeeping

/** Leaves and timekeepings number their statuses differently, and look alike. */
export function EntryStatus({ status, isLeave }: { status: number; isLeave?: boolean }) {
  // Any other status gives undefined here and is shown as pending.
  const ofWork = { [APPROVED_WORK]: APPROVED, [REJECTED]: DENIED }[status]
  const look = isLeave ? leaveLook(status) : leaveLooks[ofWork ?? PENDING]
  return <StatusBadge {...(look ?? leaveLooks[PENDING]).timesheet} />
}

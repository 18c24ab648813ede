import { StatusBadge } from '@/kit/labels/StatusBadge'
import { EEmployeeTimekeeping } from '@/services/hr/attendance/timekeeping'

/** Leaves and timekeepings number their statuses differently. */
export function EntryStatus({ status, isLeave }: { status: number; isLeave?: boolean }) {
  if (status === (isLeave ? 3 : EEmployeeTimekeeping.REJECTED)) return <StatusBadge text="Từ chối" color="Red" />
  if (status === (isLeave ? 2 : EEmployeeTimekeeping.APPROVED)) return <StatusBadge text="Đã duyệt" color="Green" />
  return <StatusBadge text="Chưa duyệt" color="Orange" />
}

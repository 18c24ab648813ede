/*
 * Shows where a leave stands, with the approver's note unless it is blank.
 */
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import type { Leave } from '@/services/hr/leave/leave'
import { isCancelled, leaveLook } from '@/services/hr/leave/leaveStatus'

type StatusProps = { leave: Leave; isRequestLeave?: boolean }

export function Status({ leave, isRequestLeave }: StatusProps) {
  const { status, approverNote } = leave
  // A cancellation request hides the leave's own look. Below, isCancelled overrides the label
  // only, and the colour still comes from here.
  const look = isRequestLeave ? { label: 'Đề nghị huỷ', color: '#FF9500' } : leaveLook(status)?.page
  return (
    <Card>
      <Fact isBeside label="Trạng thái" text={isCancelled(leave) ? 'Đã hủy' : look?.label} color={look?.color} />
      {!!approverNote?.trim() && <Fact isBeside label="Ghi chú người duyệt" text={approverNote} />}
    </Card>
  )
}

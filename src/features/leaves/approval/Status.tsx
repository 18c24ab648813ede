import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { leaveLook } from '@/services/hr/leave/leaveStatus'

type StatusProps = { status: number; isRequestLeave?: boolean; approverNote?: string }

export function Status({ status, isRequestLeave, approverNote }: StatusProps) {
  const look = isRequestLeave ? { label: 'Đề nghị huỷ', color: '#FF9500' } : leaveLook(status)?.page
  return (
    <Card>
      <Fact isBeside label="Trạng thái" text={look?.label} color={look?.color} />
      {!!approverNote?.trim() && <Fact isBeside label="Ghi chú người duyệt" text={approverNote} />}
    </Card>
  )
}

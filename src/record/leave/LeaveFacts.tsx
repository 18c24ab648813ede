import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Fact, Facts } from '@/kit/page/Fact'
import type { LeaveFull } from '@/services/hr/attendance/ownTime'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { dayPartName } from '@/services/hr/leave/timeMode'

/** With `isRoomy`, shift and approver have a row each. */
export const LeaveFacts = ({ leave, isRoomy }: { leave: LeaveFull; isRoomy?: boolean }) => (
  <Facts>
    <Fact label="Lý do" text={leave.reason} />
    <Fact isHalf={!isRoomy} label="Ca làm việc" text={leave.shiftName} />
    <Fact isHalf={!isRoomy} label="Người duyệt" text={leave.approverName} />
    <Fact isHalf label="Loại phép" text={leave.leaveTypeName} />
    <Fact isHalf label="Thời gian nghỉ" text={dayPartName(leave.typeTimeLeave)} />
    <Fact isHalf label="Từ ngày" text={formatTime(shownTimes(leave).from, 'L HH:mm', true)} />
    <Fact isHalf label="Đến ngày" text={formatLocalTime(shownTimes(leave).to, 'L HH:mm', true)} />
    <Fact isHalf label="Tổng thời gian nghỉ" text={leaveAmountText(leave)} />
    {!!leave.sickName && <Fact isHalf label="Loại bệnh" text={leave.sickName} />}
  </Facts>
)

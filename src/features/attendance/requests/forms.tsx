import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Card } from '@/kit/page/Cards'
import { PersonRow } from '@/kit/people/PersonRow'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveLook } from '@/services/hr/leave/leaveStatus'
import { ELeaveUnit } from '@/services/hr/leave/terms'
import { dayPartName } from '@/services/hr/leave/timeMode'
import { statusArray } from '../approval/workStatus'
import { LineItem } from './LineItem'
import type { Subject } from './request'
import { ReadingSheet } from './sheets'

const pattern = 'DD/MM/YYYY HH:mm'
const between = (from?: string | null, to?: string | null) => from && to && `${from.slice(0, 5)} - ${to.slice(0, 5)}`

export function DetailLeave({ leave }: { leave: Leave }) {
  const [isOpen, setIsOpen] = useState(false)
  const followers = leave.follower ?? []
  const status = leaveLook(leave.status)?.request
  const unit = leave.leaveTypeUnit === ELeaveUnit.months ? 'tháng' : 'ngày'
  return (
    <Card title="Phiếu nghỉ phép">
      <LineItem title="Trạng thái" content={status?.title} contentColor={status?.color} />
      <LineItem title="Loại phép" content={leave.leaveTypeName} extraInfo={dayPartName(leave.typeTimeLeave)} />
      <LineItem title="Từ" content={formatLocalTime(leave.from, pattern, true)} />
      <LineItem title="Đến" content={formatLocalTime(leave.to, pattern, true)} />
      <LineItem title="Số phép" content={`${leave.actualLeavingTime} ${unit}`} />
      <LineItem title="Lý do nghỉ" content={leave.reason} readMore />
      <LineItem title="Người duyệt" content={leave.approver?.fullName ?? leave.approverName} />
      {!!leave.approverNote && <LineItem title="Ghi chú duyệt" content={leave.approverNote} readMore />}
      {followers.length > 0 && (
        <LineItem
          title="Người theo dõi"
          content={`${followers.length} người`}
          contentColor={colors.blue}
          handleClickText={() => setIsOpen(true)}
        />
      )}
      <ReadingSheet title="Người theo dõi" isOpen={isOpen} onClose={() => setIsOpen(false)}>
        {followers.map(({ employeeName, employee }, index) => (
          <PersonRow
            key={index}
            zeniId={employee?.zeniId}
            name={employeeName ?? employee?.fullName}
            text={employee?.jobtitleName ?? employee?.userId}
            onPress={undefined}
          />
        ))}
      </ReadingSheet>
    </Card>
  )
}

export const DetailWork = ({ work }: { work: Subject }) => (
  <Card title="Công cần tạo">
    <LineItem title="Đơn vị" content={work.departmentName} />
    <LineItem title="Ca làm việc" content={work.shiftName} />
    <LineItem title="Khung giờ" content={between(work.checkinTime, work.checkoutTime)} />
    <LineItem title="Giờ nghỉ" content={between(work.relaxBeginTime, work.relaxEndTime)} />
    <LineItem title="Giờ vào" content={formatLocalTime(work.checkin, pattern, true)} />
    <LineItem title="Giờ ra" content={formatLocalTime(work.checkout, pattern, true)} />
  </Card>
)

export function DetailApproveWork({ record, asked }: { record: TimekeepingDetail; asked?: Subject }) {
  const status = statusArray[record.status]
  const { value: department } = useLoad(() => VelmoraHr.getDepartmentsById(record.departmentId), [record.departmentId])
  const wish = (time?: string) => !!time && `Đề nghị duyệt ${formatLocalTime(time, 'HH:mm')}`
  return (
    <Card title="Thông tin chấm công">
      <LineItem title="Trạng thái" content={status?.title} contentColor={status?.color} />
      <LineItem title="Đơn vị" content={department?.name ?? record.departmentName} />
      <LineItem title="Ca làm việc" content={record.shiftName ?? record.shift?.name} />
      <LineItem
        title="Giờ chấm vào"
        content={formatTime(record.checkin, pattern, true)}
        extraInfo={wish(asked?.checkin)}
      />
      <LineItem
        title="Giờ chấm ra"
        content={formatTime(record.checkout, pattern, true)}
        extraInfo={wish(asked?.checkout)}
      />
      {!!record.employeeNoteIn && <LineItem title="Ghi chú vào ca" content={record.employeeNoteIn} readMore />}
      {!!record.employeeNoteOut && <LineItem title="Ghi chú ra ca" content={record.employeeNoteOut} readMore />}
    </Card>
  )
}

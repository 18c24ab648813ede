/*
 * Renders the reading cards of a request: the leave, the work to be created, or the recorded times
 * with the times that are asked for beneath them. The cards are given a leave, subject or record
 * that is already loaded. The two cards about work also look up the department by its id and
 * prefer the name found there to the one in their data. Nothing here decides on a request or
 * changes it.
 */
import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { clockedAt, formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LongFact } from '@/kit/page/LongFact'
import { PersonRow } from '@/kit/people/PersonRow'
import { ReadingSheet } from '@/kit/sheets/ReadingSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import type { Id } from '@/services/hr/employee'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { isCancelled, leaveLook } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { dayPartName } from '@/services/hr/leave/timeMode'
import { statusArray } from '../approval/workStatus'
import type { Subject } from './request'

const pattern = 'DD/MM/YYYY HH:mm'
/**
 * Keeps the first five characters of each time, so "08:00:00" and "17:00:00" become "08:00 -
 * 17:00". When either is missing or empty, that empty value comes back instead of half a range.
 */
const between = (from?: string | null, to?: string | null) => from && to && `${from.slice(0, 5)} - ${to.slice(0, 5)}`

const Remark = ({ text }: { text: string }) => <Text color="#987127" text={text} />

/**
 * A cancelled leave reads "Đã hủy" whatever title its status has, though the colour still comes
 * from the status. The name of the linked approver goes before the name that is stored on the
 * leave itself.
 */
export function DetailLeave({ leave }: { leave: Leave }) {
  const [isOpen, setIsOpen] = useState(false)
  // A leave may come without followers; the empty list lets the count and the sheet below work
  // without further checks.
  const followers = leave.follower ?? []
  const { from, to } = shownTimes(leave)
  // A status without a look leaves this undefined, and the card then has no title or colour to
  // show for it.
  const status = leaveLook(leave.status)?.request
  const dayPart = dayPartName(leave.typeTimeLeave)
  return (
    <Card title="Phiếu nghỉ phép">
      <Fact isBeside label="Trạng thái" text={isCancelled(leave) ? 'Đã hủy' : status?.title} color={status?.color} />
      <Fact isBeside label="Loại phép" text={leave.leaveTypeName}>
        {!!dayPart && <Remark text={dayPart} />}
      </Fact>
      <Fact isBeside label="Từ" text={formatLocalTime(from, pattern, true)} />
      <Fact isBeside label="Đến" text={formatLocalTime(to, pattern, true)} />
      <Fact isBeside label="Số phép" text={leaveAmountText(leave)} />
      <LongFact label="Lý do nghỉ" text={leave.reason} />
      <Fact isBeside label="Người duyệt" text={leave.approver?.fullName ?? leave.approverName} />
      {!!leave.approverNote?.trim() && <LongFact label="Ghi chú duyệt" text={leave.approverNote} />}
      {followers.length > 0 && (
        <Fact
          isBeside
          label="Người theo dõi"
          text={`${followers.length} người`}
          color={colors.blue}
          onPress={() => setIsOpen(true)}
        />
      )}
      <ReadingSheet title="Người theo dõi" isOpen={isOpen} onClose={() => setIsOpen(false)}>
        {followers.map(({ employeeName, employee }, index) => (
          <PersonRow
            key={index}
            zeniId={employee?.zeniId}
            name={employeeName || employee?.fullName}
            text={employee?.jobtitleName ?? employee?.userId}
            onPress={undefined}
          />
        ))}
      </ReadingSheet>
    </Card>
  )
}

/**
 * The id is the dependency, so another department is loaded when a card is given another request.
 * The result can be missing, which is why callers read the name with `?.` and have a second name
 * ready.
 */
const useDepartment = (id: Id) => useLoad(() => VelmoraHr.getDepartmentsById(id), [id]).value

/**
 * useDepartment is a hook called within the JSX. That works because this spot is reached on every
 * render; behind a condition like the one for the break, the order of hooks could change between
 * renders.
 */
export const DetailWork = ({ work }: { work: Subject }) => (
  <Card title="Công cần tạo">
    <Fact isBeside label="Đơn vị" text={useDepartment(work.departmentId)?.name ?? work.departmentName} />
    <Fact isBeside label="Ca làm việc" text={work.shiftName} />
    <Fact isBeside label="Khung giờ" text={between(work.checkinTime, work.checkoutTime)} />
    {/* A shift without a break is asked for with its middle as both ends. */}
    {work.relaxBeginTime !== work.relaxEndTime && (
      <Fact isBeside label="Giờ nghỉ" text={between(work.relaxBeginTime, work.relaxEndTime)} />
    )}
    <Fact isBeside label="Giờ vào" text={formatLocalTime(work.checkin, pattern, true)} />
    <Fact isBeside label="Giờ ra" text={formatLocalTime(work.checkout, pattern, true)} />
  </Card>
)

export function DetailApproveWork({ record, asked }: { record: TimekeepingDetail; asked?: Subject }) {
  // A status outside the array gives undefined, which the optional reads below let through.
  const status = statusArray[record.status]
  const department = useDepartment(record.departmentId)
  // Shows only hour and minute, so a time asked for after midnight doesn't tell its date. Without
  // a time it gives false and no remark appears, which also covers a record that is shown without
  // `asked`.
  const wish = (time?: string) => !!time && <Remark text={`Đề nghị duyệt ${formatLocalTime(time, 'HH:mm')}`} />
  return (
    <Card title="Thông tin chấm công">
      <Fact isBeside label="Trạng thái" text={status?.title} color={status?.color} />
      <Fact isBeside label="Đơn vị" text={department?.name ?? record.departmentName} />
      <Fact isBeside label="Ca làm việc" text={record.shiftName ?? record.shift?.name} />
      <Fact isBeside label="Giờ chấm vào" text={formatTime(clockedAt(record.checkin), pattern, true)}>
        {wish(asked?.checkin)}
      </Fact>
      <Fact isBeside label="Giờ chấm ra" text={formatTime(clockedAt(record.checkout), pattern, true)}>
        {wish(asked?.checkout)}
      </Fact>
      {!!record.employeeNoteIn && <LongFact label="Ghi chú vào ca" text={record.employeeNoteIn} />}
      {!!record.employeeNoteOut && <LongFact label="Ghi chú ra ca" text={record.employeeNoteOut} />}
    </Card>
  )
}

import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import type { DateValue } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { lateMinutes, spanBetween } from '@/core/time/workTime'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LongFact } from '@/kit/page/LongFact'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { getStatusSchedule } from '@/services/hr/attendance/schedule'
import { isClearedOf, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { REASON_OVERTIME, SCHEDULE_ARRAY } from '@/services/hr/overtime'
import type { ScheduleOvertime } from '@/services/hr/shifts/schedule'
import { breakHoursOf, hoursNumber } from '../shared/eventHours'
import type { ShiftDetailParams, ShiftInformation } from '../shared/scheduleEvent'
import { Flag } from './Flag'

const [blue, green] = ['#2161CC', '#1D7859']
const written = (time: DateValue, pattern: string) => formatLocalTime(time, pattern, true)
const clock = (time: DateValue) => written(time, 'HH:mm')

/** A name that doesn't come stays empty. */
async function loadNames({ departmentId, zeniId, workingAreaId }: ShiftInformation) {
  const [department, employee, areas] = await Promise.all([
    departmentId ? dataIfAny(VelmoraHr.getDepartmantID(departmentId)) : undefined,
    zeniId ? dataIfAny(VelmoraHr.getColleague(zeniId)) : undefined,
    workingAreaId ? dataIfAny(VelmoraHr.getWorkingAreas()) : undefined,
  ])
  const area = areas?.find(({ id }) => isSameId(id, workingAreaId))
  return { data: { department: department?.name, employee: employee?.fullName, area: area?.name } }
}

export default function ShiftDetail({ route }: ScreenProps<'rpzk_modalDetailShift'>) {
  const { type, status, shiftInformation } = route.params
  if (type === 'overtime')
    return (
      <Screen title="Chi tiết làm thêm" backIcon="x_close" scrolls>
        <Overtime {...(shiftInformation as ScheduleOvertime)} />
      </Screen>
    )
  const shift = shiftInformation as ShiftInformation
  const record = shift.employeeTimekeeping
  return (
    <Screen title="Chi tiết ca làm việc" backIcon="x_close" scrolls>
      <Shift type={type} status={status} shift={shift} />
      {record && <Clocked shift={shift} record={record} />}
      {type === 'approved' && <Approval {...record} />}
      {type === 'rejected' && <Refusal {...record} />}
    </Screen>
  )
}

function Shift({ type, status, shift }: Pick<ShiftDetailParams, 'type' | 'status'> & { shift: ShiftInformation }) {
  const names = useLoad(() => loadNames(shift), [shift]).value
  const { title, ...badge } = getStatusSchedule(type)
  const pause = breakHoursOf({ shiftInformation: shift })
  const onBlue = { color: colors.baseWhite, background: '#2979FF' }
  return (
    <Card title="Thông tin ca làm việc">
      <Fact isBeside label="Trạng thái">
        {title && <Flag {...badge} text={title} />}
      </Fact>
      <Fact isBeside label="Đơn vị" text={names?.department} />
      <Fact isBeside label="Nhân viên" text={shift.employeeName || names?.employee} />
      <Fact
        isBeside
        label="Ca"
        text={shift.start && `${clock(shift.start)} - ${clock(shift.end)}, ${written(shift.start, 'DD/MM/YYYY')}`}
      >
        {shift.isNightShift && <Text color={colors.text.tertiary} text="(Ca qua đêm)" />}
      </Fact>
      {pause !== undefined && (
        <Fact
          isBeside
          label="Nghỉ giữa ca"
          text={`${shift.relaxBeginTime} - ${shift.relaxEndTime} (${hoursNumber(pause)}h)`}
        />
      )}
      <Fact isBeside label="Loại ca" text={shift.typeShiftName || 'Ca chuẩn'}>
        {status?.includes('support') && (
          <Flag {...onBlue} icon={<Svg_v2.icon_duplicate_user_disable />} text="Đi hỗ trợ cửa hàng khác" />
        )}
        {status?.includes('fromRequest') && (
          <Flag {...onBlue} icon={<Svg_v2.icon_use_plush size={16} />} text="Chấm công nhân viên yêu cầu tạo" />
        )}
      </Fact>
      {!!names?.area && <Fact isBeside label="Khu vực làm việc" text={names.area} />}
      {type !== 'approved' && <LongFact label="Ghi chú" text={shift.description} />}
    </Card>
  )
}

const Warning = ({ text }: { text: string }) => (
  <Flag color="#021337" background="#FDBD41" icon={<Svg_v2.icon_warring_ip_black />} text={text} />
)

function Clocked({ shift, record }: { shift: ShiftInformation; record: Partial<Timekeeping> }) {
  const { checkin, checkout, checkinNote, checkoutNote } = record
  const isLate =
    !!shift.start && !isClearedOf('isLate', record) && lateMinutes(spanBetween(shift.start, shift.end), checkin) > 0
  return (
    <Card title="Thông tin chấm công">
      <Fact isBeside icon="arrow_circle_right" label="Giờ chấm vào" color={blue} text={clock(checkin)}>
        {isLate && <Text color="#CA4E4A" text="(Đi trễ)" />}
        {!!checkin && shift.isCheckInLocation && <Warning text="Chấm công ngoài IP/vị trí cho phép" />}
      </Fact>
      {!!checkinNote && <LongFact icon="note" label="Ghi chú" text={checkinNote} />}
      <Fact isBeside icon="arrow_circle_left" label="Giờ chấm ra" color={blue} text={clock(checkout) || 'Chưa chấm ra'}>
        {!!checkout && shift.isCheckOutLocation && <Warning text="Kết ca ngoài IP/vị trí cho phép" />}
      </Fact>
      {!!checkoutNote && <LongFact icon="note" label="Ghi chú" text={checkoutNote} />}
    </Card>
  )
}

const decidedAt = (time: DateValue) => written(time, 'DD/MM/YYYY, HH:mm')

function Approval(record: Partial<Timekeeping>) {
  const { approverName, approvedDate, approveIn, approveOut, approvedWorkingHours: hours, approverNote } = record
  const total = typeof hours === 'number' ? `${Number(hours.toFixed(2))}h` : undefined
  return (
    <Card title="Thông tin duyệt">
      <Fact isBeside icon="user" label="Người duyệt" color={blue} text={approverName} />
      <Fact isBeside icon="calendar" label="Ngày duyệt" color={blue} text={decidedAt(approvedDate)} />
      <Fact isBeside icon="arrow_circle_right" label="Giờ duyệt vào" color={green} text={clock(approveIn)} />
      <Fact isBeside icon="arrow_circle_right" label="Giờ duyệt ra" color={green} text={clock(approveOut)} />
      <Fact isBeside icon="arrow_circle_left" label="Tổng thời gian duyệt" color={green} text={total} />
      {!!approverNote && <LongFact icon="note" label="Ghi chú" text={approverNote} />}
    </Card>
  )
}

const Refusal = ({ approverName, approvedDate, approverNote }: Partial<Timekeeping>) => (
  <Card title="Thông tin từ chối">
    <Fact isBeside icon="user" label="Người từ chối" color={blue} text={approverName} />
    <Fact isBeside icon="calendar" label="Ngày từ chối" color={blue} text={decidedAt(approvedDate)} />
    {!!approverNote && <LongFact icon="note" label="Lý do" text={approverNote} />}
  </Card>
)

function Overtime(overtime: ScheduleOvertime) {
  const { employee, approver, approvedFrom, approvedTo, approvedDate, actualTotal, relaxTime } = overtime
  const names = useLoad(() => loadNames({ zeniId: employee?.fullName ? undefined : employee?.zeniId }), []).value
  const moment = (time: DateValue) => written(time, 'HH:mm DD [thg] MM, YYYY')
  return (
    <>
      <Card title="Thông tin làm thêm">
        <Fact isBeside label="Nhân viên" text={employee?.fullName || names?.employee} />
        <Fact
          isBeside
          label="Lịch làm thêm"
          text={SCHEDULE_ARRAY.find(({ id }) => isSameId(id, overtime.scheduleId))?.name}
        />
        <Fact isBeside label="Ngày làm thêm" text={written(approvedFrom, 'DD [thg] MM, YYYY')} />
        <Fact isBeside label="Làm từ" text={moment(approvedFrom)} />
        <Fact isBeside label="Làm đến" text={moment(approvedTo)} />
        <Fact isBeside label="Tổng thời gian làm thêm" text={`${hoursNumber(actualTotal ?? 0)} giờ`} />
        <Fact isBeside label="Tổng thời gian nghỉ giữa ca" text={`${hoursNumber(relaxTime ?? 0)} giờ`} />
      </Card>
      <Card title="Thông tin duyệt">
        <Fact isBeside label="Người duyệt" text={approver?.fullName} />
        <Fact isBeside label="Ngày duyệt" text={moment(approvedDate)} />
        <Fact isBeside label="Ghi chú của người duyệt" text={overtime.approveNote} />
      </Card>
      <Card title="Lý do làm thêm">
        <Fact
          isBeside
          label="Loại lý do"
          text={REASON_OVERTIME.find(({ id }) => isSameId(id, overtime.typeReason))?.name}
        />
        <Fact isBeside label="Chi tiết lý do" text={overtime.reasonDetail} />
      </Card>
    </>
  )
}

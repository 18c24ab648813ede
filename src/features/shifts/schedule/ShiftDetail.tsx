import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import type { DateValue } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { lateMinutes, spanBetween } from '@/core/time/workTime'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Card } from '@/kit/page/Cards'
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
import { Flag, Line, Note } from './DetailRows'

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
  const area = areas?.find(({ id }) => id === workingAreaId)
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
      <Line label="Trạng thái" value={title && <Flag {...badge} text={title} />} />
      <Line label="Đơn vị" value={names?.department} />
      <Line label="Nhân viên" value={shift.employeeName || names?.employee} />
      <Line
        label="Ca"
        value={shift.start && `${clock(shift.start)} - ${clock(shift.end)}, ${written(shift.start, 'DD/MM/YYYY')}`}
      >
        {shift.isNightShift && <Text color={colors.text.tertiary} text="(Ca qua đêm)" />}
      </Line>
      {pause !== undefined && (
        <Line label="Nghỉ giữa ca" value={`${shift.relaxBeginTime} - ${shift.relaxEndTime} (${hoursNumber(pause)}h)`} />
      )}
      <Line label="Loại ca" value={shift.typeShiftName || 'Ca chuẩn'}>
        {status?.includes('support') && (
          <Flag {...onBlue} icon={<Svg_v2.icon_duplicate_user_disable />} text="Đi hỗ trợ cửa hàng khác" />
        )}
        {status?.includes('fromRequest') && (
          <Flag {...onBlue} icon={<Svg_v2.icon_use_plush size={16} />} text="Chấm công nhân viên yêu cầu tạo" />
        )}
      </Line>
      {!!names?.area && <Line label="Khu vực làm việc" value={names.area} />}
      {type !== 'approved' &&
        (shift.description ? <Note hasIcon={false} text={shift.description} /> : <Line label="Ghi chú" />)}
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
      <Line icon="arrow_circle_right" label="Giờ chấm vào" color={blue} value={clock(checkin)}>
        {isLate && <Text color="#CA4E4A" text="(Đi trễ)" />}
        {!!checkin && shift.isCheckInLocation && <Warning text="Chấm công ngoài IP/vị trí cho phép" />}
      </Line>
      {!!checkinNote && <Note text={checkinNote} />}
      <Line icon="arrow_circle_left" label="Giờ chấm ra" color={blue} value={clock(checkout) || 'Chưa chấm ra'}>
        {!!checkout && shift.isCheckOutLocation && <Warning text="Kết ca ngoài IP/vị trí cho phép" />}
      </Line>
      {!!checkoutNote && <Note text={checkoutNote} />}
    </Card>
  )
}

const decidedAt = (time: DateValue) => written(time, 'DD/MM/YYYY, HH:mm')

function Approval(record: Partial<Timekeeping>) {
  const { approverName, approvedDate, approveIn, approveOut, approvedWorkingHours: hours, approverNote } = record
  const total = typeof hours === 'number' ? `${Number(hours.toFixed(2))}h` : undefined
  return (
    <Card title="Thông tin duyệt">
      <Line icon="user" label="Người duyệt" color={blue} value={approverName} />
      <Line icon="calendar" label="Ngày duyệt" color={blue} value={decidedAt(approvedDate)} />
      <Line icon="arrow_circle_right" label="Giờ duyệt vào" color={green} value={clock(approveIn)} />
      <Line icon="arrow_circle_right" label="Giờ duyệt ra" color={green} value={clock(approveOut)} />
      <Line icon="arrow_circle_left" label="Tổng thời gian duyệt" color={green} value={total} />
      {!!approverNote && <Note text={approverNote} />}
    </Card>
  )
}

const Refusal = ({ approverName, approvedDate, approverNote }: Partial<Timekeeping>) => (
  <Card title="Thông tin từ chối">
    <Line icon="user" label="Người từ chối" color={blue} value={approverName} />
    <Line icon="calendar" label="Ngày từ chối" color={blue} value={decidedAt(approvedDate)} />
    {!!approverNote && <Note label="Lý do" text={approverNote} />}
  </Card>
)

function Overtime(overtime: ScheduleOvertime) {
  const { employee, approver, approvedFrom, approvedTo, approvedDate, actualTotal, relaxTime } = overtime
  const names = useLoad(() => loadNames({ zeniId: employee?.fullName ? undefined : employee?.zeniId }), []).value
  const moment = (time: DateValue) => written(time, 'HH:mm DD [thg] MM, YYYY')
  return (
    <>
      <Card title="Thông tin làm thêm">
        <Line label="Nhân viên" value={employee?.fullName || names?.employee} />
        <Line label="Lịch làm thêm" value={SCHEDULE_ARRAY.find(({ id }) => id === overtime.scheduleId)?.name} />
        <Line label="Ngày làm thêm" value={written(approvedFrom, 'DD [thg] MM, YYYY')} />
        <Line label="Làm từ" value={moment(approvedFrom)} />
        <Line label="Làm đến" value={moment(approvedTo)} />
        <Line label="Tổng thời gian làm thêm" value={`${hoursNumber(actualTotal ?? 0)} giờ`} />
        <Line label="Tổng thời gian nghỉ giữa ca" value={`${hoursNumber(relaxTime ?? 0)} giờ`} />
      </Card>
      <Card title="Thông tin duyệt">
        <Line label="Người duyệt" value={approver?.fullName} />
        <Line label="Ngày duyệt" value={moment(approvedDate)} />
        <Line label="Ghi chú của người duyệt" value={overtime.approveNote} />
      </Card>
      <Card title="Lý do làm thêm">
        <Line label="Loại lý do" value={REASON_OVERTIME.find(({ id }) => isSameId(id, overtime.typeReason))?.name} />
        <Line label="Chi tiết lý do" value={overtime.reasonDetail} />
      </Card>
    </>
  )
}

import { isSameId } from '@/core/isSameId'
import { type DateValue, dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import type { ScheduleKind } from '@/services/hr/attendance/schedule'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import { breakHoursOf, hoursNumber, wholeShiftOf } from './eventHours'
import type { ScheduleEvent, ScheduleMark } from './scheduleEvent'

/** In the list of days; on a time grid; in the store's week. */
export type CardSet = 'list' | 'full' | 'compact'

/** What a card says, from top to bottom. */
export type CardContent = {
  ink: string
  band?: { color: string; ink: string; name?: string; icon?: number }
  heading?: string
  time: string
  area?: string
  hours?: string
  breakHours?: string
  night?: string
  marks?: ScheduleMark[]
  markColor?: string
  clocked?: { checkIn: string; checkOut: string }
  approvedHours?: string
  refusal?: string
  note?: string | null
  isNoteFaded?: boolean
}

const [blue, white, dark] = ['#2161CC', '#FFFFFF', '#021337']
const onPale = { ink: blue, band: '#7FAFFF', markColor: '#2979FF' }
const colours: { [Kind in ScheduleKind]?: typeof onPale } = {
  new: onPale,
  inShift: onPale,
  waiting: { ink: white, band: '#2161CC', markColor: white },
  approved: { ink: white, band: '#1D7859', markColor: white },
  rejected: { ink: white, band: '#CA4E4A', markColor: white },
}

const clock = (time: DateValue) => formatLocalTime(time, 'HH:mm')
const hoursText = (hours: number | undefined) => (typeof hours === 'number' ? `${hoursNumber(hours)}h` : undefined)
const calculatorDate = (start: DateValue, end: DateValue) => Number(dayjs(end).diff(start, 'hour', true).toFixed(2))

function overtimeContent({ dataOvertime }: ScheduleEvent, set: CardSet): CardContent {
  const { approvedFrom, approvedTo, actualTotal, relaxTime, approveNote } = dataOvertime ?? {}
  return {
    ink: dark,
    heading: 'LÀM THÊM',
    time: approvedFrom && approvedTo ? `${clock(approvedFrom)} - ${clock(approvedTo)}` : '-',
    hours: hoursText(actualTotal),
    breakHours: hoursText(relaxTime || undefined),
    note: set === 'full' ? approveNote : undefined,
  }
}

/** The hours of a card before its break is taken off. */
function totalOf(event: ScheduleEvent, set: CardSet) {
  const { type, totalHours, startDate, endDate } = event
  if (set === 'compact') return calculatorDate(startDate, endDate)
  const { totalTime } = wholeShiftOf(event)
  if (set === 'full') return type === 'waiting' ? totalHours || Math.floor(totalTime) : totalTime
  return type === 'new' || type === 'inShift' ? totalTime : totalHours || totalTime
}

/** In the list both pieces have the hours of the whole shift; on a grid their place tells them apart. */
const nightText = ({ startDate, nightShiftStartDate = startDate }: ScheduleEvent, set: CardSet) =>
  set === 'list' && startDate > nightShiftStartDate ? '*Ca qua đêm, từ hôm qua' : '*Ca qua đêm'

/** Nothing for a leave or a holiday. */
export function cardContent(event: ScheduleEvent, set: CardSet, areas?: WorkingArea[]): CardContent | undefined {
  const { type, checkInTime, checkOutTime, shiftInformation } = event
  if (type === 'overtime') return overtimeContent(event, set)
  const colour = colours[type]
  if (!colour) return undefined

  const { ink, markColor } = colour
  const isCompact = set === 'compact'
  const pause = breakHoursOf(event)
  const total = totalOf(event, set)
  const beginsAtCheckIn = checkInTime && type === { list: 'rejected', compact: 'waiting', full: undefined }[set]
  const approvedHours = shiftInformation?.employeeTimekeeping?.approvedWorkingHours
  const band = {
    color: isCompact && type === 'new' ? '#EAF2FF' : colour.band,
    ink,
    name: event.typeShiftName,
    icon: event.typeIcon,
  }
  const content: CardContent = {
    ink,
    markColor,
    band: event.typeShift === 2 ? band : undefined,
    time: beginsAtCheckIn
      ? `${clock(checkInTime)} - ${clock(event.nightShiftEndDate ?? event.endDate)}`
      : wholeShiftOf(event).title,
    area: type === 'waiting' ? undefined : areas?.find(({ id }) => isSameId(id, shiftInformation?.workingAreaId))?.name,
    hours: hoursText(Math.max(0, total - (pause ?? 0))),
    breakHours: isCompact && type === 'waiting' && pause !== undefined ? `(${Math.abs(total)}h) ` : hoursText(pause),
    night: event.isNightShift && !(isCompact && type === 'rejected') ? nightText(event, set) : undefined,
    marks: !isCompact || type === 'rejected' ? event.status : undefined,
  }
  if (isCompact) return content

  if (type === 'inShift' || type === 'waiting')
    content.clocked = { checkIn: clock(checkInTime) || '-', checkOut: clock(checkOutTime) || 'Chưa chấm ra' }
  if (type === 'rejected') content.refusal = event.approverNote || (set === 'list' ? '-' : undefined)
  else if (set === 'full') Object.assign(content, { note: event.description, isNoteFaded: type !== 'new' })
  else if (type === 'approved' && approvedHours) content.approvedHours = `${approvedHours.toFixed(2)}h`
  return content
}

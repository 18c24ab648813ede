import type { Dayjs } from 'dayjs'
import { dayjs } from '@/core/time/day'
import { clockedAt, readUtc } from '@/core/time/formatTime'
import { getTimeObjByTimeFrames } from '@/core/time/shiftHours'
import {
  clampToWindow,
  earlyMinutes,
  lateMinutes,
  minutesIn,
  minutesPastEnd,
  type Span,
  setTimeForDate,
  shiftWindow,
  spanInWindow,
  spanOn,
  timeInWindow,
  workedMinutes,
} from '@/core/time/workTime'
import type { OverTimeMember } from '@/services/hr/attendance/approval'
import type { RequestedWork, Timekeeping, TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import { isDecided } from '../approval/workStatus'

/** "HH:mm", both. */
export type Times = { timeIn: string; timeOut: string }

/** A timekeeping record or an overtime check-in on real local dates, as the manager's editor needs it. */
export type Clocked = {
  status: number
  /** The shift, or the approved overtime. */
  frame?: Span
  checkIn?: Dayjs
  checkOut?: Dayjs
  approvedIn?: Dayjs
  approvedOut?: Dayjs
  /** What the editor begins with. */
  proposal: Times & { isLate: boolean; isEarly: boolean }
  spanOf: (times: Times) => Span
  minutesOf: (times: Times) => number
}

const fromUtc = (text?: string | null) => (text ? readUtc(clockedAt(text)) : undefined)
const fromLocal = (text?: string | null) => (text ? dayjs(text) : undefined)
const timesOf = (start?: Dayjs, end?: Dayjs): Times => ({
  timeIn: start?.format('HH:mm') ?? '00:00',
  timeOut: end?.format('HH:mm') ?? '00:00',
})

/** How the service wants an approved time. */
export const sentText = (moment: Dayjs) => moment.format('YYYY-MM-DD HH:mm')
export const shownText = (moment?: Dayjs) => moment?.format('HH:mm:ss - DD/MM/YYYY')

function clampedTimes(frame: Span | undefined, checkIn?: Dayjs, checkOut?: Dayjs) {
  if (!frame) return timesOf(checkIn, checkOut)
  const { start, end } = clampToWindow(frame, checkIn, checkOut)
  return timesOf(start, end)
}

export type FramedRecord = Pick<
  Timekeeping,
  'status' | 'checkin' | 'checkout' | 'approveIn' | 'approveOut' | 'isLate' | 'isEarly'
> &
  Pick<RequestedWork, 'checkinTime' | 'checkoutTime' | 'relaxBeginTime' | 'relaxEndTime'>

/** The times of an employee's request are local; clocked ones are UTC. */
export function clockedOfRecord(record: FramedRecord, isRequest = false): Clocked {
  const { status, checkinTime, checkoutTime } = record
  const [checkIn, checkOut] = [record.checkin, record.checkout].map(isRequest ? fromLocal : fromUtc)
  const [approvedIn, approvedOut] = [record.approveIn, record.approveOut].map(fromLocal)
  const frame =
    checkinTime && checkoutTime
      ? shiftWindow(checkIn ?? setTimeForDate(undefined, checkinTime), checkinTime, checkoutTime)
      : undefined
  // A rejection stores no times.
  const proposal =
    isDecided(status) && approvedIn
      ? { ...timesOf(approvedIn, approvedOut), isLate: !!record.isLate, isEarly: !!record.isEarly }
      : isRequest
        ? // Whoever asks for half a shift is neither late nor early: only the manager marks that.
          { ...timesOf(checkIn, checkOut), isLate: false, isEarly: false }
        : {
            ...clampedTimes(frame, checkIn, checkOut),
            isLate: !!frame && lateMinutes(frame, checkIn) > 0,
            isEarly: !!frame && earlyMinutes(frame, checkOut) > 0,
          }
  // What was asked for may begin long before the shift.
  const window = isRequest && frame && checkIn && checkOut ? { start: checkIn, end: checkOut } : frame
  const isWholeDay = !frame && !!checkIn?.add(1, 'day').isSame(checkOut, 'minute')
  const spanOf = ({ timeIn, timeOut }: Times) => {
    if (window) return spanInWindow(window, timeIn, timeOut)
    const span = spanOn(checkIn, timeIn, timeOut)
    // Equal times are no work, unless they were a day apart.
    return isWholeDay && timeIn === timeOut ? { ...span, end: span.end.add(1, 'day') } : span
  }
  const minutesOf = (times: Times) => workedMinutes(spanOf(times), record.relaxBeginTime, record.relaxEndTime)
  return { status, frame, checkIn, checkOut, approvedIn, approvedOut, proposal, spanOf, minutesOf }
}

/**
 * A record with the times and the break that its shift had on that day. Who comes after midnight works the night that
 * began the day before, and who comes before midnight may be early for the next day. Work on a day without a frame has
 * none.
 */
export function withFrame(found: TimekeepingDetail) {
  const day = readUtc(clockedAt(found.checkin || new Date()))
  const framed = [0, -1, 1]
    .map(days => day.add(days, 'day'))
    .map(near => ({ near, record: getTimeObjByTimeFrames(found, near) }))
    .find(({ near, record }) => clockedOfRecord(record).frame?.start.isSame(near, 'day'))
  return framed?.record ?? found
}

export function clockedOfOverTime(entry: OverTimeMember): Clocked & { frame: Span } {
  const { status, isLate, isEarly, ...own } = entry.overTimeCheckIn
  const [checkIn, checkOut] = [own.checkIn, own.checkOut].map(fromUtc)
  const [approvedIn, approvedOut] = [own.approvedIn, own.approvedOut].map(fromLocal)
  const [start, end] = [entry.approvedFrom ?? entry.from, entry.approvedTo ?? entry.to]
  const frame = { start: readUtc(clockedAt(start)), end: readUtc(clockedAt(end)) }
  const isOpen = !isDecided(status)
  const proposal = {
    // A rejection stores no times.
    ...(!isOpen && approvedIn ? timesOf(approvedIn, approvedOut) : clampedTimes(frame, checkIn, checkOut)),
    isLate: !!isLate || (isOpen && lateMinutes(frame, checkIn) > 0),
    isEarly: isOpen ? earlyMinutes(frame, checkOut) > 0 : !!isEarly,
  }
  // Each time lies where it is nearest to the overtime, so an end just before the start is no time, not a whole day.
  const spanOf = ({ timeIn, timeOut }: Times) => ({
    start: timeInWindow(frame, timeIn),
    end: timeInWindow(frame, timeOut),
  })
  const minutesOf = (times: Times) => Math.max(0, minutesIn(spanOf(times)) - Math.round((entry.relaxTime ?? 0) * 60))
  return { status, frame, checkIn, checkOut, approvedIn, approvedOut, proposal, spanOf, minutesOf }
}

/** How many of the approved hours lie after the end of the shift. */
export const getOutSideTime = ({ frame }: Clocked, end: Dayjs | undefined, hours: number) =>
  frame ? Math.min(hours, minutesPastEnd(frame, end) / 60) : 0

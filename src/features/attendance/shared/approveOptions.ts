import { dayjs } from '@/core/time/day'
import { minutesText, shortMinutesText } from '@/core/time/hoursText'
import { getTimeCheckIn, settupWeed, type Timeframe } from '@/core/time/shiftHours'
import { halvesOf, minutesIn, type Span, spanOn, workedMinutes } from '@/core/time/workTime'
import type { Shift } from '@/services/hr/attendance/shift'

const [custom, whole, firstHalf, secondHalf, half] = [0, 1, 2, 3, 4]

export type ApproveOption = { id: number; name: string }
const option = (id: number, name: string): ApproveOption => ({ id, name })

export const customOption = option(custom, 'Tùy chọn')
const wholeShift = option(whole, 'Duyệt nguyên ca')
const wholeDay = option(whole, 'Duyệt nguyên ngày')

const byApproveType: Record<number, ApproveOption[]> = {
  1: [customOption],
  2: [wholeShift, customOption],
  3: [wholeShift, option(half, 'Duyệt nửa ca'), customOption],
  4: [wholeShift, option(firstHalf, 'Duyệt nửa ca đầu'), option(secondHalf, 'Duyệt nửa ca sau'), customOption],
  5: [wholeDay, customOption],
  6: [wholeDay, option(firstHalf, 'Duyệt nửa ngày')],
  7: [wholeDay, option(firstHalf, 'Duyệt buổi sáng'), option(secondHalf, 'Duyệt buổi chiều'), customOption],
}
export const optionsOf = (shift: Shift | undefined) => byApproveType[shift?.approveType ?? 0] ?? []

export const frameOn = (shift: Shift | undefined, day: string) =>
  shift?.timeframes?.find(frame => frame[settupWeed(day).isDay])

/** "HH:mm", both. */
export type Times = { checkIn: string; checkOut: string }

/** What would be recorded. Without a `total` the check-out isn't after the check-in. */
export type ApprovedTime = { span: Span; total?: string }

/** The time that an option approves of a frame on a day; `edited` are the manager's own times. */
export function approvedTime(frame: Timeframe, day: string, { id }: ApproveOption, edited?: Times): ApprovedTime {
  const { relaxBeginTime, relaxEndTime, totalRelax = 0 } = frame
  const [from, to] = [frame.checkInTime || '00:00', frame.checkOutTime || '00:00']
  const shift = spanOn(day, from, to)
  const placed = (time: string) => dayjs(getTimeCheckIn(time, !!frame.isOvernight, day, from, to))
  const [first, second] = halvesOf(
    shift,
    id === half && relaxBeginTime === '00:00' ? null : relaxBeginTime,
    relaxEndTime,
  )
  const span = edited
    ? { start: placed(edited.checkIn), end: placed(edited.checkOut) }
    : ({ [firstHalf]: first, [half]: first, [secondHalf]: second }[id] ?? shift)
  if (minutesIn(span) <= 0) return { span }

  const minutes = workedMinutes(span, relaxBeginTime, relaxEndTime)
  if (edited) return { span, total: minutesText(minutes) }
  // Some frames only say how long their break is, not when.
  const unplaced = span === shift && minutes === minutesIn(shift) ? Math.round(totalRelax * 60) : 0
  return { span, total: shortMinutesText(Math.max(0, minutes - unplaced)) }
}

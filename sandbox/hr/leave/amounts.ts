/*
 * Turns a requested period of leave into an amount and weighs it against the balance. `askedOf`
 * checks the raw input and gives the `Asked` that the other functions take. `chargedShifts` walks
 * the days and prices each shift, `amountOf` adds those prices up or counts months, and `splitAt`
 * walks the same shifts to find where the balance runs out.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { type Span, spanOn, workedMinutes } from '../../../src/core/time/workTime.ts'
import type { Shift } from '../../../src/services/hr/attendance/shift.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import { ELeaveUnit } from '../../../src/services/hr/leave/terms.ts'
import { Refusal } from '../../service.ts'
import { holidays } from '../attendance/records.ts'
import { clockOfLocal, dayOf, frameOn, jobShifts } from '../attendance/shifts.ts'
import { leaves } from './records.ts'
import type { KeptLeaveType } from './types.ts'

/**
 * Four decimals hide the noise of floating point sums, so that an amount can be compared with a
 * balance.
 */
export const rounded = (amount: number) => Math.round(amount * 10_000) / 10_000

export type Asked = { span: Span; shift: Shift; isHalf: boolean; isHourly: boolean; unit: number }

export function askedOf(from: string, to: string, shiftId: unknown, mode: number, isHourly: boolean, unit: number) {
  const span = { start: clockOfLocal(from), end: clockOfLocal(to) }
  // An empty period is refused too, and the limit of two years below also bounds the day by day
  // walk in `chargedShifts`.
  if (!span.end.isAfter(span.start)) throw new Refusal('Thời gian kết thúc phải sau thời gian bắt đầu')
  if (span.end.diff(span.start, 'year') >= 2) throw new Refusal('Một phiếu nghỉ phép phải ngắn hơn hai năm')
  const shift = jobShifts.find(({ id }) => isSameId(id, shiftId))
  if (!shift) throw new Refusal('Vui lòng chọn ca làm việc')
  // An hourly leave is never a half one, whatever mode came with it.
  return { span, shift, isHalf: !isHourly && mode >= 2, isHourly, unit } satisfies Asked
}

/**
 * Compares the first ten letters as text, with both ends of the holiday included.
 */
const isHoliday = (day: string) =>
  holidays.all().some(({ fromTime, toTime }) => fromTime.slice(0, 10) <= day && day <= toTime.slice(0, 10))

/** The shifts that a period touches, each with its cost in days. A short one, like the office's Saturday, is half a day. */
export function chargedShifts({ span, shift, isHalf, isHourly }: Asked) {
  const charged: (Span & { days: number })[] = []
  // Starts a day early, so that a shift of the day before which still reaches into the period is
  // seen. One that doesn't is dropped by the overlap check.
  for (let day = span.start.startOf('day').subtract(1, 'day'); day.isBefore(span.end); day = day.add(1, 'day')) {
    const frame = frameOn(shift, dayOf(day))
    if (!frame || isHoliday(dayOf(day))) continue
    const whole = spanOn(day, frame.checkInTime, frame.checkOutTime)
    const start = whole.start.isAfter(span.start) ? whole.start : span.start
    const end = whole.end.isBefore(span.end) ? whole.end : span.end
    if (!end.isAfter(start)) continue
    const hoursIn = (part: Span) => workedMinutes(part, frame.relaxBeginTime, frame.relaxEndTime) / 60
    const full = hoursIn(whole) > 4 ? 1 : 0.5
    // A touched shift costs its full price however little of it is taken; just the hourly kind
    // counts real hours. Two hours cost 2 / 8 = 0.25, half of a long shift 0.5, half of a short
    // one 0.25.
    charged.push({ start, end, days: isHourly ? hoursIn({ start, end }) / 8 : isHalf ? full / 2 : full })
  }
  return charged
}

export function amountOf(asked: Asked) {
  const { start, end } = asked.span
  if (asked.unit !== ELeaveUnit.months) return rounded(chargedShifts(asked).reduce((sum, { days }) => sum + days, 0))
  // Adds a day because the last day counts: 1 March to 31 May is measured to 1 June and gives 3.
  return Number(end.startOf('day').add(1, 'day').diff(start.startOf('day'), 'month', true).toFixed(2))
}

/** The allowance less what was approved. Nothing for a type without a limit. */
export function balanceOf(employeeId: number, type: KeptLeaveType) {
  if (type.allowance === undefined) return undefined
  // Waiting leaves take nothing yet, so the balance has to be checked again at approval.
  const taken = leaves
    .all()
    .filter(one => one.employeeId === employeeId && one.leaveTypeId === type.id)
    .filter(one => one.status === ELeaveStatus.APPROVED)
  return rounded(taken.reduce((left, one) => left - one.actualLeavingTime, type.allowance))
}

/** Cuts a period behind the shift, or the half of it, that uses up the balance. */
export function splitAt(asked: Asked, balance: number): { paid?: Span & { amount: number }; rest: Span } {
  const { start, end } = asked.span
  if (asked.unit === ELeaveUnit.months) {
    const months = Math.floor(balance)
    // Only whole months are paid. With a balance of 2.5 from 10 March, the paid part ends on 9 May
    // at 23:59 and the rest starts on 10 May.
    const next = start.startOf('day').add(months, 'month')
    if (months < 1) return { rest: asked.span }
    return { paid: { start, end: next.subtract(1, 'minute'), amount: months }, rest: { start: next, end } }
  }
  let paid: ReturnType<typeof splitAt>['paid']
  for (const shift of chargedShifts(asked)) {
    const amount = paid?.amount ?? 0
    if (amount + shift.days <= balance) {
      paid = { start, end: shift.end, amount: amount + shift.days }
      continue
    }
    // Nothing is left for this shift, so the rest starts with it. `paid` is still undefined when
    // the balance was used up from the start.
    if (balance <= amount) return { paid, rest: { start: shift.start, end } }
    // Cuts inside the shift in proportion to its price. With 0.5 left for a shift of 540 minutes
    // that costs 1, the cut falls 270 minutes after its start.
    const cut = shift.start.add(
      Math.round((shift.end.diff(shift.start, 'minute') * (balance - amount)) / shift.days),
      'minute',
    )
    return { paid: { start, end: cut, amount: balance }, rest: { start: cut, end } }
  }
  // Reached when every shift fits, so callers must first make sure that the amount exceeds the
  // balance.
  throw new Error('The period lies within the balance')
}

import { clockedAt, readUtc } from '@/core/time/formatTime'
import type { Timeframe } from '@/core/time/shiftHours'
import { earlyMinutes, lateMinutes, shiftWindow, spanOn, workedMinutes } from '@/core/time/workTime'
import type { ShiftDistribution } from '@/services/hr/attendance/ownTime'
import { isClearedOf, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { frameOn } from '../shared/approveOptions'

/** "08:00 - 17:00" */
export const frameText = (frame: Timeframe | undefined) =>
  frame?.checkInTime && frame.checkOutTime ? `${frame.checkInTime.slice(0, 5)} - ${frame.checkOutTime.slice(0, 5)}` : ''

/** The hours that a shift has on its day. */
export const frameOf = ({ shift, applyDay }: Pick<ShiftDistribution, 'shift' | 'applyDay'>) =>
  frameOn(shift ?? undefined, applyDay) ?? shift?.timeframes?.[0]

/** The hours of a frame without its break. */
export const handleStandardWorkHour = ({ checkInTime, checkOutTime, relaxBeginTime, relaxEndTime }: Timeframe) =>
  workedMinutes(spanOn(undefined, checkInTime, checkOutTime), relaxBeginTime, relaxEndTime) / 60

/** The minutes by which somebody came late and left early. */
export function missedMinutes(record: Partial<Timekeeping>) {
  const { timeframe, checkin, checkout } = record
  if (!checkin || !timeframe?.checkInTime || !timeframe.checkOutTime) return { late: 0, early: 0 }
  const [from, to] = [checkin, checkout].map(time => readUtc(clockedAt(time)))
  const shift = shiftWindow(from, timeframe.checkInTime, timeframe.checkOutTime)
  return {
    late: isClearedOf('isLate', record) ? 0 : lateMinutes(shift, from),
    early: !checkout || isClearedOf('isEarly', record) ? 0 : earlyMinutes(shift, to),
  }
}

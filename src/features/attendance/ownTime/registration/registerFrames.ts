import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import { settupWeed } from '@/core/time/shiftHours'
import { type Span, spanOn } from '@/core/time/workTime'
import type { LeaveFull, RegistrationDay, RegistrationWeek } from '@/services/hr/attendance/ownTime'
import type { Shift } from '@/services/hr/attendance/shift'
import { leaveLook } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { handleStandardWorkHour } from '../frameHours'

export const EKind = { none: -1, busy: 0, work: 1 } as const

/** One time frame of one day, with what the employee has registered for its shift. */
export type RegisterFrame = NonNullable<Shift['timeframes']>[number] & {
  /** Tells it from every other frame of the period. */
  key: string
  date: string
  shiftId: number
  nameShifts: string
  isDefault?: boolean
  /** One of `EKind`. */
  typeDistribution: number
  /** The id of the registration. */
  checkShift?: number
  isConfirmed: boolean
  employeeNote?: string
  leaveDay?: LeaveFull
}
export type DayFrames = { date: string; frames: RegisterFrame[] }

function touches(leave: LeaveFull, { start, end }: Span) {
  const { from, to } = shownTimes(leave)
  return readUtc(from).isBefore(end) && dayjs(to).isAfter(start)
}

/** Whether a leave that waits or is approved takes a part of the frame. */
const keepsFrom = (leave: LeaveFull, frame: Pick<RegisterFrame, 'date' | 'checkInTime' | 'checkOutTime'>) =>
  !leaveLook(leave.status)?.isVoid && touches(leave, spanOn(frame.date, frame.checkInTime, frame.checkOutTime))

/** A time frame that two shifts share stands once, under the first. */
export function fillFrames({ date, shifts }: RegistrationDay, week: RegistrationWeek) {
  const { isDay } = settupWeed(date)
  const day = { start: dayjs(date).startOf('day'), end: dayjs(date).endOf('day') }
  const leaves = week.employeeLeaves?.filter(leave => touches(leave, day)) ?? []
  const frames: RegisterFrame[] = []
  for (const shift of shifts ?? []) {
    const registration = week.employeeShiftDistributions?.findLast(
      ({ applyDay, shiftId }) => isSameId(shiftId, shift.id) && dayjs(applyDay).isSame(date, 'day'),
    )
    for (const frame of shift.timeframes ?? []) {
      if (!frame[isDay] || frames.some(({ id }) => id === frame.id)) continue
      frames.push({
        ...frame,
        key: `${date} ${frame.id}`,
        date,
        shiftId: shift.id,
        nameShifts: shift.name,
        isDefault: shift.isDefault,
        typeDistribution: registration?.typeDistribution ?? EKind.none,
        checkShift: registration?.id,
        isConfirmed: registration?.status === 2,
        employeeNote: registration?.employeeNote,
        leaveDay: leaves.find(leave => keepsFrom(leave, { ...frame, date })) ?? leaves[0],
      })
    }
  }
  return frames
}

const hasPassed = (date: string) => dayjs(date).isBefore(dayjs(), 'day')

/** Not on a day that has passed, nor during a leave that waits or is approved. */
export function canPick({ date, leaveDay, checkInTime, checkOutTime }: RegisterFrame) {
  return !hasPassed(date) && !(leaveDay && keepsFrom(leaveDay, { date, checkInTime, checkOutTime }))
}

export const forWork = (frames: RegisterFrame[]) => frames.filter(frame => frame.typeDistribution === EKind.work)

export const hoursOf = (frames: RegisterFrame[]) =>
  Number(frames.reduce((sum, frame) => sum + handleStandardWorkHour(frame), 0).toFixed(2))

export function countText({ date, frames }: DayFrames) {
  const work = forWork(frames)
  if (work.length) return `(${work.length} ca - Tổng: ${hoursOf(work)} giờ)`
  return hasPassed(date) ? 'Không đăng ký' : 'Chưa đăng ký'
}

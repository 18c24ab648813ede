import { type DateValue, dayjs } from './day.ts'
import {
  breakMinutes,
  exchangeMiddleTime,
  formatTimeToInt,
  minutesIn,
  setTimeForDate,
  spanOn,
  timeInWindow,
} from './workTime.ts'

const weekdayFlags = ['isSun', 'isMon', 'isTue', 'isWed', 'isThu', 'isFri', 'isSat'] as const

/** What a shift looks like on the weekdays that it is flagged for. */
export type Timeframe = {
  checkInTime?: string | null
  checkOutTime?: string | null
  relaxBeginTime?: string | null
  relaxEndTime?: string | null
  isOvernight?: boolean
  isRelax?: boolean
  /** The hours of the break. */
  totalRelax?: number
  weeklyLeaveType?: number
} & { [Flag in (typeof weekdayFlags)[number]]?: boolean }

const noHours = {
  checkInTime: '',
  checkOutTime: '',
  relaxBeginTime: '',
  relaxEndTime: '',
  weeklyLeaveType: 0,
  isOverNight: false,
  isRelax: false,
  actualTime: 0,
}
export type ShiftDayHours = typeof noHours

const middleOf = (from: string, to: string) =>
  exchangeMiddleTime(formatTimeToInt(from) + minutesIn(spanOn(undefined, from, to)) / 2)

/** The hours of a shift on a day, today without one. A shift without a break has an empty one in its middle. */
export const getHoursByShiftInTimeFrame = (
  timeframes: Timeframe[] | null | undefined,
  date?: DateValue,
): ShiftDayHours => {
  const day = dayjs(date || undefined)
  const frame = timeframes?.find(({ [weekdayFlags[day.day()]!]: isSet }) => isSet)
  if (!frame) return { ...noHours }
  const checkInTime = frame.checkInTime ?? ''
  const checkOutTime = frame.checkOutTime ?? ''
  const middle = middleOf(checkInTime, checkOutTime)
  const [relaxBeginTime, relaxEndTime] =
    frame.isRelax && frame.relaxBeginTime && frame.relaxEndTime
      ? [frame.relaxBeginTime, frame.relaxEndTime]
      : [middle, middle]
  const shift = spanOn(day, checkInTime, checkOutTime)
  return {
    checkInTime,
    checkOutTime,
    relaxBeginTime,
    relaxEndTime,
    weeklyLeaveType: frame.weeklyLeaveType ?? 0,
    isOverNight: !!frame.isOvernight,
    isRelax: !!frame.isRelax,
    actualTime: (minutesIn(shift) - breakMinutes(shift, relaxBeginTime, relaxEndTime)) / 60,
  }
}
export const getHourByShiftTimeFrame = getHoursByShiftInTimeFrame
export const GetHourByShiftTimeFrame = getHoursByShiftInTimeFrame

/** The label of a weekday, 0 being Sunday. */
export const settupWeekDay = (weekday: string | number) => (Number(weekday) ? `Thứ ${Number(weekday) + 1}` : 'Chủ nhật')

export function settupWeed(date: DateValue) {
  const weekday = dayjs(date).day()
  const isDay = weekdayFlags[weekday]!
  const flags: Pick<Timeframe, typeof isDay> = { [isDay]: true }
  return { title: settupWeekDay(weekday), isDay, ...flags }
}

/** A record with the frame that its shift has on a day. Without such a frame it stays as it is. */
export function getTimeObjByTimeFrames<Detail extends { shift?: { timeframes?: Timeframe[] | null } | null }>(
  detail: Detail,
  day: DateValue,
): Detail &
  Partial<Record<'checkinTime' | 'checkoutTime' | 'relaxBeginTime' | 'relaxEndTime', string>> & {
    isOverNight?: boolean
  } {
  const { checkInTime, checkOutTime, relaxBeginTime, relaxEndTime, isOverNight } = getHoursByShiftInTimeFrame(
    detail.shift?.timeframes,
    day,
  )
  if (!checkInTime) return detail
  return { ...detail, checkinTime: checkInTime, checkoutTime: checkOutTime, relaxBeginTime, relaxEndTime, isOverNight }
}

const halfOf = (from: string, to: string) => Math.round(minutesIn(spanOn(undefined, from, to)) / 2)
/** The whole hours of half a frame, and the minutes that remain. */
export const formatHours = (from: string, to: string) => Math.floor(halfOf(from, to) / 60)
export const formatMin = (from: string, to: string) => halfOf(from, to) % 60

/** A time of a shift that begins on `day`, as local "YYYY-MM-DD HH:mm": after midnight it has the next date. */
export function getTimeCheckIn(time: string, _isOverNight: boolean, day: string, from: string, to: string) {
  const shift = spanOn(day, from, to)
  // The frame's times say whether it passes midnight; some frames are flagged and don't.
  const moment = shift.end.isSame(shift.start, 'day') ? setTimeForDate(day, time) : timeInWindow(shift, time)
  return moment.format('YYYY-MM-DD HH:mm')
}
export const getTimeCheckOut = getTimeCheckIn

/** 2 is the morning, 3 the afternoon; any other one means the whole time. */
type TimeOption = { id: number }
type Hours = Pick<ShiftDayHours, 'checkInTime' | 'checkOutTime' | 'relaxBeginTime' | 'relaxEndTime'>

/** The time of a leave in a shift that has a break. */
export const getTimeHasRelax = (hours: Hours, option: TimeOption, timeFrom: string, timeTo: string) => {
  if (option.id === 2) return { timeFrom: hours.checkInTime || '00:00', timeTo: hours.relaxBeginTime }
  if (option.id === 3) return { timeFrom: hours.relaxEndTime, timeTo: hours.checkOutTime || '23:59' }
  return { timeFrom, timeTo }
}

/** The same in a shift without a break: the halves meet in its middle. */
export const getTimeRelax_Not = (hours: Hours, option: TimeOption, timeFrom: string, timeTo: string) => {
  const middle = middleOf(hours.checkInTime || '00:00', hours.checkOutTime || '23:59')
  return getTimeHasRelax({ ...hours, relaxBeginTime: middle, relaxEndTime: middle }, option, timeFrom, timeTo)
}

export const leaveTimesOf = (
  leaveType: { leaveTimeBaseOnShift?: boolean } | null | undefined,
  option: TimeOption | null | undefined,
  hours: ShiftDayHours | null | undefined,
) => {
  if (!option || !hours) return { timeFrom: '00:00', timeTo: '23:59' }
  const [first, last] = hours.isOverNight ? ['12:00', '11:59'] : ['00:00', '23:59']
  const ofShift = leaveType?.leaveTimeBaseOnShift ? hours : undefined
  const rule = hours.isRelax ? getTimeHasRelax : getTimeRelax_Not
  return rule(hours, option, ofShift?.checkInTime || first, ofShift?.checkOutTime || last)
}

import { type DateValue, dayjs } from './day.ts'
import { formatLocalTime, formatTime } from './formatTime.ts'

const isThisYear = (value: DateValue) => dayjs(value).isSame(dayjs(), 'year')

/** "08:05 3 thg 1", with the year where it isn't the present one. Without the time the text begins with the blank. */
export const formatCommonStringDate = (value: DateValue, isUtc = false, withTime = true) => {
  const format = isUtc ? formatTime : formatLocalTime
  const isPresent = format(value, 'YYYY', true) === dayjs().format('YYYY')
  return format(value, `${withTime ? 'HH:mm' : ''} D [thg] M${isPresent ? '' : ', YYYY'}`, true)
}

export const ETimeFormat = { dayMonthYear: ['DD/MM/YYYY'] } as const

/** One pattern for each date: B4 for a single one, B8 for a range of days, B9 for a range within a day; L3 has the year. */
export const EFormatCode = {
  B4_L2: ['HH:mm D [thg] M'],
  B4_L3: ['HH:mm D [thg] M, YYYY'],
  B8_L2: ['HH:mm D [thg] M', 'HH:mm D [thg] M'],
  B8_L3: ['HH:mm D [thg] M, YYYY', 'HH:mm D [thg] M, YYYY'],
  B9_L2: ['HH:mm', 'HH:mm D [thg] M'],
  B9_L3: ['HH:mm', 'HH:mm D [thg] M, YYYY'],
} as const

/** `tempo(birthday).formatLocale(ETimeFormat.dayMonthYear)`, `tempo(start, end).formatLocale(EFormatCode.B8_L2)` */
export const tempo = (...dates: DateValue[]) => ({
  formatLocale: (patterns: readonly string[]) =>
    patterns.map((pattern, index) => formatLocalTime(dates[index], pattern, true)).join(' - '),
})

export const dateTimeWithCondition = (start: DateValue, end?: DateValue) => {
  if (!end) return tempo(start).formatLocale(EFormatCode[isThisYear(start) ? 'B4_L2' : 'B4_L3'])
  const range = dayjs(start).isSame(end, 'day') ? 'B9' : 'B8'
  return tempo(start, end).formatLocale(EFormatCode[`${range}_${isThisYear(start) && isThisYear(end) ? 'L2' : 'L3'}`])
}

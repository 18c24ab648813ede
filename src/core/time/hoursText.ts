import { getValue2Digit } from './calendarTexts.ts'

/** Decimal hours carry a rounding error, which must not become a minute. */
const wholeMinutes = (hours: number) => Math.max(0, Math.ceil(Number((hours * 60).toFixed(6))))

/** "7h30", "8h00"; a minute that has begun counts. */
export function exchangeTotalTime(hours: number): string
export function exchangeTotalTime(hours: number | null | undefined): string | null
export function exchangeTotalTime(hours: number | null | undefined) {
  if (hours === null || hours === undefined) return null
  const minutes = wholeMinutes(hours)
  return `${Math.floor(minutes / 60)}h${getValue2Digit(minutes % 60)}`
}

export const doubleToHoursText = (hours: number | null | undefined) => exchangeTotalTime(hours ?? 0)

/** "7h30", "2h5", "8h0". */
export const minutesText = (minutes: number) => `${Math.floor(minutes / 60)}h${minutes % 60}`
/** "7h30", "8h". */
export const shortMinutesText = (minutes: number) => minutesText(minutes).replace(/h0$/, 'h')

/** "08:30" for 8.5; nothing or less is "00:00". */
export function ConvertNumberToStrTime(hours: number | null | undefined) {
  const minutes = Math.max(0, Math.round((hours ?? 0) * 60))
  return `${getValue2Digit(Math.floor(minutes / 60))}:${getValue2Digit(minutes % 60)}`
}

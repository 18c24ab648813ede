import { type DateValue, dayjs } from './day.ts'

/** The length of an employment: "2 năm 3 tháng", within the first month "12 ngày". */
export const dateDifference = (start: DateValue, end: DateValue) => {
  const months = dayjs(end).diff(start, 'month')
  if (months < 1) return `${Math.max(0, dayjs(end).diff(start, 'day'))} ngày`
  const parts = [
    [Math.floor(months / 12), 'năm'],
    [months % 12, 'tháng'],
  ] as const
  return parts.flatMap(([count, unit]) => (count ? `${count} ${unit}` : [])).join(' ')
}

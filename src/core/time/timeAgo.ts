import { type DateValue, dayjs } from './day.ts'

const units = [
  [31_536_000, 'năm'],
  [2_592_000, 'tháng'],
  [86_400, 'ngày'],
  [3_600, 'giờ'],
  [60, 'phút'],
  [1, 'giây'],
] as const

/** "5 phút"; callers add " trước". A date alone is midnight in UTC. */
export const TimeAgo = (value: string | number | Date | null | undefined) => {
  const time = new Date(value ?? Number.NaN).getTime()
  const seconds = Math.max(1, Math.floor((Date.now() - time) / 1000))
  const unit = units.find(([length]) => seconds >= length)
  return unit ? `${Math.floor(seconds / unit[0])} ${unit[1]}` : null
}

/** The same since a time that a service gave: there a text without a zone is UTC. */
export const timeSince = (time: DateValue) => (time ? TimeAgo(dayjs.utc(time).valueOf()) : null)

/** "1 giờ trước". Where the device's clock is behind the service's, what is new was written now, not "1 phút tới". */
export function fromNowText(date: string | number | null | undefined) {
  const at = date ? Math.min(dayjs.utc(date).valueOf(), Date.now()) : Number.NaN
  return Number.isNaN(at)
    ? ''
    : dayjs(at)
        .fromNow()
        .replace(/một|one/, '1')
        .trim()
}

import dayjs, { type ConfigType } from 'dayjs'
import vi from 'dayjs/locale/vi.js'
import localizedFormat from 'dayjs/plugin/localizedFormat.js'
import relativeTime from 'dayjs/plugin/relativeTime.js'
import utc from 'dayjs/plugin/utc.js'

dayjs.extend(utc)
dayjs.extend(localizedFormat)
dayjs.extend(relativeTime)
// By name, it would be missing in a production build: that leaves out whatever nobody uses.
dayjs.locale(vi)

/** Text from a service, a date object or milliseconds. */
export type DateValue = ConfigType

/** The date library in Vietnamese, with weeks from Monday. Import it from here only. */
export { dayjs }

/** "YYYY-MM-DD" on the device's clock, of today without an argument. */
export const isoDay = (date?: DateValue) => dayjs(date).format('YYYY-MM-DD')

/** The language of all dates from now on. */
export const setLocale = (locale?: string) => void (locale && dayjs.locale(locale))
/** Defines a language without turning to it. What it doesn't say stays Vietnamese. */
export const addLocale = (name: string, config: Partial<ILocale>) =>
  void dayjs.locale(name, { ...vi, ...config, name }, true)

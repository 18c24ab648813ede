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

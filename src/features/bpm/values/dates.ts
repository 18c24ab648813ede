import { dayjs } from '@/core/time/day'
import type { FormControl } from '@/services/tavro/control'
import { isValidISODate } from './texts'

/** The pattern of the day alone. Forms are drawn on the web, where "dd/MM/yyyy" means the same. */
export const dayPattern = ({ controlConfig }: FormControl) =>
  controlConfig?.dateConfig?.format
    ?.replace(/[\s,]*[Hh]{1,2}:mm(:ss)?( ?[Aa])?[\s,]*/, '')
    .replace(/[dy]/g, letter => letter.toUpperCase()) || 'DD/MM/YYYY'

/** A stored instant as the device's day and time; nothing when it is none. */
export function partsOf(data: string) {
  const instant = dayjs(data || null)
  return instant.isValid() ? { day: instant.format('YYYY-MM-DD'), time: instant.format('HH:mm') } : {}
}

/** The instant to store for a day and a time of the device. Without a time it is now; without a real day, empty. */
export function subStringDateTime(day: string | undefined, time = dayjs().format('HH:mm')) {
  if (!day || dayjs(day).format('YYYY-MM-DD') !== day) return ''
  const instant = dayjs(`${day} ${time}`).toJSON()
  return isValidISODate(instant) ? instant : ''
}

export const firstDayOf = ({ controlConfig }: FormControl) =>
  controlConfig?.dateConfig?.isAllowPast ? undefined : dayjs().format('YYYY-MM-DD')

/** The field takes only coming days, and this one isn't. */
export function isPastDay(control: FormControl, data: string) {
  const first = firstDayOf(control)
  const { day } = partsOf(data)
  return !!first && !!day && day < first
}

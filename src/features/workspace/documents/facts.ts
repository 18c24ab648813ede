import { formatTime } from '@/core/time/formatTime'
import { type DocumentItem, ETypeDoc } from '@/services/ic/documents'

const units = ['KB', 'MB', 'GB']

/** "1,8 MB": one digit behind the comma where it says something. */
export function sizeText(bytes: number) {
  let [value, unit] = [bytes / 1024, 0]
  for (; value >= 1000 && unit < units.length - 1; unit++) value /= 1024
  const digits = value < 10 && unit > 0 ? 1 : 0
  return `${Math.max(value, digits ? 0.1 : 1)
    .toFixed(digits)
    .replace('.', ',')} ${units[unit]}`
}

/** What a row says under the name. */
export function factsOf({ type, size, updatedAt, path }: DocumentItem) {
  const first = type === ETypeDoc.link ? path?.replace(/^https?:\/\//i, '').split(/[/?#]/)[0] : size && sizeText(size)
  return [first, formatTime(updatedAt, 'DD/MM/YYYY')].filter(Boolean).join(' · ')
}

import { formatLocalTime } from '@/core/time/formatTime'
import { EAPIJsonDataFormat as Format } from '@/services/tavro/enums'
import { numberWithCommas } from './numbers'

const datePatterns: Partial<Record<Format, string>> = {
  [Format.dateDMY]: 'DD/MM/YYYY',
  [Format.dateMDY]: 'MM/DD/YYYY',
  [Format.dateYMD]: 'YYYY/MM/DD',
  [Format.dateTimeDMYHms]: 'DD/MM/YYYY HH:mm:ss',
  [Format.dateTimeMDYHms]: 'MM/DD/YYYY HH:mm:ss',
}

/** A data source's value as the form's designer wants it shown. One that doesn't fit the format is shown as it came. */
export function convertByAPIJsonData(value: unknown, format: Format = Format.nonePreviousSet) {
  const text = String(value ?? '')
  if (format === Format.number) return /^-?\d+(\.\d+)?$/.test(text) ? numberWithCommas(text) : text
  const pattern = datePatterns[format]
  const isDate = typeof value === 'number' || (/^\d{4}-(0\d|1[0-2])-\d\d/.test(text) && !Number.isNaN(Date.parse(text)))
  return pattern && isDate ? formatLocalTime(typeof value === 'number' ? new Date(value) : text, pattern) : text
}

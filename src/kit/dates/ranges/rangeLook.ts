import type { Dayjs } from 'dayjs'
import { settingApp } from '../../settingApp'
import type { DayLook } from '../MonthGrid'
import type { DayRange } from './dayRange'

const end: DayLook = {
  isChosen: true,
  box: { backgroundColor: settingApp.blueSky },
  text: { color: settingApp.white, fontWeight: '600' },
}
const strip = { backgroundColor: settingApp.lightAccent }

/** Both ends of a range are discs on the strip that joins them. */
export const rangeLook =
  ({ first, second }: DayRange, minDate = '') =>
  (date: Dayjs): DayLook => {
    const day = date.format('YYYY-MM-DD')
    if (day < minDate) return { disabled: true, text: { color: settingApp.colorTextDisable }, box: { opacity: 0.5 } }
    if (day === first) return { ...end, strip: second > first ? { ...strip, left: '50%' } : undefined }
    if (day === second) return { ...end, strip: { ...strip, right: '50%' } }
    return first < day && day < second ? { isChosen: true, strip } : {}
  }

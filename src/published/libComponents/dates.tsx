import type { ComponentProps } from 'react'
import { type DayLooks, Calendar as KitCalendar } from '@/kit/dates/Calendar'
import { TimePicker as KitTimePicker } from '@/kit/dates/TimePicker'
import type { WheelLook } from '@/kit/dates/Wheel'
import { WheelCalendar as KitWheelCalendar } from '@/kit/dates/WheelCalendar'
import { wheelLook } from '@/kit/dates/wheelLook'
import { getConfigColor as colorsOf, getConfigOpacity } from '@/kit/dates/wheelRows'
import { colors } from '@/kit/people/card/theme'

export {
  arrayRange,
  chunk,
  createArrayData,
  ECalendarKey,
  formatString,
  getConfigOpacity,
  ITEM_HEIGHT,
  NUMBER_ITEM_SHOW,
} from '@/kit/dates/wheelRows'

const { text } = colors

export const getConfigFontWeight = (index: number) => ({
  ...colorsOf(index),
  outputRange: ['400', '400', '400', '500', '400', '400', '400'],
})

/** The row on the band takes `centre`. */
export const getConfigColor = (index: number, centre?: string) => {
  const { secondary } = text
  const around = [secondary, secondary, secondary]
  return { ...colorsOf(index), outputRange: [...around, centre || text.primary, ...around] }
}

const wheels: WheelLook = {
  ...wheelLook,
  moving: (offset, index) => ({
    opacity: offset.interpolate(getConfigOpacity(index)),
    color: offset.interpolate(getConfigColor(index)),
    fontWeight: offset.interpolate(getConfigFontWeight(index)),
  }),
}

const looks: DayLooks = {
  default: { text: { color: text.primary } },
  current: { text: { color: text.accent, fontWeight: '500' } },
  selected: { box: { backgroundColor: colors.gray100 }, text: { color: text.white, fontWeight: '600' } },
  'current-selected': { box: { backgroundColor: colors.blue70 }, text: { color: text.white, fontWeight: '500' } },
  disabled: { box: { opacity: 0.5 }, text: { color: text.disabled } },
}

export const Calendar = (props: ComponentProps<typeof KitCalendar>) => (
  <KitCalendar {...props} looks={looks} wheels={wheels} />
)
export const WheelCalendar = (props: ComponentProps<typeof KitWheelCalendar>) => (
  <KitWheelCalendar {...props} look={wheels} />
)
export const TimePicker = (props: ComponentProps<typeof KitTimePicker>) => <KitTimePicker {...props} look={wheels} />

import { settingApp } from '../../settingApp'
import type { WheelLook } from '../Wheel'
import * as kit from '../wheelRows'

export { createArrayData } from '../wheelRows'

/** What the older wheels call their columns. */
export const ECalendarKey = { ...kit.ECalendarKey, minute: 'minute' } as const

/** The wheels of the older screens: five rows of `height`, of which the middle one counts. */
export const wheelLook = (height = Math.round(settingApp.verticalScale(40))): WheelLook => ({
  rows: 5,
  rowHeight: height,
  band: { borderRadius: 5, backgroundColor: settingApp.colorTertiary, opacity: 0.2 },
  text: { fontSize: settingApp.txt_16, color: settingApp.colorTextPrimary },
  moving: (offset, index) => ({
    opacity: offset.interpolate({
      inputRange: [index - 1, index, index + 1].map(row => row * height),
      outputRange: [0.5, 1, 0.5],
      extrapolate: 'clamp',
    }),
  }),
})

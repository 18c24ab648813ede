import { colors, dimensions } from '../tokens'
import type { WheelLook } from './Wheel'
import { getConfigColor, getConfigOpacity, ITEM_HEIGHT, NUMBER_ITEM_SHOW } from './wheelRows'

/** The wheels of the newer screens. */
export const wheelLook: WheelLook = {
  rows: NUMBER_ITEM_SHOW,
  rowHeight: ITEM_HEIGHT,
  band: { backgroundColor: colors.gray20, borderRadius: 6 },
  text: { fontSize: dimensions.txt_16 },
  moving: (offset, index) => ({
    opacity: offset.interpolate(getConfigOpacity(index)),
    color: offset.interpolate(getConfigColor(index)),
  }),
}

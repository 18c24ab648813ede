import { windowHeight, windowWidth } from '@/core/device/screen/screenSize'

/** The room above the first hour. */
export const CONTENT_OFFSET = 30
/** The height of the hours that are "in display". A low window must not make it vanish. */
export const CONTAINER_HEIGHT = Math.max(240, windowHeight - 560)
export const SIDE_WIDTH = 60
export const CONTAINER_WIDTH = windowWidth - SIDE_WIDTH
export const RULE_COLOR = '#E8EAED'

export const minutesToYDimension = (hoursInDisplay: number, minutes: number) =>
  (minutes * CONTAINER_HEIGHT) / (60 * hoursInDisplay)

/** A label's row is as high as its step, or labels and boxes would drift apart. */
export const getTimeLabelHeight = (hoursInDisplay: number, timeStep: number) =>
  minutesToYDimension(hoursInDisplay, timeStep)

/**
 * The sizes of one of so many columns: a box that stands alone leaves room at its right, a fan takes it.
 * A week has no room to leave: its words would not fit.
 */
export function columnSizes(count: number) {
  const step = CONTAINER_WIDTH / count
  const itemWidth = step - (count === 3 ? 5 : 2)
  return { step, itemWidth, loneWidth: itemWidth - (count === 3 ? 15 : count === 7 ? 0 : 5) }
}

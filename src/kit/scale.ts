import { height, width } from '@/core/device/screen/screenSize'

/** Sizes are given for a screen of 360 × 592 points and grow with the real one. */
export const scale = (size: number) => (width / 360) * size
export const verticalScale = (size: number) => (height / 592) * size
export const horizontalScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor

import type { ColorValue } from 'react-native'
import { canvas, circle, type DrawIcon, type Size, stroke } from './picture'

const card =
  (path: string): DrawIcon =>
  (width: Size = 343, colour: ColorValue = '#B7AC9D') =>
    canvas([width, (+width * 81) / 100], [343, 278], stroke(colour, path, 0.8))

const steps = (end: number, step: number) => Array.from({ length: Math.ceil(end / step) + 1 }, (_, i) => i * step)

/** Rings that overlap to rows of petals. */
const petals = steps(343, 24).flatMap(x => steps(278, 24).map(y => circle(x, y, 12) + circle(x + 12, y + 12, 12)))
/** Rings that spread from the lower right corner. */
const waves = steps(330, 11).map(radius => circle(343, 278, radius + 11))

/** The patterns on the two faces of the business card. */
export const BusinessCardIcons = {
  back_card_business_icon: card(petals.join('')),
  front_card_business_icon: card(waves.join('')),
}

import type { ColorValue } from 'react-native'
import type { LineName } from '../glyph'
import { given } from '../member'
import { box, circle, fill, stroke } from '../picture'
import { line } from '../shapes'

/** A line icon that takes the caller's size and colour. */
export const icon = (name: LineName, size = 24, colour = '#021337', look?: Parameters<typeof line>[3]) =>
  line(name, given('size', size), given('color', colour), look)

const figure = `${circle(9, 7, 4)}M2 21v-1.5A4.5 4.5 0 0 1 6.5 15h5a4.5 4.5 0 0 1 4.5 4.5V21a1 1 0 0 1-1 1H3a1 1 0 0 1-1-1z`
const signs = { tick: 'M16 11l2 2 4-4', plus: 'M19 8v6M16 11h6' }

/** A solid person with a sign beside the head, on a grid of 24. */
export const person = (sign: keyof typeof signs) => (ink: ColorValue) => [
  fill(ink, figure),
  stroke(ink, signs[sign], 2),
]

/** The letter i around x and y, 10 high, to be cut out of a shape. */
export const letterI = (x: number, y: number) => circle(x, y - 4, 1.2) + box(x - 1, y - 1.5, 2, 6.5, 1)

import type { ReactElement } from 'react'
import { glyph, type LineName } from './glyph'
import { member } from './member'
import { box, canvas, circle, fill, type Pair, place, type Size, stroke } from './picture'

const pale = '#EAEEF9'
const paper = '#FDFEFF'
const part = '#D5DDEA'
const dark = '#989FB0'

/** What stands over the text of an empty view: a pale disc, a card on it, and on the card a grey icon. */
export const scene = (name: LineName, size: Pair<Size> = [200, 140]) =>
  member(() =>
    canvas(
      size,
      [200, 140],
      fill(pale, circle(100, 68, 59)),
      fill(pale, circle(162, 30, 4.5) + circle(169, 14, 3) + circle(38, 32, 3) + circle(28, 90, 5.5)),
      fill(paper, box(69, 28, 62, 80, 8)),
      place(79, 36, 1.75, glyph(name, dark, { width: 1.9 })),
      stroke(part, 'M81 88h38M81 97h22', 4),
    ),
  )

/** What a row shows at its left: a white icon, or a drawing around 36, 28. */
type Sign = LineName | ReactElement
type Bars = readonly [upper: number, lower: number]
type Row = readonly [width: number, bar: number]

const rowGrey = '#E8EAED'

const filledRow = (sign: Sign, width: number, [upper, lower]: Bars) => [
  fill(rowGrey, box(0, 0, width, 56, 8)),
  typeof sign === 'string' ? place(18, 10, 1.5, glyph(sign, 'white', { width: 2 })) : sign,
  stroke('white', `M71.5 19h${upper - 6}M71.5 37h${lower - 6}`, 6),
]
const outlinedRow = (y: number, [width, bar]: Row) =>
  stroke(rowGrey, box(1, y, width - 2, 30, 7) + box(13, y + 10, 10, 10, 3) + box(36, y + 12, bar, 6, 3), 2)

/** A row of a list, grey, with a white icon: for small empty places. */
export const emptyRow = (sign: Sign, width = 256, bars: Bars = [58, 132]) =>
  member(() => canvas([width, 56], [width, 56], ...filledRow(sign, width, bars)))

/** An empty list: such a row between two outlined ones. */
export const emptyRows = (
  sign: Sign,
  width = 296,
  bars: Bars = [58, 132],
  above: Row = [184, 110],
  below: Row = [232, 148],
) =>
  member(() =>
    canvas(
      [width, 156],
      [width, 156],
      outlinedRow(1, above),
      place(40, 50, 1, ...filledRow(sign, width - 40, bars)),
      outlinedRow(125, below),
    ),
  )

const blob = 'M110.4 64a60 50 0 0 1-60 50a50 50 0 0 1-50-50a50 60 0 0 1 50-60a60 60 0 0 1 60 60z'
const grid = 'M37.1 11.5v96M60.1 2v115M83.1 2v115M106.1 11.5v96M30 23.5h90M23 46.5h102M23 69.5h102M30 92.5h81'

/** Thin grey lines on a pale blob, before a faint grid. */
export const lineArt = (size: Pair<number>, path: string) =>
  member(() =>
    canvas(
      size,
      size,
      fill('#F7F8F9', blob),
      stroke('#B8BDC7', grid, 1, { opacity: 0.1, cap: 'butt' }),
      stroke('#D9DCE1', path, 3),
    ),
  )

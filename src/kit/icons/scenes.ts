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

type Bars = readonly [upper: number, lower: number]
type Row = readonly [width: number, bar: number]

const rowGrey = '#E8EAED'

const filledRow = (name: LineName, width: number, [upper, lower]: Bars) => [
  fill(rowGrey, box(0, 0, width, 56, 8)),
  place(18, 10, 1.5, glyph(name, 'white', { width: 2 })),
  stroke('white', `M71.5 19h${upper - 6}M71.5 37h${lower - 6}`, 6),
]
const outlinedRow = (y: number, [width, bar]: Row) =>
  stroke(rowGrey, box(1, y, width - 2, 30, 7) + box(13, y + 10, 10, 10, 3) + box(36, y + 12, bar, 6, 3), 2)

/** A row of a list, grey, with a white icon: for small empty places. */
export const emptyRow = (name: LineName, width = 256, bars: Bars = [58, 132]) =>
  member(() => canvas([width, 56], [width, 56], ...filledRow(name, width, bars)))

/** An empty list: such a row between two outlined ones. */
export const emptyRows = (
  name: LineName,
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
      place(40, 50, 1, ...filledRow(name, width - 40, bars)),
      outlinedRow(125, below),
    ),
  )

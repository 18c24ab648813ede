import type { ColorValue } from 'react-native'
import { given, member } from './member'
import { box, canvas, circle, fill, place, stroke } from './picture'

type Sign = (ink: ColorValue) => ReturnType<typeof fill>

const lines =
  (path: string, width = 1.5): Sign =>
  ink =>
    stroke(ink, path, width)

/** Ten teeth on both sides of x 16, from y 1 on. */
export const zipper = Array.from({ length: 10 }, (_, tooth) =>
  box(tooth % 2 ? 14 : 16, 1 + (tooth * 4) / 3, 2, 4 / 3),
).join('')

/** On a grid of 32. */
const signs = {
  text: lines('M9.25 11.5H22M9.25 14.5H19M9.25 17.5H22M9.25 20.5H19'),
  spreadsheet: lines(`${box(9.25, 9.25, 13.5, 13.5, 3.5)}M16 9.25v13.5M9.25 13.75h13.5M9.25 18.25h13.5`),
  presentation: lines(
    'M8.5 11.25h15M9.25 11.25v7.25a2.5 2.5 0 0 0 2.5 2.5h8.5a2.5 2.5 0 0 0 2.5-2.5v-7.25M13 18v-2.25M16 18v-3.75M19 18v-.75M16 21v3.75M13 21l-1.7 3.5M19 21l1.7 3.5',
  ),
  audio: lines('M9.86 15.4v1.2M12.3 13.5v5M14.77 9.85v11M17.2 11.1v11M19.7 13.5v5M22.14 15.4v1.2', 1.23),
  image: lines(
    `${circle(20.5, 11.5, 2.25)}M8.6 22.75l5.3-8.6a.7.7 0 0 1 1.2 0l5.2 8.6zM17.4 18l1.9-1.9a.7.7 0 0 1 1.1.1l3.2 6.55h-3.3`,
  ),
  compress: (ink: ColorValue) => fill(ink, `${zipper}M14 15.67h4V19a2 2 0 0 1-4 0z${box(15.33, 17.67, 1.33, 1.33)}`),
  video: lines('M10.55 10.9v10.2a1 1 0 0 0 1.5.9l9-5.1a1 1 0 0 0 0-1.8l-9-5.1a1 1 0 0 0-1.5.9z'),
  code: lines('M12 13.2L9.4 16l2.6 2.8M20 13.2l2.6 2.8-2.6 2.8M14.7 21l2.6-10'),
  other: lines(
    'M12.7 8.5h5.1l4.2 4.2v8.1a2.7 2.7 0 0 1-2.7 2.7h-6.6a2.7 2.7 0 0 1-2.7-2.7v-9.6a2.7 2.7 0 0 1 2.7-2.7zM17.8 8.8v2.6a1.3 1.3 0 0 0 1.3 1.3h2.6',
    1.275,
  ),
  link: lines(
    'M14.5 17.5a3 3 0 0 0 4.3 0l2.6-2.6a3 3 0 0 0-4.3-4.3l-1 1M17.5 14.5a3 3 0 0 0-4.3 0l-2.6 2.6a3 3 0 0 0 4.3 4.3l1-1',
  ),
}

/** Letters 4 wide and 6 high. */
const letters: Record<string, string> = {
  A: 'M0 6L2 0l2 6M.7 4h2.6',
  D: 'M0 0v6h1a3 3 0 0 0 0-6z',
  F: 'M4 0H0v6M0 3h3.2',
  I: 'M2 0v6',
  P: 'M0 6V0h2.1a1.8 1.8 0 0 1 0 3.6H0',
  R: 'M0 6V0h2.1a1.7 1.7 0 0 1 0 3.4H0M2.2 3.4L4 6',
  T: 'M0 0h4M2 0v6',
  W: 'M-.6 0l1.2 6L2 1.5 3.4 6l1.2-6',
  X: 'M0 0l4 6M4 0L0 6',
  Z: 'M0 0h4L0 6h4',
  '?': 'M.3 1.5a1.7 1.7 0 1 1 2.6 1.5c-.7.4-.9.8-.9 1.4M2 6h.01',
}

/** One letter stands large, several stand side by side. */
const word = (text: string): Sign => {
  const [scale, apart] = text.length > 1 ? [1.1, 6.2] : [1.9, 0]
  const left = 16 - 2 * scale - ((text.length - 1) * apart) / 2
  return ink =>
    place(
      0,
      0,
      1,
      ...[...text].map((letter, i) =>
        place(left + i * apart, 16 - 3 * scale, scale, stroke(ink, letters[letter]!, 1.6 / scale)),
      ),
    )
}

const sheets = {
  /** Its upper right corner is cut off. */
  cut: {
    grid: 32,
    path: 'M7.11 0h13.52a6 6 0 0 1 4.24 1.76l5.37 5.37A6 6 0 0 1 32 11.37v13.52A7.11 7.11 0 0 1 24.89 32H7.11A7.11 7.11 0 0 1 0 24.89V7.11A7.11 7.11 0 0 1 7.11 0z',
    sign: [0, 0, 1],
  },
  /** Upright, with its upper right corner folded. */
  page: {
    grid: [30, 36],
    path: 'M2.8 0H19l11 11v22.2a2.8 2.8 0 0 1-2.8 2.8H2.8A2.8 2.8 0 0 1 0 33.2V2.8A2.8 2.8 0 0 1 2.8 0z',
    sign: [-1, 5, 1],
  },
  tile: { grid: 24, path: box(2, 2, 20, 20, 3), sign: [1.6, 1.6, 0.65] },
} as const

type SheetLook = {
  sheet?: keyof typeof sheets
  ink?: ColorValue
  size?: number
  /** Lets the sign begin at the sheet's upper edge. */
  atTop?: boolean
}

/** A file: a coloured sheet with the sign of its kind or with letters (A, D, F, I, P, R, T, W, X, Z and "?"). */
export const fileSheet = (what: keyof typeof signs | Uppercase<string>, colour: ColorValue, look: SheetLook = {}) => {
  const { grid, path, sign } = sheets[look.sheet ?? 'cut']
  const [x, y, scale] = sign
  const ink = look.ink ?? 'white'
  const drawn = what in signs ? signs[what as keyof typeof signs](ink) : word(what)(ink)
  const fold = look.sheet === 'page' && fill('white', 'M19 0l11 11h-8.2A2.8 2.8 0 0 1 19 8.2z', 0.45)
  return member(props =>
    canvas(
      given('size', look.size)(props) ?? grid,
      grid,
      fill(colour, path),
      fold,
      place(x, look.atTop ? 0 : y, scale, drawn),
    ),
  )
}

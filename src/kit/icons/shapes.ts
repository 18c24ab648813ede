import type { ReactNode } from 'react'
import type { ColorValue } from 'react-native'
import { glyph, type LineName } from './glyph'
import { member, type Read, read } from './member'
import { box, canvas, circle, faded, fill, type Pair, pierced, place, type Size, stroke } from './picture'

// The members of the older icon sets are rows over these shapes. Size and colour are values, or they are read from the
// properties. All other measures count in units of the canvas as it is without properties.
//
//   icon_close: line('x_close', 22, '#9E9E9E'),
//   icon_arrow_right: line('arrow_right', given('size', 24), given('color', '#000000')),
//   icon_profile_tab: line('align_justify', 24, ({ focused }) => (focused ? blueHeader : colorDisable)),
//   icon_stared: solid('star_01', 20, '#FDBD41'),
//   icon_noti_mail_background: disc('mail', 20, '#FF8B00'),
//   iconPoint: disc('star_01', 20, '#2979FF', { cut: true, radius: 8.33 }),
//   radio_check: mark('radio', 16, '#007AFF'),
//   iconFilePdf: fileSheet('PDF', '#FC625D'),
//   love_users: face('love'),
//   icon_no_comment: scene('message_text_square'),
//   icon_empty_data: emptyRows('calendar'),
//   icon_flag: drawn(given('size', 16), given('color', '#2161CC'), ink => [fill(ink, pole), fill(ink, flag)], 16),
//   icon_pause_sound: picture([20, 20], fill('white', box(3, 2, 5, 16) + box(12, 2, 5, 16))),

type SizeValue = Read<Pair<Size>>
type Colour = Read<ColorValue>

/** The units in which a row gives its measures: those of the canvas, or 24 where the size comes from the properties. */
const gridOf = (size: SizeValue, grid: Pair<number> | undefined): readonly [number, number] => {
  const own = grid ?? (typeof size === 'function' ? 24 : (size as Pair<number>))
  return typeof own === 'object' ? [+own[0], +own[1]] : [+own, +own]
}

type LineLook = {
  /** Cuts the empty margin of the icon, of which most have 2 or more. */
  trim?: number
  /** Line width on the icon's grid of 24. */
  width?: number
  opacity?: number
  solid?: boolean
}

/** A line icon. */
export const line = (name: LineName, size: SizeValue, colour: Colour, look: LineLook = {}) =>
  member(props => {
    const [width, height] = gridOf(size, undefined)
    const across = 24 - 2 * (look.trim ?? 0)
    const down = (across * height) / width
    const drawn = glyph(name, read(colour, props), look)
    return canvas(
      read(size, props),
      [12 - across / 2, 12 - down / 2, across, down].join(' '),
      look.opacity ? faded(look.opacity, drawn) : drawn,
    )
  })

/** A line icon, filled. */
export const solid: typeof line = (name, size, colour, look) => line(name, size, colour, { ...look, solid: true })

type DiscLook = {
  /** Canvas of the measures here, if `size` doesn't tell it. */
  grid?: Pair<number>
  /** Of the disc, which fills the canvas unless this is given. */
  radius?: number
  /** Makes it a square with round corners. */
  corner?: number
  /** A paler disc fills the canvas behind it. */
  halo?: boolean
  ink?: Colour
  /** The background shows through the icon. */
  cut?: boolean
  /** Width of the icon's grid and of its lines. */
  icon?: number
  width?: number
}

/** A coloured disc with a line icon on it, white unless told otherwise. */
export const disc = (name: LineName, size: SizeValue, colour: Colour, look: DiscLook = {}) =>
  member(props => {
    const [width, height] = gridOf(size, look.grid)
    const [x, y, whole] = [width / 2, height / 2, Math.min(width, height) / 2]
    const { radius = whole, corner = radius, icon = radius * 1.25 } = look
    const scale = icon / 24
    const icon24 = (ink: ColorValue) =>
      place(x - icon / 2, y - icon / 2, scale, glyph(name, ink, { width: (look.width ?? radius * 0.11) / scale }))
    const own = read(colour, props)
    const shape = fill(own, box(x - radius, y - radius, 2 * radius, 2 * radius, corner))
    return canvas(
      read(size, props),
      [width, height],
      look.halo && fill(own, circle(x, y, whole), 0.2),
      look.cut ? pierced(icon24('black'), shape) : shape,
      !look.cut && icon24(read(look.ink ?? 'white', props)),
    )
  })

type MarkLook = {
  grid?: Pair<number>
  /** Width of the box or ring, measured in the middle of its line. */
  side?: number
  corner?: number
  border?: number
  /** Inside an empty box or ring, in the middle of the four squares, and under a ticked box. */
  fill?: Colour
  /** Of the tick. */
  ink?: Colour
}

/** What shows a choice or a state. "grid" is four squares. */
type MarkKind = 'box' | 'ticked' | 'ring' | 'radio' | 'dot' | 'grid' | 'on' | 'off'

export const mark = (kind: MarkKind, size: SizeValue, colour: Colour, look: MarkLook = {}) =>
  member(props => {
    const [width, height] = gridOf(size, look.grid)
    const [x, y] = [width / 2, height / 2]
    const own = read(colour, props)
    const { border = 2, side = Math.min(width, height) - (kind === 'ticked' || kind === 'dot' ? 0 : border) } = look
    const { corner = side / 5 } = look
    const inside = read(look.fill ?? 'white', props)
    const ink = read(look.ink ?? 'white', props)
    const square = box(x - side / 2, y - side / 2, side, side, corner)
    const shapes = {
      box: () => [stroke(own, square, border, { fill: inside })],
      ticked: () => [
        look.fill && fill(inside, square),
        fill(own, square),
        stroke(
          ink,
          `M${x - side * 0.24} ${y + side * 0.02}l${side * 0.17} ${side * 0.17}L${x + side * 0.25} ${y - side * 0.17}`,
          side / 9,
        ),
      ],
      ring: () => [stroke(own, circle(x, y, side / 2), border, { fill: inside })],
      radio: () => [stroke(own, circle(x, y, side / 2), border), fill(own, circle(x, y, side * 0.29))],
      dot: () => [fill(own, circle(x, y, side / 2))],
      grid: () => {
        const part = side * 0.375
        const corners = [x - side / 2, x + side / 2 - part].flatMap(left =>
          [y - side / 2, y + side / 2 - part].map(top => box(left, top, part, part)),
        )
        return [stroke(own, corners.join(''), border, { fill: inside })]
      },
      on: () => [fill(own, box(0, 0, width, height, y)), fill(ink, circle(width - y, y, y - border))],
      off: () => [fill(own, box(0, 0, width, height, y)), fill(ink, circle(y, y, y - border))],
    }
    return canvas(read(size, props), [width, height], ...shapes[kind]())
  })

/** A drawing of its own, where no other shape fits. */
export const drawn = (size: SizeValue, colour: Colour, draw: (ink: ColorValue) => ReactNode[], grid?: Pair<number>) =>
  member(props => canvas(read(size, props), gridOf(size, grid), ...draw(read(colour, props))))

/** The same, always in one size and its own colours. */
export const picture = (size: Pair<number>, ...shapes: ReactNode[]) => member(() => canvas(size, size, ...shapes))

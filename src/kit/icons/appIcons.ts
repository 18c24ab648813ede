import { glyph, type LineName } from './glyph'
import { box, canvas, circle, clipped, type DrawIcon, faded, fill, place, stroke } from './picture'

type Shapes = Parameters<typeof faded>[1][]

const ink = '#101828'
const blue = '#0077FF'
const orange = '#FF9305'

const twoColours =
  (...shapes: Shapes): DrawIcon =>
  (size = 24) =>
    canvas(size, 24, ...shapes)

/** A picture that never changes its size. */
const fixed =
  (width: number, height: number, ...shapes: Shapes) =>
  (): ReturnType<DrawIcon> =>
    canvas([width, height], [width, height], ...shapes)

/** One corner of the frame around a face. */
const corner =
  (right: boolean, bottom: boolean): DrawIcon =>
  (size, colour = 'white') => {
    const [x, y] = [
      (value: number) => (right ? 99 - value : value),
      (value: number) => (bottom ? 98.25 - value : value),
    ]
    const turn = right === bottom ? 1 : 0
    const path = `M${x(2)} ${y(96.25)}V${y(34)}A32 32 0 0 ${turn} ${x(34)} ${y(2)}H${x(96.25)}`
    return canvas(size ?? 99, 99, stroke(colour, path, 4))
  }

/** Icons of the signature steps: one unit wider than high, always nearly black, paler at rest. */
const step =
  (name: LineName, opacity = 1): DrawIcon =>
  (size = 24) =>
    canvas([+size + 1, size], [25, 24], place(0.5, 0, 1, faded(opacity, glyph(name, ink))))

const high =
  (path: string): DrawIcon =>
  (size = 24) =>
    canvas([size, +size + 1], [24, 25], stroke('#81899B', path))

const quoteMark = (x: number) =>
  `M${x + 59} 30.5A29.5 29.5 0 1 0 ${x + 43} 56.8C${x + 41} 62 ${x + 35} 67 ${x + 24} 70c22 2 35-17 35-39.5z`

const asterisk = (x: number) => `M${x} 6v5M${x - 2.2} 7.25l4.4 2.5M${x + 2.2} 7.25l-4.4 2.5`

const confetti = fixed(
  200,
  120,
  ...[
    ['#0077FF', 'M18 40l9 5M150 16l6-9M176 74l10 2'],
    ['#FFCC00', 'M48 14l5 9M122 34l9-4M28 92l8-6'],
    ['#00B837', 'M84 8l-3 10M182 36l-8 6M64 70l9 3'],
    ['#F52540', 'M12 68l10-2M104 60l4 9M148 100l9-5'],
    ['#C149D6', 'M60 42l-8 5M136 62l2-10M96 98l-9 5'],
  ].map(([colour, path]) => stroke(colour!, path!, 5)),
  fill(orange, circle(38, 62, 4) + circle(164, 52, 4) + circle(112, 14, 4)),
  fill(blue, circle(76, 40, 3) + circle(122, 84, 4) + circle(50, 108, 3)),
)

export const appIcons = {
  partying_face: (size = 40) =>
    canvas(
      size,
      40,
      fill('#FFCC00', circle(18, 24, 14)),
      stroke('#27304E', 'M10.5 22.5c1-1.6 3.2-1.6 4.2 0M19.5 22.5c1-1.6 3.2-1.6 4.2 0', 1.8),
      fill('#6C321B', 'M11 27h13.5a6.8 6.8 0 0 1-13.5 0z'),
      fill(blue, 'M5.5 15.5L9.5 1.5l12 9.2a15 15 0 0 0-16 4.8z'),
      stroke('#F52540', 'M27 10l3-5M33 15l5-2', 2),
      stroke('#00B837', 'M35 23l3 2M24 4l1-2', 2),
      fill(orange, circle(35, 7, 1.5) + circle(9.5, 2.2, 2)),
    ),
  face_detect_top_left: corner(false, false),
  face_detect_top_right: corner(true, false),
  face_detect_bottom_left: corner(false, true),
  face_detect_bottom_right: corner(true, true),
  quote: fixed(132, 72, stroke('#1D2939', quoteMark(71), 2), stroke('#1D2939', quoteMark(1), 2)),
  clear: (size = 16, colour = ink) => canvas(size, 24, faded(0.4, glyph('x_circle_fill', colour))),
  select: (size = 20, colour = ink) => canvas(size, 24, faded(0.6, glyph('chevron_down', colour))),

  password: twoColours(stroke(blue, asterisk(5) + asterisk(12) + asterisk(19)), stroke(orange, 'M3 17h18')),
  refresh_ccw_05_color: twoColours(glyph('refresh_ccw_05', blue), stroke(orange, 'M12 8.3V12l2.5 1.5')),
  book_closed_color: twoColours(
    stroke(orange, 'M8 2.5v7.5l2.5-1.8L13 10V2.5'),
    glyph('book_closed', blue, { width: 1.7 }),
  ),
  lock_keyhole_circle_color: twoColours(
    stroke(orange, `${circle(12, 10, 2.2)}M12 12.2v4.3`),
    stroke(blue, circle(12, 12, 10)),
  ),
  icon_clock_fast_forward: twoColours(
    stroke('#FFCC00', 'M12 7v5l3.5 2'),
    stroke(blue, 'M21 12a9 9 0 1 1-9-9c2.5 0 4.9 1 6.7 2.7L21 8M21 3v5h-5'),
  ),
  icon_CCCD_Default: fixed(
    193,
    125,
    stroke('#2161CC', box(22, 19, 148, 87, 4), 2),
    stroke('#2161CC', 'M22 41V23a4 4 0 0 1 4-4h140a4 4 0 0 1 4 4v18z', 1.3, { fill: '#EAF2FF' }),
    fill('#A9C9FF', box(33, 52, 36, 43, 4)),
    fill('#A9C9FF', box(81, 54, 46, 6, 3) + box(81, 67, 74, 6, 3)),
    stroke('#FDBD41', 'M83 82v12M90 82v12h3a6 6 0 0 0 0-12z', 3),
  ),
  icon_conffeti_item: confetti,

  icon_create_signature: fixed(
    81,
    80,
    stroke('#FDBD41', 'M8 70c8-9 13-9 14-4s5 6 10 1 8-3 10 0 7 3 12 0 12-2 18 1', 3),
    fill('#A9C9FF', 'M55 15l6-6a5 5 0 0 1 7 0l5 5a5 5 0 0 1 0 7l-6 6z'),
    fill('#5494FF', 'M55 15l12 12-36 36-12-12z'),
    fill('#2979FF', 'M61 21l6 6-36 36-6-6z'),
    stroke('#A9C9FF', 'M66 16l4 4-15 15', 2.5),
    fill('#A9C9FF', 'M19 51l12 12-17 5z'),
  ),
  icon_info_signature: fixed(
    146,
    46,
    clipped(
      box(0, 0, 146, 46),
      stroke(
        '#EBF8FF',
        'M-6 34C18 36 44 20 48 4S28-6 30 14s20 34 32 18 6-26 0-18 2 26 16 18 12-16 18-12 2 12 12 10 20-12 44-14',
        6,
      ),
    ),
  ),
  icon_camera_signature: (size = 24) => canvas(size, 24, glyph('camera', '#021337')),
  icon_signature_sign_active: step('check_square_fill'),
  icon_signature_sign: step('check_square', 0.6),
  icon_signature_send_active: step('send_fill'),
  icon_signature_send: step('send', 0.6),
  icon_signature_tab: step('draw', 0.6),
  icon_signature_tab_active: step('draw_fill'),
  icon_design_tools: high(
    `M6 4.5h12M6 20.5h12M4 6.5v12M20 6.5v12${box(8.5, 9, 7, 7, 1)}${[4, 20].map(x => circle(x, 4.5, 2) + circle(x, 20.5, 2)).join('')}`,
  ),
  icon_ninja: high(`${circle(12, 12.5, 10)}M2.7 9h18.6M2.7 14h18.6M8.5 11.5h.01M15.5 11.5h.01M10.5 18h3`),

  at_sign_fill: (height = 24, colour = 'black') =>
    canvas([+height + 1, height], [25, 24], place(0.5, 0, 1, glyph('at_sign', colour, { width: 2.2 }))),
} satisfies Record<string, DrawIcon>

import { face } from './faces'
import { fileSheet } from './fileSheets'
import { glyph } from './glyph'
import { box, canvas, circle, type DrawIcon, fill, pierced, place, shaded, stroke } from './picture'

type Shapes = Parameters<typeof place>[3][]

const brand =
  (...shapes: Shapes): DrawIcon =>
  (size = 24) =>
    canvas(size, 24, ...shapes)

/** The colours of the sheets. A file that failed keeps its sign and turns red. */
const fileColours = {
  text: '#0077FF',
  spreadsheet: '#00B837',
  presentation: '#FFCC00',
  audio: '#FF9305',
  image: '#32ADE6',
  compress: '#00C9C0',
  video: '#C149D6',
  code: '#673FE0',
  other: '#667085',
} as const
type FileKind = keyof typeof fileColours
const fileKinds = Object.keys(fileColours) as FileKind[]
const fileIcons = Object.fromEntries(
  fileKinds.flatMap(kind => [
    [`file_${kind}`, fileSheet(kind, fileColours[kind], { ink: kind === 'other' ? '#FAFBFC' : 'white' })],
    [`file_${kind}_error`, fileSheet(kind, '#FFD2D1', { ink: '#F52540' })],
  ]),
) as Record<`file_${FileKind}${'' | '_error'}`, DrawIcon>

const frameTop = 'M6.8 31V14.2a7.4 7.4 0 0 1 7.4-7.4H31M58 6.8h16.8a7.4 7.4 0 0 1 7.4 7.4V31'
const frameBottom = 'M6.8 57v16.8a7.4 7.4 0 0 0 7.4 7.4H31M58 81.2h16.8a7.4 7.4 0 0 0 7.4-7.4V57'

/** Pictures with colours of their own. */
export const ColorIcons = {
  avatarQVNs: (size = 40, colour = '#0077FF') =>
    canvas(
      size,
      40,
      fill(colour, circle(20, 20, 20)),
      stroke('white', 'M16.75 15a3.15 3.15 0 0 1 6.3 0', 1.5),
      fill('white', 'M11.5 14.9h17a1.5 1.5 0 0 1 1.5 1.5v1.5l-10 2.5-10-2.5v-1.5a1.5 1.5 0 0 1 1.5-1.5z'),
      fill('white', 'M10 18.7l10 2.5 10-2.5v8.2a2 2 0 0 1-2 2H12a2 2 0 0 1-2-2z'),
    ),
  alert_triangle_color: (size = 24) =>
    canvas(
      size,
      [15, 14],
      fill(
        '#CF1534',
        `M8.4 1.5l5.4 9.6a1.2 1.2 0 0 1-1.05 1.75H2A1.2 1.2 0 0 1 .95 11.1l5.4-9.6a1.17 1.17 0 0 1 2.05 0z${box(6.9, 4.67, 1.17, 3.5, 0.58)}${circle(7.5, 9.92, 0.58)}`,
      ),
    ),
  like: face('like'),
  love: face('love'),
  care: face('care'),
  haha: face('haha'),
  wow: face('wow'),
  sad: face('sad'),
  angry: face('angry'),
  brand_google: brand(
    stroke('#34A853', 'M5.07 16a8 8 0 0 0 12.07 2.13', 4, { cap: 'butt' }),
    stroke('#FBBC05', 'M5.07 8a8 8 0 0 0 0 8', 4, { cap: 'butt' }),
    stroke('#EA4335', 'M17.66 6.34A8 8 0 0 0 5.07 8', 4, { cap: 'butt' }),
    stroke('#4285F4', 'M17.14 18.13A8 8 0 0 0 20 12', 4, { cap: 'butt' }),
    fill('#4285F4', 'M12 10.2h9.8a10 10 0 0 1 .2 1.8v2H12z'),
  ),
  brand_facebook: brand(
    fill('#0866FF', circle(12, 12, 10)),
    fill(
      'white',
      'M10.5 21.9v-7H8v-3h2.5V9.5c0-2.7 1.5-4.2 4-4.2.7 0 1.3.1 1.9.2V8h-1.3c-1.2 0-1.6.8-1.6 1.6v2.3h2.9l-.5 3h-2.4v7a10 10 0 0 1-3 0z',
    ),
  ),
  brand_telegram: brand(
    shaded(
      circle(12, 12, 10),
      [11.9958, 2, 11.9958, 21.8501],
      [
        [0, '#2AABEE'],
        [1, '#229ED9'],
      ],
    ),
    fill(
      'white',
      'M6.1 11.6l9.5-3.7c.7-.3 1.2.1 1 .9l-1.6 7.6c-.1.7-.6.8-1.1.5l-2.5-1.8-1.2 1.2c-.3.3-.7.2-.8-.2l-.8-2.7-2.5-.8c-.5-.2-.5-.8 0-1zM9.5 13l.5 2 .3-1.5 4-3.7z',
    ),
  ),
  brand_zalo: brand(fill('#0068FF', circle(12, 12, 10)), stroke('white', 'M8.5 8h7l-7 8h7', 2)),
  link_01_fill: (size = 24, colour = '#101828') =>
    canvas(
      size,
      24,
      pierced(
        place(5.25, 5.25, 0.55, glyph('link_01', 'black', { width: 2.8 })),
        fill(colour, circle(11.85, 11.85, 10.85)),
      ),
    ),
  scan_account_qr: () =>
    canvas(
      [89, 88],
      [89, 88],
      stroke('#61B5FF', frameBottom, 5.6),
      stroke('#BDE4FF', frameTop, 5.6),
      fill('#61B5FF', circle(44.4, 25.4, 12.15)),
      fill('#0077FF', 'M24.25 65.9v-7.6a12 12 0 0 1 12-12h16a12 12 0 0 1 12 12v7.6z'),
      fill('#FFCC00', box(6.25, 42, 77.21, 7.44, 3.72)),
    ),
  ...fileIcons,
  file_pdf: fileSheet('PDF', '#F52540'),
} satisfies Record<string, DrawIcon>

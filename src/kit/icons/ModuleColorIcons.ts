import { glyph, type LineName } from './glyph'
import { given, member } from './member'
import { box, canvas, circle, clipped, type DrawIcon, fill, pierced, place, shaded, stroke } from './picture'
import { disc } from './shapes'

type Shapes = Parameters<typeof place>[3][]

const navy = '#2161CC'
const blue = '#2979FF'
const sky = '#7FAFFF'
const mist = '#A9C9FF'
const yellow = '#FDBD41'
const grey = '#B8BDC7'
const light = '#D9DCE1'

const tile = (...shapes: Shapes) => member(props => canvas(given('size', 24)(props), 40, ...shapes))

/** For the modules without a picture of their own. */
const plain = (name: LineName) => disc(name, given('size', 24), blue, { grid: 40, corner: 10 })

const lines = (x: number, width: number, ...tops: number[]) => tops.map(y => box(x, y, width, 1.7, 0.85)).join('')

// The component library has these three in colours of its own.

export const forumTile = (back: string, front: string, first: string, second: string) =>
  tile(
    fill(back, 'M2 2.5h17.7a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H5.5L0 22V4.5a2 2 0 0 1 2-2z'),
    fill('white', lines(3.3, 15, 6) + lines(3.3, 10.9, 9.6)),
    fill(front, 'M12.8 14.2H38a2 2 0 0 1 2 2v22.7l-6.4-6.4H12.8a2 2 0 0 1-2-2V16.2a2 2 0 0 1 2-2z'),
    fill(first, box(14.4, 17.8, 22, 2, 1)),
    fill(second, box(14.4, 22.2, 20, 2, 1)),
    fill('white', box(14.4, 26.6, 14, 2, 1)),
  )

const bell =
  'M20 4.2a13.3 13.3 0 0 1 13.3 13.3v11l4 3a1.5 1.5 0 0 1-.9 2.7H3.6a1.5 1.5 0 0 1-.9-2.7l4-3v-11A13.3 13.3 0 0 1 20 4.2z'
export const announcementTile = (clapper: string, knob: string, body: string, half: string) =>
  tile(
    fill(clapper, box(15.83, 26.27, 8.34, 13.33, 4.17)),
    fill(knob, box(17.5, 0, 5, 6.67, 2.5)),
    fill(body, bell),
    clipped(bell, fill(half, box(0, 0, 20, 40))),
  )

export const riskTile = (back: string, front: string, text: string, label: string, bolt: string) =>
  tile(
    fill(back, box(3.33, 3.33, 27.5, 33.33, 3)),
    fill(front, 'M9.7 0H25l9.2 9.2v21.1a3 3 0 0 1-3 3H9.7a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3z'),
    fill(text, `M25 0l9.2 9.2h-6.7A2.5 2.5 0 0 1 25 6.7z${lines(9.17, 22.5, 15.8, 19, 22.1, 25.2, 28.3)}`),
    fill(label, box(9.17, 9.17, 10, 5, 1)),
    fill(bolt, 'M34.6 13.3L26.7 28h5.4l-2.7 12L40 23.8h-5.9l3.3-10.5z'),
  )

/** The pictures of the modules. */
export const ModuleColorIcons = {
  QVNS_logo: (size = 24) =>
    canvas(
      size,
      [56, 49],
      pierced(
        place(13, 5.5, 1.24, glyph('quorvane', 'black', { width: 3.4 })),
        shaded(
          'M6 0h44a6 6 0 0 1 6 6v28.7a6 6 0 0 1-6 6H11L3.1 48.4A1.8 1.8 0 0 1 0 47.1V6a6 6 0 0 1 6-6z',
          [53.029, 2.90384, -1.78018, 24.0137],
          [
            [0, '#308AFF'],
            [1, '#60EFFF'],
          ],
        ),
      ),
    ),
  module_sos: tile(
    stroke(mist, box(2, 2, 36, 27.6667, 2), 4, { fill: blue }),
    stroke(yellow, 'M15.6 11.4a4.4 4.4 0 1 1 6.5 4.1c-1.6.9-2.2 1.5-2.2 2.9', 2.8),
    fill(yellow, circle(19.8, 23.8, 2)),
    fill(mist, 'M13.3 31.6h14.2l-5.7 5.7a2 2 0 0 1-2.8 0z'),
  ),
  module_eform: tile(
    fill(
      blue,
      circle(1.74, 5.18, 1.74) +
        box(4.35, 4.31, 5.22, 1.74, 0.87) +
        circle(14.78, 5.18, 4.35) +
        circle(14.78, 5.18, 2.6),
    ),
    fill(
      grey,
      box(20, 4.31, 5.22, 1.74, 0.87) +
        circle(27.83, 5.18, 1.74) +
        box(30.43, 4.31, 5.22, 1.74, 0.87) +
        circle(38.26, 5.18, 1.74),
    ),
    fill(navy, 'M5.6 16.5h24.8V40H2.6V19.5a3 3 0 0 1 3-3z'),
    fill(mist, 'M9.1 13H27l10.4 9.6V40H6.1V16a3 3 0 0 1 3-3z'),
    fill(sky, 'M27 13l10.4 9.6H30a3 3 0 0 1-3-3z'),
    fill(yellow, box(9.57, 16.49, 8.7, 3.48, 1.74)),
    fill(
      'white',
      lines(9.57, 24.35, 21.7, 24.31) +
        box(9.57, 27.79, 8.7, 8.7, 2) +
        lines(20, 13.91, 27.79, 31.27, 34.75) +
        box(9.57, 38.22, 24.35, 10, 2),
    ),
  ),
  module_forum: forumTile('#5494FF', light, navy, yellow),
  module_mag: tile(
    fill(light, box(1, 5.85, 38, 33.25, 2)),
    fill(light, [0, 1, 2, 3, 4, 5, 6].map(tab => box(1.4 + tab * 5.58, 3, 3.71, 2.85, 1.4)).join('')),
    fill(blue, box(2.9, 7.75, 34.2, 3.8)),
    fill(yellow, box(2.9, 13.5, 15.2, 15.2, 4)),
    fill('white', lines(20, 17.1, 14.5, 18.3, 22.1, 25.9) + lines(2.9, 34.2, 31) + lines(2.9, 27.55, 34.8)),
    fill(grey, 'M28.6 39.1L39 30.6v6.5a2 2 0 0 1-2 2z'),
  ),
  module_drive: tile(
    fill('#194999', box(1.67, 13.33, 36.67, 25, 4)),
    fill(grey, box(10, 5, 23.33, 30, 2)),
    fill(light, 'M8.7 1.7h14.6l6.7 6.6V35H6.7V3.7a2 2 0 0 1 2-2z'),
    fill('#F7F8F9', `M23.3 1.7l6.7 6.6h-4.7a2 2 0 0 1-2-2z${lines(10, 13, 10.5)}`),
    fill(yellow, lines(10, 9, 6.5)),
    fill('white', box(10, 14, 16.5, 8, 1)),
    fill(sky, box(1.67, 20, 36.67, 18.33, 4)),
  ),
  module_booking: tile(
    clipped(
      'M20 40L2.4 25.4a3 3 0 0 1 0-4.8L17.4 8a4 4 0 0 1 5.2 0l15 12.6a3 3 0 0 1 0 4.8z',
      fill('#EAF2FF', box(0, 0, 40, 40)),
      fill('#5494FF', 'M28.5 24L20 40l20-17.1z'),
      fill(sky, 'M20 40l-.2-33.8L0 22.9z'),
      fill(mist, 'M20 21.5V40L8.3 30z'),
    ),
    fill(yellow, 'M20.7 25C15 20 10.4 15.6 10.4 10.3a10.3 10.3 0 1 1 20.6 0C31 15.6 26.4 20 20.7 25z'),
    fill('white', circle(20.69, 8.83, 3.53)),
  ),
  module_mail: tile(
    fill(navy, 'M1.7 18.3L17.9 2.9a3 3 0 0 1 4.2 0l16.2 15.4v16a4 4 0 0 1-4 4H5.7a4 4 0 0 1-4-4z'),
    fill('#F7F8F9', box(5, 8.33, 30, 26, 4)),
    fill(light, box(6.67, 10, 26.67, 24, 4)),
    fill('#5494FF', 'M1.7 18.3l18.3 10-17 9a4 4 0 0 1-1.3-3zM38.3 18.3L20 28.3l17 9a4 4 0 0 0 1.3-3z'),
    fill(sky, 'M1.7 35l16-12.2a3.8 3.8 0 0 1 4.6 0l16 12.2a3.3 3.3 0 0 1-3.3 3.3H5A3.3 3.3 0 0 1 1.7 35z'),
  ),
  module_announcement: announcementTile('#CA9734', '#FDCA67', yellow, '#FED78D'),
  module_task: tile(
    fill(navy, box(0, 9.33, 40, 28.33, 4)),
    fill(sky, box(10, 2.67, 20, 8, 3) + box(13.33, 6, 13.33, 3.4, 1)),
    ...[
      ['#5494FF', 11.3],
      [mist, 9.3],
    ].map(([colour, y]) =>
      fill(colour as string, `M4 ${y}h32a4 4 0 0 1 4 4v6H29l-2.4 3.4H13.4L11 ${+y! + 10}H0v-6a4 4 0 0 1 4-4z`),
    ),
    fill(yellow, box(17.5, 19.33, 5, 8.33, 2)),
  ),
  module_bms: tile(
    fill(
      blue,
      'M11 11.5C8.6 8.6 7 5.4 6.6 3.4c2-2 4.4-2.9 6.3-1.2 1.6-1.6 4.3-1.6 5.7 0 1.4-1.6 4.1-1.6 5.7 0 1.9-1.7 4.3-.8 6.3 1.2-.4 2-2 5.2-4.4 8.1 6 4.5 10.4 11 10.4 17.5 0 5-2.6 8-7 8H7.6c-4.4 0-7-3-7-8 0-6.5 4.4-13 10.4-17.5z',
    ),
    stroke(yellow, 'M11.5 12c-.8 3-2.6 5-4.7 6.5', 2.6),
    fill(yellow, box(7.6, 10, 22, 3, 1.5)),
    fill('#E8EAED', box(18, 22, 22, 18, 2)),
    fill(
      grey,
      box(20, 24, 18, 6, 1) + [20, 24, 28].map(x => box(x, 31.5, 3, 3, 0.6) + box(x, 35.5, 3, 3, 0.6)).join(''),
    ),
    fill(blue, box(32, 31.5, 6, 2, 0.6)),
    fill(yellow, box(32, 34.5, 6, 4, 0.6)),
  ),
  module_deloyment: tile(
    fill(yellow, 'M6 15.5L19 3.2a4 4 0 0 1 4.3-.8l12.5 5.3a4 4 0 0 1 2.1 5.2L34 22z'),
    fill(
      blue,
      'M1 22.3l8.1-6.8a5.5 5.5 0 0 1 3.6-1.3H36a4 4 0 0 1 4 4v12a4 4 0 0 1-4 4H12.7a5.5 5.5 0 0 1-3.6-1.3L1 26a2.4 2.4 0 0 1 0-3.7z',
    ),
    fill(mist, 'M40 25.8v4.4a4 4 0 0 1-4 4h-5z'),
    fill('white', circle(7.92, 23.75, 2.08)),
    stroke('white', `M25.7 19.5l-6 9.3${circle(19.4, 21, 1.6)}${circle(26, 27.3, 1.6)}`, 1.5),
  ),
  module_customer_support: tile(
    stroke(sky, 'M8.4 18v-1.4a11.6 11.6 0 0 1 23.2 0V18M33.5 28c0 4.6-3 6.4-9 6.4', 2.6),
    fill(yellow, circle(5.37, 21.24, 5.37) + circle(34.63, 21.24, 5.37)),
    fill(blue, box(4.78, 12.89, 7.16, 17.31, 3.58) + box(28.06, 12.89, 7.16, 17.31, 3.58)),
    fill(light, circle(23.28, 33.78, 4.18, 3.58)),
  ),
  module_risk: riskTile('#81899B', '#E8EAED', grey, blue, yellow),

  module_hr: plain('users'),
  module_recruit: plain('user_plus'),
  module_maintainance: plain('tool'),
  module_iot: plain('monitor'),
  module_scm: plain('coffee'),
  module_service_point: plain('clipboard_check'),
  module_tavro: plain('dataflow_03'),
  module_survey: plain('bar_chart_square'),
  module_listen: plain('message_heart_square'),
  module_rpzk: plain('calendar_date'),
  module_lnd: plain('graduation_hat'),
  module_document: plain('file'),
  module_sign: plain('draw'),
  defaultModuleIcon: plain('layout_grid_01'),
} satisfies Record<string, DrawIcon>

import { member } from './member'
import { box, canvas, circle, fill, iconTable, stroke } from './picture'
import { scene } from './scenes'

type Shapes = ReturnType<typeof fill>[]

const pale = '#EAEEF9'
const paper = '#FDFEFF'
const part = '#D5DDEA'
const grey = '#B0BACC'
const dark = '#989FB0'

const picture = (height: number, ...shapes: Shapes) => member(() => canvas([200, height], [200, height], ...shapes))

/** A round badge with a plus. */
const plusBadge = (x: number, y: number, radius: number) => [
  fill(grey, circle(x, y, radius)),
  stroke(
    'white',
    `M${x - radius * 0.35} ${y}h${radius * 0.7}M${x} ${y - radius * 0.35}v${radius * 0.7}`,
    radius * 0.13,
  ),
]

/** The pictures over the text of an empty view. */
export const Illustrations = iconTable({
  something_went_wrong: picture(
    132,
    fill(
      pale,
      circle(97, 66.9, 50.8) +
        circle(144.4, 29.5, 4.1) +
        circle(150.4, 14.8, 2.8) +
        circle(49, 30.7, 2.8) +
        circle(37.2, 88.8, 5.2),
    ),
    stroke(grey, 'M74 93h72M82 101h80M98 109.5h48', 9.5),
    fill(paper, 'M58 55l62-13.7 5 54.4-66-.7a8 8 0 0 1-7.8-7.4L50.5 63a8 8 0 0 1 7.5-8z'),
    fill(paper, 'M117.8 38.7h5.5l5 60.3h-5.5z'),
    fill(part, 'M123.7 42.6h4.6l4 51.6h-4.6z'),
    fill(grey, 'M70.5 52.3l33.4-7.4a18 18 0 1 1-33.4 7.4z'),
  ),
  add_user_1: picture(
    124,
    fill(pale, circle(100.5, 53.5, 53.5)),
    fill('white', `${circle(101.5, 35.5, 19, 22)}`),
    fill('white', 'M93 52h17v12c16 2.5 28 8 31.5 22.9a53.5 53.5 0 0 1-80.9 2.1C64 72 77 66.5 93 64z'),
    fill(
      grey,
      'M81 41.8C76 22 86 9.7 103 9.7c14 0 24 10 20.5 30.5-1.5-7-3.5-11.5-7-14.7-9 3-22 3-29.5-.5-3.5 4-5 9-6 16.8z',
    ),
    ...plusBadge(102.4, 104.2, 19.8),
  ),
  add_photo: picture(
    124,
    fill(pale, circle(104.5, 64.1, 56)),
    fill(
      '#E7EBF6',
      circle(162.8, 22.9, 4.5) + circle(169.4, 6.7, 3.1) + circle(51.6, 24.2, 3.1) + circle(32.7, 81.1, 5.7),
    ),
    fill(paper, box(59.2, 20.9, 90.8, 87.5, 8)),
    fill(pale, box(68.6, 31.5, 72.8, 66.2, 3)),
    fill('#B0B7C4', `M82.4 75l10.2-12.2a2.4 2.4 0 0 1 3.6 0L106.4 75z${circle(91.3, 52.1, 4.5)}`),
    fill('#CED6E2', 'M91.7 75l15-18.3a3 3 0 0 1 4.6 0l15 18.3z'),
    ...plusBadge(104.9, 101.8, 16.8),
  ),
  work: picture(
    124,
    fill('#F1F3F9', circle(99.5, 107.2, 80.5, 7.65), 0.7),
    fill('#D6DCE8', 'M44.6 51h109.8l-2 52.6a4 4 0 0 1-4 4H50.6a4 4 0 0 1-4-4z', 0.4),
    fill(paper, 'M44.6 49.1h109.8l-2 52.6a4 4 0 0 1-4 4H50.6a4 4 0 0 1-4-4z'),
    fill(part, box(75.9, 10, 47.2, 26.1, 8) + box(81.65, 15.75, 35.7, 14.6, 3)),
    fill(
      '#F3F6FB',
      'M51 25.8h97a4 4 0 0 1 3.9 3.2l7 33a4 4 0 0 1-3.9 4.7H44a4 4 0 0 1-3.9-4.7l7-33a4 4 0 0 1 3.9-3.2z',
    ),
    fill(dark, [61.8, 123.2].map(x => box(x, 61.4, 14, 14, 1.7) + box(x + 3.5, 64.9, 7, 7)).join('')),
  ),
  files_not_found: picture(
    140,
    fill(
      pale,
      circle(107.3, 63.9, 50.7) +
        circle(154.7, 26.5, 4.1) +
        circle(160.7, 11.8, 2.8) +
        circle(59.3, 27.7, 2.8) +
        circle(42.2, 79.3, 5.2),
    ),
    fill(paper, 'M75.8 16.2h45.5l21.3 22.3v64.3a4 4 0 0 1-4 4H75.8a4 4 0 0 1-4-4V20.2a4 4 0 0 1 4-4z'),
    fill(part, 'M121.3 16.2l20.5 22.3h-16.5a4 4 0 0 1-4-4z'),
    stroke(part, 'M82.4 28.4h30.1M82.4 35.6h11.5M82.4 93H95', 2.6),
    stroke('#CED7E2', 'M100.5 93h1.5', 2.6),
    stroke(dark, `${circle(108.4, 66.5, 26.2)}M127.5 87l16 18.2`, 8.2),
  ),
  file_broken_or_not_found: picture(
    151,
    fill(pale, circle(100, 64.7, 59)),
    fill(
      paper,
      'M65.2 11.6h53.1l24.8 26v75a4.6 4.6 0 0 1-4.6 4.6H65.2a4.6 4.6 0 0 1-4.6-4.6V16.2a4.6 4.6 0 0 1 4.6-4.6z',
    ),
    stroke(part, 'M72.9 25.8h25.8M72.9 34.2h13.5', 3),
    fill(part, 'M118.3 11.6l23.8 26h-19.2a4.6 4.6 0 0 1-4.6-4.6z'),
    fill(pale, 'M83 27.1l5.5-19.5 22.8 2.6-8 12.7 6.2 4.9-13.3 29 .8-22.4z'),
    stroke(
      dark,
      'M86 58.6l7.8 7.8M93.8 58.6L86 66.4M109.8 58.6l7.8 7.8M117.6 58.6l-7.8 7.8M86 87.2c6-8.8 25.6-8.8 31.7 0',
      3,
    ),
  ),
  empty_tag: scene('tag'),
  validation: scene('search'),
  no_friends: scene('users'),
})

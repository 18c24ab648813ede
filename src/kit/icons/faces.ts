import { given, member } from './member'
import { canvas, circle, fill, shaded, stroke } from './picture'

type Along = Parameters<typeof shaded>[1]
type Stops = Parameters<typeof shaded>[2]

const dark = '#27304E'
const brown = '#D97700'
const whole = circle(20, 20, 20)
const downwards: Along = [9.73, 1.767, 30.41, 38.48]

const yellow = shaded(whole, downwards, [
  [0, '#FFFDF1'],
  [0.2008, '#FFEB72'],
  [0.7531, '#F69B32'],
  [1, '#ED6C12'],
])
const red: Stops = [
  [0, '#EE3E48'],
  [0.9964, '#DA2A37'],
]
const mouthStops: Stops = [
  [0, '#4B2313'],
  [0.3816, '#6C321B'],
  [0.7713, '#873E22'],
  [1, '#914324'],
]
const openMouth = (path: string, along: Along) => shaded(path, along, mouthStops)
const lips = (path: string, along: Along) => shaded(path, along, mouthStops, 2.2)

const happyEyes = stroke(dark, 'M8 17c1.2-3.4 5.2-3.4 6.4 0M25.6 17c1.2-3.4 5.2-3.4 6.4 0', 2.2)
const roundEyes = fill(dark, circle(12.5, 16, 2.6, 3.2) + circle(27.5, 16, 2.6, 3.2))

const faces = {
  like: [
    shaded(whole, downwards, [
      [0, '#00BFFF'],
      [0.9964, '#7062ED'],
    ]),
    fill('white', 'M8.3 16.8h4.3a2 2 0 0 1 2 2v11.3a2 2 0 0 1-2 2H8.3a2 2 0 0 1-2-2V18.8a2 2 0 0 1 2-2z'),
    fill(
      'white',
      'M16 19.4c2.4-2.2 3.4-5 3.7-8.8.2-3 .7-6 2.6-6 2.7 0 3.9 2.8 3.9 5.8 0 2.2-.5 3.9-1 5.3h7.4a2.7 2.7 0 0 1 1 5.2 2.6 2.6 0 0 1-.8 4.5 2.5 2.5 0 0 1-1.4 3.9 2.3 2.3 0 0 1-2.2 2.1h-7.4c-2.4 0-4.2-.5-5.8-1.4z',
    ),
  ],
  love: [
    shaded(whole, downwards, red),
    fill(
      'white',
      'M19.7 13c2.6-4.6 13-4.4 13 4.5 0 6.3-7.2 11.5-12.9 16.1C14.1 29 6.8 23.8 6.8 17.5c0-8.9 10.3-9.1 12.9-4.5z',
    ),
  ],
  care: [
    yellow,
    happyEyes,
    lips('M15 20.5c2.6 2.6 7.4 2.6 10 0', [20, 20, 20, 23]),
    shaded(
      'M20 27c1.9-3.4 9.6-3.2 9.6 3.2 0 3.9-4.6 6.9-9.6 9.8-5-2.9-9.6-5.9-9.6-9.8 0-6.4 7.7-6.6 9.6-3.2z',
      [20, 24, 20, 40],
      red,
    ),
    fill('#F69B32', circle(9.4, 32, 3.2, 4) + circle(30.6, 32, 3.2, 4)),
  ],
  haha: [
    yellow,
    openMouth(
      'M7.4 20.1h24.4a1.7 1.7 0 0 1 1.7 2 14 16.5 0 0 1-27.8 0 1.7 1.7 0 0 1 1.7-2z',
      [19.8273, 20.9105, 19.5026, 35.628],
    ),
    shaded(
      'M12.2 34.2c1.5-2.3 4.3-3.7 7.5-3.7s6.1 1.4 7.7 3.7a13 13 0 0 1-15.2 0z',
      [19.937, 36.0534, 19.7305, 31.7172],
      [
        [0, '#CA0A34'],
        [0.3557, '#DF284E'],
        [0.7652, '#F34567'],
        [1, '#FB5070'],
      ],
    ),
    stroke(dark, 'M7 10.8l7.5 2.7L7 16M31.5 10.8L24 13.5l7.5 2.5', 2.7),
  ],
  wow: [
    yellow,
    openMouth(circle(19.2, 29.5, 7, 8.2), [19.7453, 21.7636, 19.8266, 34.0484]),
    fill(dark, circle(11.5, 15.5, 3.2, 3.5) + circle(27.5, 15.5, 3.1, 3.5)),
    stroke(brown, 'M8.3 8.4c1.7-1.5 4.2-1.7 6-.6M25 7.8c1.8-1.1 4.3-.9 6 .6', 1.6),
  ],
  sad: [
    yellow,
    fill(dark, circle(10.7, 17.4, 3.1, 3.9) + circle(27.5, 17.4, 3.1, 3.9)),
    stroke(brown, 'M6.7 12.2c3.3-.2 5.7-1.4 7-3.5M25.2 8.7c1.2 2.1 3.4 3.3 6.4 3.5', 1.6),
    lips('M14.2 27.8c2.2-3.2 8-3.2 10.3 0', [19.7098, 23.9117, 19.5651, 28.5038]),
    shaded(
      'M30.3 21.6c1.9 3.7 3.3 6.3 3.3 9.3a3.3 3.7 0 0 1-6.6 0c0-3 1.4-5.6 3.3-9.3z',
      [31.8157, 22.0616, 29.7546, 32.5837],
      [
        [0, '#0971E0'],
        [1, '#00BEFF'],
      ],
    ),
  ],
  angry: [
    shaded(
      whole,
      [20.5722, 26.2349, 24.7664],
      [
        [0, '#FF9D3B'],
        [0.2188, '#FE9A39'],
        [0.4104, '#FA8F34'],
        [0.5917, '#F47D2C'],
        [0.7668, '#EC641F'],
        [0.9359, '#E14310'],
        [1, '#DC3509'],
      ],
    ),
    fill(dark, 'M7.1 18l7 3a3.8 3.8 0 1 1-7-3zM32.4 18l-6.4 3a3.6 3.6 0 1 0 6.4-3z'),
    stroke('#B33D00', 'M5.9 14.2l8.3 4.2 1-2.4M33.7 14.2l-8.3 4.2-1-2.4', 1.8),
    lips('M13.3 30.1c3.7-1.4 8.6-1.4 12.3 0', [19.9326, 27.4342, 19.7978, 30.8942]),
  ],
  smile: [yellow, roundEyes, lips('M12 24.5c3.4 5 12.6 5 16 0', [20, 23, 20, 29])],
}

/** A reaction: a round face that fills its canvas. */
export const face = (name: keyof typeof faces, size = 24) =>
  member(props => canvas(given('size', size)(props), 40, ...faces[name]))

import { glyph, type LineName } from './glyph'
import { box, canvas, circle, type DrawIcon, fill, place, type Size, stroke } from './picture'

type Shapes = Parameters<typeof place>[3][]

const grey = '#475467'
const ink = '#101828'
const pale = '#EFF4FF'
const blue = '#155EEF'
const orange = '#F79009'

/** Icons of the tab bar are one unit wider than high. */
const inTab = (size: Size, ...shapes: Shapes) => canvas([+size + 1, size], [25, 24], ...shapes)
const tab =
  (...shapes: Shapes): DrawIcon =>
  (size = 24) =>
    inTab(size, ...shapes)
const tabGlyph = (name: LineName, colour: string) => tab(place(0.5, 0, 1, glyph(name, colour)))

/** So are the tiles of the menu. */
const tile =
  (...shapes: Shapes): DrawIcon =>
  (size = 38) =>
    canvas([+size + 1, size], [39, 38], ...shapes)
/** Shapes on the grid of the line icons, as large as a tile shows them. */
const large = (...shapes: Shapes) => place(4.3, 3.8, 1.2667, ...shapes)

const layerTop = 'M12.8 2.2a2 2 0 0 0-1.6 0L2.6 6.1a1 1 0 0 0 0 1.8l8.6 3.9a2 2 0 0 0 1.6 0l8.6-3.9a1 1 0 0 0 0-1.8z'
const layerBelow = (y: number) => `M2 ${y}a1 1 0 0 0 .6.9l8.6 3.9a2 2 0 0 0 1.6 0l8.6-3.9A1 1 0 0 0 22 ${y}`

export const menuIcons = {
  tabbar_home: (size = 24, colour = grey) => inTab(size, place(0.5, 0, 1, glyph('home_smile', colour))),
  tabbar_home_active: (size = 24, colour = ink) => inTab(size, place(0.5, 0, 1, glyph('home_smile_fill', colour))),
  tabbar_mail: tabGlyph('mail', grey),
  tabbar_mail_active: tab(
    stroke(ink, box(2.5, 4, 20, 16, 2), 1.7, { fill: ink }),
    stroke('white', 'M22.5 7.5l-8.9 5.2a2.2 2.2 0 0 1-2.2 0L2.5 7.5'),
  ),
  tabbar_notification_active: tabGlyph('notification_fill', ink),
  tabbar_news: tabGlyph('newsfeed', grey),
  tabbar_news_active: tab(
    stroke(ink, box(4.5, 3, 16, 19, 2), 1.7, { fill: ink }),
    stroke('white', 'M8.5 7.5h8M8.5 11h8M8.5 15h4'),
  ),
  tabbar_application: tabGlyph('module', grey),
  tabbar_application_active: tab(place(0.5, 0, 1, glyph('module', ink, { solid: true }))),

  menu_find_colleague: tile(
    large(
      fill(pale, circle(11, 11, 8)),
      fill(orange, 'M5.6 16.2a5.6 5.6 0 0 1 10.8 0 8 8 0 0 1-10.8 0z'),
      stroke(orange, circle(11, 8.5, 2.2), 1.7, { fill: 'white' }),
      stroke('#2970FF', `${circle(11, 11, 9)}M17.5 17.5L22 22`),
    ),
  ),
  menu_create_tasks: tile(
    fill(pale, box(8.03125, 6.7998, 24, 24, 4)),
    large(glyph('check_square_broken', blue), stroke(orange, 'M9 11l3 3L22 4')),
  ),
  menu_history_checkin: tile(
    large(
      fill(pale, circle(12, 12, 10)),
      stroke(orange, 'M8.3 2.7L6.4 3.8M4 6L2.9 7.9M2.1 11v2M2.9 16.1L4 18M6.4 20.2l1.9 1.1'),
      stroke(blue, 'M12 2a10 10 0 0 1 0 20M12 6.5V12l3.5 2'),
    ),
  ),
  menu_service_point: tile(
    fill(pale, box(9, 6, 20, 26, 4)),
    large(
      stroke(blue, 'M11.5 22H7a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3h10a3 3 0 0 1 3 3v7.3M8 7h8M8 11h6M8 15h3'),
      stroke(orange, 'M18 15.5v6M15 18.5h6'),
    ),
  ),
  menu_create_project: tile(
    large(stroke(orange, layerBelow(17)), fill(pale, layerTop), stroke(blue, layerTop + layerBelow(12))),
  ),
  menu_create_iot: tile(
    large(
      fill(pale, 'M12 20L2 8.8a15 15 0 0 1 20 0z'),
      stroke(blue, 'M2 8.8a15 15 0 0 1 20 0M5 12.9a10 10 0 0 1 14 0M8.5 16.4a5 5 0 0 1 7 0'),
      stroke(pale, 'M12 8v7', 5),
      stroke('white', 'M12 20h.01', 5),
      stroke(orange, 'M12 8v7M12 20h.01', 2.2),
    ),
  ),
  menu_create_scm: tile(
    large(
      fill(pale, 'M4 6h13v8a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5z'),
      stroke(blue, 'M6.5 6H4v8a5 5 0 0 0 5 5h3a5 5 0 0 0 5-5V6M4 22h13M17 8h1.5a2.75 2.75 0 0 1 0 5.5H17'),
      stroke(orange, 'M10.5 3v7.5M10.5 14.5h.01', 2),
    ),
  ),
  menu_all: tile(
    ...[
      [12.3559, 12.35],
      [12.3559, 25.65],
      [25.6566, 12.35],
    ].map(([x, y]) => stroke('#98A2B3', circle(x!, y!, 4.225), 2, { fill: pale })),
    stroke(grey, circle(25.6566, 25.65, 4.225), 2),
  ),
  menu_blank: (size = 38) =>
    canvas(size, 26, stroke('#D0D5DD', box(1.375, 1, 24, 24, 6), 1, { fill: '#F9FAFB', dashes: '2 3' })),
} satisfies Record<string, DrawIcon>

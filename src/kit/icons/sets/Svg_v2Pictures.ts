/*
 * Maps names to the pictures for empty screens and a few larger illustrations. Small motifs go to
 * emptyRow or emptyRows, outlines to `lineArt` and named glyphs to `scene`; the rest are layered
 * by `picture`, where later shapes cover earlier ones, so their order counts. Those shapes are
 * built once, when the module loads, and reused for each drawing. The two members borrowed from
 * appIcons make their call inside a function instead, and pass no properties on.
 */
import { appIcons } from '../appIcons'
import { member } from '../member'
import { box, circle, fill, shaded, stroke } from '../picture'
import { emptyRow, emptyRows, lineArt, scene } from '../scenes'
import { picture } from '../shapes'

/**
 * Has to stay above the two motifs: they call `fill` while the module loads, and a const can't be
 * read before its own line has run.
 */
const white = 'white'

/**
 * The sheet runs from x 21 to 51 and its window from 24 to 48, which leaves a frame 3 wide. Frame,
 * window and dots share one path, since separate white fills would merge into a solid block. The
 * join('') is needed because an array placed in a template string gets commas between its items.
 */
const calendar = fill(
  white,
  `M24 14h24a3 3 0 0 1 3 3v25a3 3 0 0 1-3 3H24a3 3 0 0 1-3-3V17a3 3 0 0 1 3-3z${box(24, 21, 24, 21, 1)}${box(27, 11.5, 3, 5, 1.5)}${box(42, 11.5, 3, 5, 1.5)}${[28, 36, 44].map(x => circle(x, 28, 2) + circle(x, 35.5, 2)).join('')}`,
)
/**
 * Centred on x 36, y 28, like the circle of icon_empty_class_manager. The upper right corner is
 * cut off from (39, 13) to (48, 22). Text bars 15 wide that start at 28.5 keep 4.5 free on both
 * sides of the sheet.
 */
const page = fill(
  white,
  `M27 13h12l9 9v18a3 3 0 0 1-3 3H27a3 3 0 0 1-3-3V16a3 3 0 0 1 3-3z${box(28.5, 26, 15, 2, 1)}${box(28.5, 31, 15, 2, 1)}${box(28.5, 36, 9, 2, 1)}`,
)

/**
 * Colours the title bar and the square block of icon_no_content_outside. The bar lies on the
 * shaded card and must share its right edge, 126 + 5.4 = 22.4 + 109 = 131.4, and its corner of
 * 5.4, or the card would show around it. It covers y 17 to 28, so the three dots sit in its middle
 * at 22.5.
 */
const cardGrey = '#D5DDEA'

/** What stands over the text where there is nothing to show, and a few larger pictures. */
export const pictures = {
  icon_empty_data: emptyRows(calendar),
  icon_empty_class_manager: emptyRows(fill(white, circle(36, 28, 18)), 312, [72, 164], [210, 110], [271, 148]),
  icon_empty_task: emptyRow(page, 257),
  icon_empty_search_emp: lineArt(
    [140, 119],
    `M72 85.5H30.5A4.5 4.5 0 0 1 26 81V31.5a4.5 4.5 0 0 1 4.5-4.5h54a4.5 4.5 0 0 1 4.5 4.5V60M26 40.5h63M36 52h4M48 52h29M36 62.5h4M48 62.5h22M36 73h4M48 73h18${circle(94, 76, 7.9)}M79 106v-3a10 10 0 0 1 10-10h10a10 10 0 0 1 10 10v3z`,
  ),
  icon_empty_subject: lineArt(
    [138, 119],
    'M47 56V39.75L74 27.5l27 12.25v24.5L74 76.5l-8-3.6M47 39.75L74 52l27-12.25M74 52v24.5M42 62l18 9v18l-18 9-18-9V71zM24 71l18 9 18-9M42 80v18',
  ),
  IconNoDataSalaryDashboard: picture(
    [151, 178],
    shaded(
      circle(75.5, 92, 75),
      [75.5, 17, 75.5, 167],
      [
        [0, '#E3ECFA'],
        [1, '#DAE7FF'],
      ],
    ),
    fill('#fff', box(27.5, 60, 96, 115, 5)),
    fill('#EAF2FF', [74, 106, 138].map(y => box(38, y, 32, 6, 3)).join('')),
    fill('#A9C9FF', [90, 122, 154].map(y => box(38, y, 50, 6, 3)).join('')),
    fill('#2979FF', box(27.5, 9, 96, 40, 5)),
    fill('#A9C9FF', box(38, 19, 32, 6, 3)),
    fill('#fff', box(38, 33, 50, 6, 3)),
  ),
  icon_no_content_outside: picture(
    [154, 125],
    fill('#EAEEF9', circle(76.9, 51.5, 51) + circle(124.5, 14, 4.1) + circle(131, 3.5, 2.8) + circle(14, 73, 5.2)),
    fill('#F1F3F9', circle(28, 16, 2.8)),
    shaded(
      box(22.4, 17, 109, 79, 5.4),
      [0, 17, 0, 96],
      [
        [0, '#FDFEFF'],
        [0.9964, '#ECF0F5'],
      ],
    ),
    fill(
      cardGrey,
      `M27.8 17H126a5.4 5.4 0 0 1 5.4 5.4V28h-109v-5.6a5.4 5.4 0 0 1 5.4-5.4z${box(31, 35.5, 29.5, 29.5)}`,
    ),
    fill('#989FB0', circle(29, 22.5, 1.5) + circle(34.5, 22.5, 1.5) + circle(40, 22.5, 1.5)),
    stroke('#D6DCE8', 'M69 37.5h52M69 46h22M99 46h22M69 54.5h52M69 63h30M33 74.5h36M77 74.5h44M33 84h88', 4),
  ),

  Icon_Add_Appoinment: scene('calendar_plus'),
  Icon_Register_Day_Off: scene('umbrella_beach'),
  icon_empty_form_list: scene('newsfeed'),
  iconLinkModal: scene('link_broken_01'),
  iconWraperLoading: scene('download'),
  icon_announcement_recall: scene('announcement'),
  IconNoDataSalaryDetail: scene('receipt'),
  empty_report: scene('bar_chart'),
  iconLndEmptyData: scene('book_open'),

  iconCCCDDefault: member(() => appIcons.icon_CCCD_Default()),
  iconConffetiItem: member(() => appIcons.icon_conffeti_item()),
  iconConffeti: picture(
    [120, 120],
    fill('#FDBD41', 'M14 103L42 39l39 39-64 28a2.6 2.6 0 0 1-3-3z'),
    fill('#FF9305', 'M29 68l23 23-13 6-16-16z'),
    fill('#D97700', 'M39 36c6-6 19 0 30 11s17 24 11 30-19 0-30-11-17-24-11-30z'),
    stroke('#2979FF', 'M60 52C62 38 54 30 60 16M74 62c14-4 20 6 34 0', 5),
    stroke('#FC625D', 'M68 46c8-4 6-14 16-16s8-12 18-12', 5),
    fill('#30C894', circle(82, 14, 4) + circle(106, 40, 5) + circle(40, 20, 4)),
    fill('#7569BB', circle(96, 78, 4) + circle(62, 6, 3) + circle(114, 22, 3)),
  ),
}

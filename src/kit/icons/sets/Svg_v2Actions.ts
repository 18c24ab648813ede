/*
 * Holds the icons for moving around, closing, clearing, filtering and editing. Many keys point to
 * the same glyph and differ only in size or colour, so a change to one screen's icon can be made
 * at its key without touching the rest. Entries that give `icon` just a name rely on its own size
 * and colour. `Svg_v2` spreads this set first, so a key repeated in a later set would replace the
 * one from here.
 */
import { given, notNull } from '../member'
import { box, circle, stroke } from '../picture'
import { disc, drawn, line, picture } from '../shapes'
import { icon } from './parts'

/**
 * The fallback for the back chevron and the small triangle, and the fixed colour of
 * `icon_filter_1`. Inside the triangle's function use `own`, which is the resolved colour; `ink`
 * there would ignore what the caller asked for.
 */
const ink = '#021337'
/**
 * Passed explicitly wherever an icon should be softer than the default of `icon`. Leaving out this
 * argument changes the colour, even if the size stays the same.
 */
const grey = '#677187'
/**
 * Also draws the dashed frame of `icon_add_image_dash`. Its box starts at 0.5 and is 89 wide, so a
 * line of 1 covers exactly 0 to 90 and isn't cut at the edge.
 */
const pale = '#81899B'
/**
 * One options object shared by the three plain arrows and chevrons made with `line`, which keeps
 * their strokes equal.
 */
const thick = { width: 2 }

/**
 * The number is only a fallback, so `iconClear16` can still be shown at another size. Fields and
 * popups start from 20, the search field from 16.
 */
const clearMark = (size: number) => disc('x_close', given('size', size), given('color', '#B8BDC7'))

/** Going somewhere, opening and closing, clearing, and what is done to a record. */
export const actions = {
  icon_angle_left_b: line('chevron_left', 24, given('color', ink), thick),
  icon_arrow_right: line('arrow_right', given('size', 24), given('color', '#000000'), thick),
  icon_arrow_left: line('arrow_left', 24, given('color', '#000000'), thick),
  icon_arrow_circle_down: disc('arrow_down', notNull('size', 24), notNull('color', '#2979FF'), {
    radius: 10,
    cut: true,
  }),
  icon_angle_down: icon('chevron_down', 24, grey),
  icon_angle_up: icon('chevron_up', 24, grey),
  icon_angle_right: icon('chevron_right', 24, grey),
  icon_angle_right_18: icon('chevron_right', 18, grey),
  IconArrowRight18: icon('chevron_right', 18, grey),
  iconChevronRight: icon('chevron_right', 24, pale),
  iconChevronRightDown: icon('chevron_down', 24, pale),
  icon_arrow_dropDown: icon('chevron_down', 24, grey),
  icon_expand_more: icon('chevron_down', 24, grey),
  icon_select_drop_down: icon('chevron_down', 20, grey),
  icon_arrow_right_20: icon('chevron_right', 20, '#4E5A73'),
  icon_menu_arrowRight: icon('chevron_right', 24, grey),
  Icon_calendar_previous: icon('chevron_left'),
  Icon_calendar_next: icon('chevron_right'),
  icon_arrow_circle_right: icon('arrow_circle_right'),
  icon_arrow_circle_left: icon('arrow_circle_left'),
  icon_tavro_triangle_down: drawn(given('size', 14), given('color', ink), own => [
    stroke(own, 'M5 8.5h14l-7 8z', 2, { fill: own }),
  ]),

  icon_close_16: line('x_close', 16, given('color', '#fff'), { trim: 1.45 }),
  icon_close_toast: line('x_close', 12, '#fff', { trim: 4.8, width: 2.4 }),
  icon_close_24: icon('x_close'),
  icon_close_12: icon('x_close', 12, grey, { trim: 4 }),
  icon_close_modal: icon('x_close'),
  IconCloseModaPopUp: icon('x_close'),
  icon_close_subject: icon('x_close', 20, grey),
  icon_voted_close: icon('x_close', 16, grey, { trim: 2 }),
  icon_cancel_process: icon('x_close', 24, grey),
  iconClear: clearMark(20),
  iconClear16: clearMark(16),
  icon_clear_input: clearMark(20),
  icon_clear_input_search: clearMark(16),
  icon_clear_input_modal: clearMark(20),

  icon_filter_1: picture([24, 24], stroke(ink, `M8 7h13M3 17h13${circle(6, 7, 2)}${circle(18, 17, 2)}`, 2)),
  icon_tavro_filter: icon('settings_04'),
  icon_search: icon('search', 24, grey),
  icon_more: icon('dots_vertical'),
  icon_more_24: icon('dots_vertical'),
  icon_three_dot_horizontal: icon('dots_horizontal'),
  icon_plus: icon('plus', 24, '#2161CC'),
  iconCircleAdd: icon('plus_circle', 24, '#2979FF'),
  icon_add_image_dash: picture(
    [90, 90],
    stroke(pale, box(0.5, 0.5, 89, 89, 7.5), 1, { dashes: '3 3' }),
    stroke(pale, 'M45 38v14M38 45h14', 2),
  ),
  icon_edit: icon('edit'),
  icon_rename: icon('edit'),
  icon_trash_bin_24: icon('trash'),
  icon_trash_bin_16: icon('trash', 16, grey),
  icon_reload: icon('refresh_ccw_02'),
  refresh_ccw_02: icon('refresh_ccw_02', 24, '#fff'),
  icon_copy: icon('copy'),
  icon_copy_link: icon('link_01'),
  icon_links: icon('link_01'),
  icon_download: icon('download', 24, grey),
  icon_enter: icon('corner_down_left', 12, grey, { trim: 2 }),
  icon_help: icon('help_circle'),
  icon_qr_code: icon('qr_code', 24, '#fff'),
  icon_faceId_24: icon('face_id'),
  iconEraser: icon('eraser', 24, grey),
}

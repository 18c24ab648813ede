/*
 * Maps names to marks of choice and state: boxes, radios, switches, ticks and notices. Plain sizes
 * and colours in a row are fixed, while `icon` rows and those using `size` or `color` treat theirs
 * as defaults for the caller to replace. Empty and chosen boxes are measured so that their outer
 * edges meet and nothing jumps when one replaces the other, so change both together.
 */
import { given } from '../member'
import { circle, fill } from '../picture'
import { disc, line, mark, picture } from '../shapes'
import { icon, letterI } from './parts'

const blue = '#2979FF'
const green = '#26A076'
/**
 * `disc` paints the disc in this colour and puts a white cross on it, as in
 * icon_check_wrong_word_fill; `icon` colours the lines themselves, as in icon_late.
 */
const red = '#CA4E4A'
/**
 * A colour, unlike the `border` measure in the looks below, which is a line width. In
 * iconSwitchOff it fills the whole track, and the default measure of 2 becomes the gap around the
 * knob: on 44 by 24 the knob has radius 12 - 2 = 10, centred at x 12 when off and at 44 - 12 = 32
 * when on.
 */
const border = '#B8BDC7'

/**
 * A ticked box is filled without an outline, so these are its outer measures.
 */
const square = { side: 18, corner: 4 }
/**
 * Smaller than `square` by one line width, because the outline of 2 is centred on its path and
 * adds 1 on each side: 16 + 2 = 18 across, with a corner of 3 + 1 = 4. The boxes of 16 reach the
 * same match through the default side, 16 - 2 = 14 when empty and 16 when ticked.
 */
const emptySquare = { side: 16, corner: 3 }
/**
 * Reading the size from the properties also sets the measures to a grid of 24. That is why a side
 * of 18 fits in icon_radio_un_check: at its default of 16 the ring shows as 18 * 16 / 24 = 12.
 * With a plain 16 the grid would be 16 too, and the ring would run off the canvas.
 */
const size = (own: number) => given('size', own)
/**
 * Lets icon_check_green look like icon_check_finish until the caller passes a color.
 */
const color = (own: string) => given('color', own)

/** What is chosen, and how something stands. */
export const marks = {
  icon_checkbox: mark('ticked', 24, blue, square),
  Icon_check: mark('ticked', 24, blue, square),
  check_square: mark('ticked', 24, blue, square),
  icon_check_multi_choice: mark('ticked', 24, blue, square),
  Icon_uncheck: mark('box', 24, border, emptySquare),
  icon_uncheckbox: mark('box', 24, border, emptySquare),
  check_square_none: mark('box', 24, border, emptySquare),
  iconCheckBoxActive: mark('ticked', 16, blue, { corner: 4 }),
  iconCheckBox: mark('box', 16, border, { corner: 3 }),

  icon_radio_check: mark('radio', size(24), blue, { side: 18 }),
  icon_radio_no: mark('ring', size(24), border, { side: 18 }),
  icon_radio_un_check: mark('ring', size(16), border, { side: 18 }),
  icon_radio_check_c10: mark('radio', 20, blue, { side: 16.5, border: 1.5 }),
  icon_radio_no_c10: mark('ring', 20, border, { side: 16.5, border: 1.5 }),
  icon_radio_check_disable_c10: mark('dot', 20, '#D9DCE1', { side: 18 }),
  radio_check: mark('radio', 24, blue, { side: 18 }),
  radio_not_check: mark('ring', 24, border, { side: 18 }),
  iconSwitchOn: mark('on', [44, 24], blue),
  iconSwitchOff: mark('off', [44, 24], border),

  iconCheck: icon('check', 24, blue),
  icon_check_18: icon('check', 18, blue, { width: 2 }),
  icon_check_blue: icon('check', 20, blue, { width: 2 }),
  icon_check_option: icon('check', 24, blue),
  icon_option_check: icon('check', 16, '#fff', { width: 2.4 }),
  Icon_Check_RegisterShift: icon('check', 20, '#fff', { width: 2 }),
  icon_lnd_check: disc('check', 20, '#30C894'),
  icon_check_finish: disc('check', 20, green),
  icon_check_green: disc('check', size(20), color(green)),
  icon_check_right_word_fill: disc('check', 20, green),
  icon_check_wrong_word_fill: disc('x_close', 20, red),
  icon_status_program_me: disc('check', 20, '#3DCC9B'),
  icon_circle_check: icon('check_circle'),

  // States of a task.
  icon_star_circle_outline: icon('star_circle', 24, '#4E5A73'),
  icon_minus_circle_outline: icon('minus_circle', 24, '#2161CC'),
  icon_waiting_circle_outline: icon('clock', 24, '#CA9734'),
  icon_check_circle_outline: icon('check_circle', 24, green),
  icon_late: icon('alarm_clock', 24, red),
  icon_more_circle_outline: icon('more_circle', 24, '#CC7700'),
  icon_close_circle_outline: icon('x_circle', 24, red),

  // Steps of an approval, on discs of their own colours.
  icon_wait_approve: icon('clock', 18, '#fff'),
  icon_reject: icon('x_close', 18, '#fff', { width: 2 }),
  icon_cancel_ticket: icon('slash_circle', 18, '#fff'),
  icon_dot: mark('dot', 16, '#81899B', { side: 4 }),

  Icon_info_salary_note: line('info_circle', 20, '#fff', { width: 2 }),
  Icon_Tooltip: icon('info_circle', 20, '#2161CC'),
  icon_tooltip_report: icon('info_circle', 20, '#677187'),
  icon_word_fill_tool_tip: icon('help_circle', 20, '#677187'),
  icon_info_primary: picture([20, 20], fill('#2161CC', circle(10, 10, 8.5) + letterI(10, 10))),
  icon_info_danger: picture([20, 20], fill(red, circle(10, 10, 8.5) + letterI(10, 10))),
  icon_cddv_warring: picture([20, 20], fill('#FDBD41', circle(10, 10, 10) + letterI(10, 10))),
  icon_cddv_alert: disc('minus', 28, '#FC625D', { radius: 6.7, halo: true, cut: true }),
  icon_triangle_warning: icon('alert_triangle', 12, '#fff', { width: 2 }),
  icon_triangle_warning_24: icon('alert_triangle', 24, '#CA9734'),
  icon_warring_error_black: icon('alert_triangle', 20),
  icon_warring_ip_black: icon('alert_triangle', 16),
  IconPercentageIncrease: icon('arrow_up', 16, green),
  IconPercentageDecrease: icon('arrow_down', 16, red),
}

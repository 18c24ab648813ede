/*
 * Maps names to the icons for calendars, working hours, shifts, leave and overtime. Rows made with
 * `icon` or `drawn` take the caller's size and color, while the `view` ones stay 48 by 48 in one
 * colour. Line widths count on a grid of 24, so a width of 2 in an icon of 12 comes out as 2 * 12
 * / 24 = 1. The calls to `person` return a function, which `drawn` runs later with the colour it
 * has read.
 */
import { glyph } from '../glyph'
import { given } from '../member'
import { box, fill, stroke } from '../picture'
import { drawn, picture } from '../shapes'
import { icon, person } from './parts'

/**
 * Fixed in the `view` icons and a default for the two totals of hours. The lines of `view` are 2
 * wide and centred on their path, so boxes from 15 to 33 reach from 14 to 34, and the 4 between
 * the two boxes of the list leaves 2 clear. In icon_calendar_half the parameter of the same name
 * hides this constant.
 */
const ink = '#021337'
/**
 * Goes through `icon` wherever it is used, so it is a default that the caller's color replaces.
 */
const soft = '#4E5A73'
/**
 * icon_user_check and icon_use_plush pass the word 'white' instead, and icons.test.tsx looks for
 * that word in the markup of icon_user_check. In icon_calendar_half this default colours both the
 * outline and the filled part, which covers the left half of the grid, x 3 to 12.
 */
const white = '#fff'

/** How a calendar is shown: rows or columns, 20 wide and high. */
const view = (path: string) => picture([48, 48], stroke(ink, path, 2))

/** Days and hours, shifts, leave and overtime. */
export const schedule = {
  icon_calendar: icon('calendar'),
  icon_calendar_default: icon('calendar', 24, soft),
  icon_calendar_dot: icon('calendar_date', 24, soft),
  icon_calendar_picker: icon('calendar', 20, soft),
  iconDate: icon('calendar', 24, '#81899B'),
  iconCalendarSignature: icon('calendar', 16, '#677187'),
  IconSalaryCalendar: icon('calendar', 20, '#2161CC'),
  icon_clock_three: icon('clock', 24, soft),
  icon_clock_three_16: icon('clock', 16, '#677187'),
  icon_clock_five: icon('clock', 24, soft),

  // How working hours are approved, on a coloured square.
  icon_calendar_alt: icon('calendar', 24, white),
  icon_calendar_half: drawn(given('size', 24), given('color', white), ink => [
    glyph('calendar', ink),
    fill(ink, 'M3 9h9v12H6a3 3 0 0 1-3-3z'),
  ]),
  icon_calendar_time: icon('calendar_clock', 24, white),
  icon_calendar_slash: icon('calendar_off', 24, white),
  icon_browser: icon('browser', 24, soft),
  icon_reason: icon('message_question_square'),
  subject: icon('align_left'),
  icon_Note: icon('note'),
  icon_users_alt: icon('users', 16, '#677187'),

  icon_view_calendar_list: view(box(15, 15, 18, 7) + box(15, 26, 18, 7)),
  icon_view_calendar_three: view(box(15, 15, 4, 18) + box(22, 15, 4, 18) + box(29, 15, 4, 18)),
  icon_view_calendar_seven: view(`${box(15, 15, 18, 18)}M15 21h18M21 21v12M27 21v12`),

  // On the cards of a schedule: the kind of work, its hours and its state.
  icon_bag_delivery: icon('shopping_bag_02', 16, white),
  icon_rpzk_briefCase: icon('briefcase', 16, white),
  icon_rpzk_item_calendar: icon('calendar', 16, white),
  icon_rpzk_graduation: icon('graduation_hat', 16, white),
  icon_rpzk_phone: icon('phone', 16, white),
  icon_rpzk_mess: icon('message_text_square', 16, white),
  Icon_Total_Working_Hours: icon('clock', 12, ink, { width: 2 }),
  Icon_Total_Break_Hours: icon('coffee', 12, ink, { width: 2 }),
  icon_user_check: drawn(given('size', 12), given('color', 'white'), person('tick')),
  icon_use_plush: drawn(given('size', 12), given('color', 'white'), person('plus')),
  icon_duplicate_user: icon('users', 12, white, { width: 2 }),
  icon_duplicate_user_blue: icon('users', 24, '#2979FF'),
  icon_duplicate_user_disable: icon('users', 16, '#E8EAED'),

  // What can be done with a shift.
  icon_rpzk_check_in: icon('clock_check'),
  icon_rpzk_request_to_create_work: icon('calendar_plus'),
  icon_rpzk_swich_shift: icon('switch_horizontal_01'),
  icon_rpzk_register_leave: icon('calendar_minus'),
  icon_rpzk_note_shift: icon('palette'),

  icon_typeOT: icon('clock_plus', 24, soft),
  icon_type_approveOT: icon('clipboard_check', 24, soft),
  icon_salary_rate: icon('percent_circle', 24, soft),
  icon_note_overtime: icon('note', 24, soft),

  icon_setup_faceId_flower: icon('flower', 24, '#2979FF'),
  icon_setup_faceId_sun: icon('sun', 24, '#2979FF'),
  icon_setup_faceId_ninja: icon('face_mask', 24, '#2979FF'),
}

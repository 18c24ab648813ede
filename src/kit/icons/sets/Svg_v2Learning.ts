/*
 * Maps names to drawing members for subjects, lessons, exams and classes. Rows made with `icon` or
 * `given` take the caller's size and color and fall back on the values in the row, while rows with
 * plain values, such as icon_smile, keep their own. Shapes built by hand count in a grid of 24
 * even when shown smaller: a bar 7 wide in icon_pause_sound comes out 7 * 20 / 24 = 5.8 wide on
 * its canvas of 20.
 */
import { glyph } from '../glyph'
import { given } from '../member'
import { box, circle, clipped, fill, stroke } from '../picture'
import { disc, drawn, line, picture } from '../shapes'
import { icon, letterI } from './parts'

/**
 * In the `icon` rows this is a default that the caller's color replaces. icon_lnd_check_square
 * hands it straight to `stroke` inside `picture`, so there it is fixed.
 */
const blue = '#2979FF'
/**
 * icon_lnd_check_success_white needs `cut`: its tick would otherwise be white on white, so it is
 * taken out of the disc and the background shows through. icon_pause_sound spells out 'white'
 * instead, and icons.test.tsx looks for that word in its markup.
 */
const white = '#fff'
const grey = '#677187'
/**
 * Default of icon_star, which the caller's color replaces, but a fixed colour for the empty side
 * of icon_half_star.
 */
const starGrey = '#D9DCE1'

/**
 * icon_half_star calls this twice: first the whole star in grey, then the caller's colour clipped
 * to x 0 to 12 of 24. The order matters because later shapes paint over earlier ones; swapped, the
 * grey star would hide the coloured half.
 */
const star = (ink: Parameters<typeof glyph>[1]) => glyph('star_01', ink, { solid: true })

/** Subjects, lessons, exams and classes. */
export const learning = {
  icon_lnd_warning_exam: drawn(given('size', 24), given('color', 'white'), ink => [
    fill(ink, `M5 2h14a3 3 0 0 1 3 3v16a1 1 0 0 1-1.7.7L17 19H5a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3z${letterI(12, 10.5)}`),
  ]),
  icon_lnd_congratulation: drawn(given('size', 24), given('color', '#021337'), ink => [
    fill(ink, circle(12, 8, 7)),
    stroke(ink, 'M12 14v2.5M7.5 13.5V22l4.5-2.8 4.5 2.8v-8.5', 2),
  ]),
  icon_lnd_check_square: picture([24, 24], stroke(blue, 'M4.5 21.5V3.5H20L16.5 8.75 20 14H4.5', 2, { cap: 'square' })),
  icon_lnd_minus: line('minus', given('size', 24), given('color', '#021337'), { width: 2 }),
  icon_smile: line('face_smile', [24, 23], '#fff', { width: 2 }),
  icon_pause_sound: drawn(
    [20, 20],
    'white',
    ink => [fill(ink, box(3.5, 2, 7, 20, 3.5) + box(13.5, 2, 7, 20, 3.5))],
    24,
  ),

  // Rows of an exam and of its result.
  icon_lnd_pass_exam: icon('check_circle', 24, blue),
  icon_lnd_not_pass_exam: icon('x_circle', 24, blue),
  icon_lnd_score: icon('star_01', 24, blue),
  icon_lnd_duration: icon('clock_stopwatch', 24, blue),
  icon_lnd_time_completed: icon('clock_check', 24, blue),
  icon_lnd_essay_scorer: icon('user_edit', 24, blue),
  icon_lnd_essay_score_date: icon('calendar_check', 24, blue),
  icon_lnd_faq: icon('help_circle', 24, blue),
  icon_lnd_time_count: icon('clock_stopwatch', 24, blue),
  icon_lnd_percentage: icon('percent', 24, blue),
  icon_lnd_rest_time: icon('hourglass', 24, blue),
  icon_lnd_people_exam: icon('user', 24, blue),

  // Rows of a class.
  icon_lnd_attendance: icon('user_check_01'),
  icon_lnd_class: icon('presentation_chart'),
  icon_lnd_class_type_2_v1: icon('monitor'),
  icon_lnd_course_v1: icon('book_open'),
  icon_lnd_type: icon('book_closed'),
  icon_lnd_department: icon('building_03'),
  icon_lnd_deprecated_file: icon('file_x'),
  icon_lnd_file_outline: icon('file'),
  icon_lnd_notes: icon('note', 24, grey),
  icon_lnd_start_date: icon('calendar'),
  icon_lnd_score_2: icon('award'),
  icon_lnd_status: icon('activity'),
  icon_lnd_status_2: icon('info_circle'),
  icon_locations: icon('location'),
  icon_note_leaves: icon('note'),
  icon_passwords: icon('key'),
  icon_user_clear: icon('user_x'),
  icon_subject_category: icon('book_closed', 24, blue),
  icon_clock_report_subject: icon('clock'),
  icon_subject_type_report: icon('monitor'),
  icon_subject_result_report: icon('award'),

  // Lessons and how they went.
  icon_lnd_exam: icon('clipboard_check'),
  icon_lnd_examination: icon('clipboard_check', 24, grey),
  icon_lnd_locked_lesson: icon('lock', 24, grey),
  icon_lnd_like: icon('thumbs_up', 24, blue),
  icon_lnd_time_cicel: icon('clock', 16, '#CA4E4A'),
  icon_lnd_check_success_white: disc('check', 24, white, { radius: 10.85, cut: true }),
  icon_check_learning_turn: icon('check_circle', 24, white),

  icon_star: drawn(given('size', 24), given('color', starGrey), ink => [star(ink)]),
  icon_half_star: drawn(given('size', 24), given('color', '#FDBD41'), ink => [
    star(starGrey),
    clipped(box(0, 0, 12, 24), star(ink)),
  ]),
  icon_discussion: icon('message_chat_square', 24, grey),
}

/*
 * Supplies the icons of the tab bar, of projects and of the mail, ticket and report menus. Three
 * routes lead to an icon: `icon`, `line`, `solid` and `disc` take a named glyph, `drawn` calls a
 * function with the resolved colour, and `picture` takes finished shapes in fixed colours.
 * `redButton` puts its symbol at `left + 10`, so symbols are drawn on a field of 20 whose middle
 * (10, 10) lands on the button's centre. Many menu icons use a canvas of 25 by 24, which is why
 * their middle is x 12.5 and not 12.
 */
import { settingApp } from '../../settingApp'
import { glyph } from '../glyph'
import { given, member } from '../member'
import { box, canvas, circle, fill, pierced, place, shaded, stroke } from '../picture'
import { scene } from '../scenes'
import { disc, drawn, line, picture, solid } from '../shapes'
import { icon, person } from './parts'

/**
 * The colour of a focused tab and of most menu icons. `icon_approve_works` hands it to the
 * function that `person('tick')` returns and spreads the resulting shapes into `picture`.
 */
const blue = '#2161CC'
/**
 * The fallback for the project icons. Those made with `drawn` let the caller's colour replace it,
 * while their size stays fixed at 24.
 */
const navy = '#021337'
/**
 * Tab icons come in pairs, this colour for the plain key and `blue` for the one ending in
 * `_focus`. `icon_home_tab_focus` takes only its size from the caller, whereas the focused profile
 * icon takes a colour too.
 */
const atRest = '#4E5A73'
/**
 * Copied from the settings at import. They serve menu icons that exist twice, as a `_blue` key and
 * a plain one in white, with the same drawing in both.
 */
const { blueHeader, white } = settingApp

/**
 * The outline of a tag on a grid of 24, with its hole added as a second closed shape. Both users
 * stroke this path, so the hole appears as a small ring; a fill would treat it differently.
 * Keeping the path in one place keeps the blue and the white icon alike.
 */
const label = `M11.4 2.6A2 2 0 0 1 12.8 2H20a2 2 0 0 1 2 2v7.2a2 2 0 0 1-.6 1.4l-8.7 8.7a2.4 2.4 0 0 1-3.4 0l-6.6-6.6a2.4 2.4 0 0 1 0-3.4z${circle(16.8, 7.2, 1.2)}`

/** A red button with a golden rim. */
const redButton = (left: number, symbol: string) =>
  picture(
    [41, 42],
    shaded(
      circle(left + 20, 20, 20),
      [0, 0, 0, 40],
      [
        [0, '#DF3C21'],
        [0.172, '#F36744'],
        [0.688, '#DF3E26'],
        [1, '#E2432B'],
      ],
    ),
    shaded(
      circle(left + 20, 20, 19.25),
      [0, 0, 0, 40],
      [
        [0, '#F5C76B'],
        [1, '#F4C163'],
      ],
      1.5,
    ),
    place(left + 10, 10, 1, fill('#fff', symbol)),
  )

/**
 * Eight holes for the wheel of `icon_play_spin`, evenly spread on a circle of 5.8 around (10, 10).
 * With a radius of 1.1 they reach from 4.7 to 6.9 off the centre, and so stay clear of the hub of
 * 2 and the rim of 9. They are joined into one path with both circles, so a larger hole must not
 * touch either.
 */
const wheelHoles = Array.from({ length: 8 }, (_, hole) => {
  // Steps of 45 degrees. Hole 0 lies to the right at (15.8, 10) and hole 2 at (10, 15.8), which is
  // below, because y grows downwards in SVG.
  const angle = (hole * Math.PI) / 4
  // Rounding keeps the path text short: for hole 1 the x is 10 + 4.1012…, which becomes 14.1.
  // `toFixed` returns a text, and the leading plus turns it back into a number.
  return circle(+(10 + 5.8 * Math.cos(angle)).toFixed(2), +(10 + 5.8 * Math.sin(angle)).toFixed(2), 1.1)
})

/** Icons of the tab bar, of projects and of menus. */
export const SvgIcon = {
  icon_home_tab_focus: drawn(given('size', 24), blue, ink => [
    fill(
      ink,
      'M6 21.8a3 3 0 0 1-3-3V9.2a3 3 0 0 1 1.2-2.4l6-4.5a3 3 0 0 1 3.6 0l6 4.5A3 3 0 0 1 21 9.2v9.6a3 3 0 0 1-3 3zM8 19.7h8v-5a3 3 0 0 0-3-3h-2a3 3 0 0 0-3 3z',
    ),
  ]),
  icon_noti_tab: icon('notification', 24, atRest),
  icon_noti_tab_focus: icon('notification_fill', 24, blue),
  icon_profile_tab: icon('user_circle', 24, atRest),
  icon_profile_tab_focus: drawn(given('size', 24), given('color', blue), ink => [
    fill(ink, `${circle(12, 12, 10.85)}${circle(12, 9.5, 3.6)}M5.7 18.2a7.4 7.4 0 0 1 12.6 0a8.9 8.9 0 0 1-12.6 0z`),
  ]),
  icon_plus_tabbar: disc('plus', given('size', 32), given('color', '#155EEF')),
  icon_grid_tab: icon('layout_grid_01', 24, atRest),

  icon_business: icon('building_03', 24, navy),
  icon_suitcase: drawn(24, given('color', navy), ink => [
    stroke(ink, `${box(2, 6, 20, 15, 3)}M8 6V5a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v1M2 12.5h20M8 11v3M16 11v3`),
  ]),
  icon_schedule: icon('calendar', 24, navy),
  icon_pie_chart: drawn(24, given('color', navy), ink => [stroke(ink, `${circle(12, 12, 10)}M12 2v10h10M12 12l7 7`)]),
  icon_line_chart: drawn(24, given('color', navy), ink => [
    stroke(ink, 'M3 3v15a3 3 0 0 0 3 3h15M7.5 15.5l4-5 4 3 4.5-7'),
    fill(ink, circle(7.5, 15.5, 1.8) + circle(11.5, 10.5, 1.8) + circle(15.5, 13.5, 1.8) + circle(20, 6.5, 1.8)),
  ]),
  icon_policy: icon('shield_tick', 24, navy),
  icon_flag: drawn(
    given('size', 16),
    given('color', blue),
    ink => [fill(ink, box(2.67, 1.33, 1.11, 13.33, 0.55)), fill(ink, 'M3.7 2.44h10.08l-1.67 3.89 1.67 3.89H3.7z')],
    16,
  ),

  icon_mail_blue: member(({ size }) => {
    // The caller's size goes into the grid of coordinates and not into the outer size, which stays
    // 19 by 18. Without a size the grid is 25 by 24; with 48 it is 49 by 48, and the same envelope
    // fills about half as much of it. `Number` comes first so that a text isn't joined to the 1.
    const grid = Number(size || 24)
    // The glyph is scaled to 0.8 and moved up by 2, so a drawing 24 high covers y -2 to 17.2 and
    // loses whatever lies in its top 2.5 units.
    return canvas([19, 18], [grid + 1, grid], place(0, -2, 0.8, glyph('mail_fill', blue)))
  }),
  icon_mail_star: solid('star_01', [25, 24], blue),
  icon_mail_send: picture(
    [25, 24],
    fill(
      blue,
      'M22.4 2.8l-6.6 18.6a.8.8 0 0 1-1.5 0l-3-7.2a1.5 1.5 0 0 0-.8-.8l-7.4-3.2a.8.8 0 0 1 .1-1.5l18.5-6.6a.6.6 0 0 1 .7.7z',
    ),
  ),
  icon_mail_lable_blue: picture(24, stroke(blueHeader, label)),
  icon_mail_lable: picture(24, stroke(white, label)),
  icon_mail_trash: picture(
    [25, 24],
    stroke(blue, 'M4.5 5.5h16M9.5 5V4a1.5 1.5 0 0 1 1.5-1.5h3A1.5 1.5 0 0 1 15.5 4v1'),
    fill(blue, 'M5.5 8h14l-.9 11.7a2.5 2.5 0 0 1-2.5 2.3H8.9a2.5 2.5 0 0 1-2.5-2.3z'),
  ),
  icon_history_checkin: picture(
    [25, 24],
    pierced(stroke('black', 'M12.5 6.5V12l2.6 4.5', 2), fill(blue, circle(12.5, 12, 10))),
  ),
  icon_approve_works: picture([25, 24], ...person('tick')(blue)),
  icon_overtime_create: solid('edit', [25, 24], blue),
  icon_report_maintent_blue: line('bar_chart_square', 24, blueHeader),
  icon_report_maintent: line('bar_chart_square', 24, white),
  icon_checkPoint_quality_report: picture(
    [25, 24],
    fill(blue, `${circle(12.5, 12, 10)}M13.5 11V4.1a8 8 0 0 1 6.9 6.9zM14.5 13h5.9a8 8 0 0 1-2 4z`),
  ),
  icon_ticket_assign_me: picture(
    [25, 24],
    fill(blue, box(9.5, 2, 6, 6, 1.5) + box(3.5, 16, 6, 6, 1.5) + box(15.5, 16, 6, 6, 1.5)),
    stroke(blue, 'M12.5 8v4M6.5 16v-2a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v2'),
  ),
  icon_ticket_internal_me_blue: picture(
    24,
    glyph('message_square', blueHeader),
    stroke(blueHeader, 'M7 7.5h10M7 11h10M7 14.5h6'),
  ),
  icon_receiver_maintent: line('inbox', [25, 24], blue),
  icon_register_works: line('calendar_plus', [25, 24], blue),
  icon_menu_rpzk_me_blue: line('switch_horizontal_01', [25, 24], blue),
  icon_menu_rpzk_me: line('switch_horizontal_01', [25, 24], blue),
  icon_store_rpzk: drawn([25, 24], given('color', blue), ink => [
    fill(ink, 'M6.5 4h12a3 3 0 0 1 3 3v2h-18V7a3 3 0 0 1 3-3zM3.5 10.7h18V19a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3z'),
    stroke(ink, 'M8.5 2.2V5M16.5 2.2V5', 2),
  ]),
  icon_task_approve: disc('check', [25, 24], blue, { radius: 10 }),
  icon_project: picture(
    [25, 24],
    fill(blue, 'M4.5 6h16a2 2 0 0 1 2 2v5h-20V8a2 2 0 0 1 2-2z'),
    stroke(
      blue,
      'M9 6V5a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v1M3.4 13v5.5a2.5 2.5 0 0 0 2.5 2.5h13.2a2.5 2.5 0 0 0 2.5-2.5V13M8.5 13v3M16.5 13v3',
    ),
  ),
  icon_task_report: picture(
    [25, 24],
    fill(blue, 'M10.5 4a9 9 0 1 0 10 10h-9a1 1 0 0 1-1-1z'),
    stroke(blue, 'M14.5 2.9a8 8 0 0 1 7.1 7.1h-7.1z'),
  ),
  icon_play_spin: redButton(0.833, circle(10, 10, 9) + circle(10, 10, 2) + wheelHoles.join('')),
  icon_create_show: redButton(0.5, `${box(1.5, 1.5, 17, 17, 4)}M9 5.5h2V9h3.5v2H11v3.5H9V11H5.5V9H9z`),
  icon_gift_list: redButton(
    0.167,
    `${box(1, 1, 8, 8, 2)}${box(1, 11, 8, 8, 2)}${box(11, 11, 8, 8, 2)}M15.7.3l4 4a1 1 0 0 1 0 1.4l-4 4a1 1 0 0 1-1.4 0l-4-4a1 1 0 0 1 0-1.4l4-4a1 1 0 0 1 1.4 0z`,
  ),

  icon_permission_404: scene('lock'),
}

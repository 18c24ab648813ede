/*
 * Maps modules and their actions to icons, in several families: grey line icons, coloured discs of
 * 20, dashboard and history discs of 24, and pale quick tiles of 40. Small helpers fix the size
 * and the proportions of a family, so an entry names little more than its glyph and colour. Sizes
 * and colours are written here as constants, not as fallbacks for the caller's props. Signs that
 * need more than one glyph are composed by hand from shapes, where later ones cover earlier ones.
 */
import { glyph, type LineName } from '../glyph'
import { box, circle, fill, place, stroke } from '../picture'
import { disc, line, picture } from '../shapes'

/**
 * Also handed to `glyph` in the two signs with a white inside, so that they match the line icons
 * around them. Those are drawn at 0.75, which brings a drawing 24 wide down to their canvas of 18.
 */
const grey = '#9E9E9E'
const blue = '#2979FF'
const orange = '#FF8B00'
const green = '#22C993'
/**
 * In `iconRating` the stars take the same red as the disc, so they look like holes in the white
 * bubble. Change the two together.
 */
const red = '#FC625D'
const amber = '#FDBD41'

/**
 * Requests, discussions and bookings share this one disc, although their grey line icons differ.
 * To set one of them apart, give its key a disc of its own rather than changing this one.
 */
const request = disc('square_list', 20, blue)

/**
 * A glyph of 13 in a disc of 24 leaves 11 units for the margins. `iconRating` belongs to the same
 * family but is composed by hand, because it holds stars inside a bubble.
 */
const dashboardTile = (name: LineName, colour: string) => disc(name, 24, colour, { icon: 13 })
/**
 * The disc is nearly white, so `ink` gives the sign a dark blue of its own.
 */
const quickTile = (name: LineName) => disc(name, 40, '#EAF2FF', { ink: '#2161CC' })
/**
 * Differs from `dashboardTile` only in the glyph, 14 instead of 13. Merging the two would resize
 * one family.
 */
const count = (name: LineName, colour: string) => disc(name, 24, colour, { icon: 14 })

/**
 * The outline of the page is left open at the lower right: it starts at (48, 38) and ends at (39,
 * 47), and the plus, centred on (45, 44), fills the gap. Butt caps keep the arms of the plus
 * exactly 8 long. The disc isn't in the middle of the canvas, having 5 units above it and 15
 * below, so place new shapes by its centre (40, 35). Two keys share this picture.
 */
const newPage = picture(
  [80, 80],
  fill('#2962FF', circle(40, 35, 30)),
  stroke('white', 'M48 38V26a1 1 0 0 0-1-1H31a1 1 0 0 0-1 1v20a1 1 0 0 0 1 1h8', 2),
  fill('white', box(33, 30, 12, 2) + box(33, 35, 12, 2) + box(33, 40, 6, 2)),
  stroke('white', 'M41 44h8M45 40v8', 2, { cap: 'butt' }),
)

/** What stands for a module or for one of its actions. */
export const modules = {
  icon_noti_news: line('ballot', 24, grey),
  icon_noti_request: line('square_list', 24, grey),
  icon_noti_discuss: line('message_chat_square', 24, grey),
  icon_noti_booking: line('calendar_day', 24, grey),
  icon_noti_mail: line('mail', 22, grey),
  icon_noti_deploy: line('link_external', 18, grey),
  icon_noti_deploy_new: line('split', 18, grey),
  icon_noti_notification: line('book_marked', 18, grey),
  icon_noti_maintent: line('armchair', 18, grey),
  // These two are white inside, whatever lies behind them.
  icon_noti_scm: picture([18, 18], place(0, 0, 0.75, fill('#fff', box(16, 6, 4.5, 5, 2.5)), glyph('cup', grey))),
  icon_noti_iot: picture([18, 18], place(0, 0, 0.75, fill('#fff', box(6, 8, 12, 9, 4)), glyph('plug', grey))),

  icon_noti_news_background: disc('ballot', 20, orange),
  icon_noti_request_background: request,
  icon_noti_discuss_background: request,
  icon_noti_booking_background: request,
  icon_noti_mail_background: disc('mail', 20, orange),
  icon_noti_notification_background: disc('book_marked', 20, red),
  icon_noti_works_background: disc('briefcase', 20, orange),
  icon_noti_deploy_new_background: disc('split', 20, blue),
  icon_noti_deploy_background: disc('link_external', 20, orange),
  icon_noti_libs_background: disc('shopping_basket', 20, green),
  icon_noti_maintent_background: disc('armchair', 20, amber),
  icon_noti_scm_background: disc('cup', 20, blue),
  icon_noti_iot_background: disc('plug', 20, orange),
  icon_noti_cash_background: disc('wallet', 20, green),

  iconWorks: dashboardTile('briefcase', orange),
  iconRequest_HR: dashboardTile('users', green),
  iconRequest_Eform: dashboardTile('square_list', blue),
  iconMaitent: dashboardTile('armchair', amber),
  iconSCM: dashboardTile('cup', blue),
  iconIOT: dashboardTile('plug', orange),
  iconServicePoint: dashboardTile('check_square', green),
  iconRating: picture(
    [24, 24],
    fill(red, circle(12, 12, 12)),
    place(5, 5.3, 0.583, glyph('message_square', 'white', { solid: true })),
    place(9.6, 7.6, 0.28, glyph('star_01', red, { solid: true })),
    place(7.2, 7.6, 0.13, glyph('star_01', red, { solid: true })),
  ),

  quick_checkIn: quickTile('clock_check'),
  quick_request_leave: quickTile('calendar_minus'),
  quick_mail: quickTile('mail'),
  quick_checkPoint: quickTile('check_square'),
  quick_maintent: quickTile('armchair'),
  quick_SCM: quickTile('cup'),
  quick_IOT: quickTile('plug'),
  quick_Ticket: quickTile('headset'),
  icon_voted: quickTile('bar_chart'),
  icon_project: quickTile('briefcase'),
  icon_task: quickTile('check_done'),
  iconQuickInternalTicket: quickTile('message_text_square'),
  iconQuickCreateWork: quickTile('calendar_plus'),

  icon_checked_history: count('clock_check', amber),
  icon_clock_history: count('clock', orange),
  icon_list_history: count('calendar_check', green),
  icon_money_history: count('calendar_minus', red),
  icon_leave_social: count('shield_plus', blue),

  iconCreateMainten: newPage,
  icon_AddThread: newPage,
  iconDeploymentType: disc('list', 20, red),
  iconDeployment: picture(
    [40, 40],
    fill('#FFCC00', circle(20, 20, 20)),
    stroke('white', box(12, 12, 16, 16, 1), 2),
    fill('white', [15, 19, 23].map(y => box(15, y, 2, 2) + box(19, y, 6, 2)).join('')),
  ),
  iconDeploymentList: line('list', 18, '#757575'),
}

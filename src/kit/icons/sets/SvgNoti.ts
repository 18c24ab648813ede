/*
 * Gives each notifying module a round tile of 20, and adds line icons for tickets and a picture
 * for an empty list. Most tiles are a named glyph on a `disc`. The two kinds of tickets have no
 * such glyph here, so their outlines are kept as path texts and used twice: `tile` shrinks them
 * onto a coloured disc, and `lines` draws them at full size without one. An edit to a path
 * therefore changes its tile and both of its line icons.
 */
import type { ReactNode } from 'react'
import { box, circle, clipped, faded, fill, place, stroke } from '../picture'
import { lineArt } from '../scenes'
import { disc, picture } from '../shapes'

/**
 * Drawn on a field of 20. In `tile` the scale of 0.64 makes it 12.8 wide, from x 3.6 to 16.4, and
 * the clip then trims it to 4 to 16. The line of 1.56 comes out about 1 wide.
 */
const headset =
  'M3.75 13V9.5a6.25 6.25 0 0 1 12.5 0V13M3.75 9.9h3.1v4.4h-3.1zM13.15 9.9h3.1v4.4h-3.1zM16.25 14.3v1.5a3 3 0 0 1-3 3h-3'
/**
 * A speech bubble over two people, the right one being the left one moved by 10. Each head is made
 * of two half arcs, because SVG draws nothing for an arc that ends where it starts.
 */
const twoPeople =
  'M9 2h10v5h-7L9 9.5zM5 9.5a2 2 0 0 1 0 4a2 2 0 0 1 0-4zM1 19v-.5a2.5 2.5 0 0 1 2.5-2.5h3A2.5 2.5 0 0 1 9 18.5v.5M15 9.5a2 2 0 0 1 0 4a2 2 0 0 1 0-4zM11 19v-.5a2.5 2.5 0 0 1 2.5-2.5h3a2.5 2.5 0 0 1 2.5 2.5v.5'

/**
 * Strokes the path unscaled, so a line of 2 reaches 1 beyond it on either side. `twoPeople` runs
 * from x 1 to 19 and just fits the canvas of 20; points nearer to the edge would be cut off.
 */
const lines = (colour: string, path: string) =>
  picture([20, 20], faded(0.8, stroke(colour, path, 2, { cap: 'square' })))

/** A module's disc with a drawing of its own, of which only the middle shows. */
const tile = (colour: string, sign: ReactNode) =>
  picture([20, 20], fill(colour, circle(10, 10, 10)), clipped(box(4, 4, 12, 12), place(3.6, 3.85, 0.64, sign)))

/** One tile for each module that sends notifications, and the picture for when there are none. */
export const SvgNoti = {
  icon_another_system_background: disc('globe', 20, '#81899B'),
  icon_noti_works_background: disc('briefcase', 20, '#FF8B00'),
  icon_noti_hrm_background: disc('users', 20, '#22C993'),
  icon_noti_request_background: disc('file_check', 20, '#2979FF'),
  icon_noti_cash_background: disc('wallet', 20, '#22C993'),
  icon_noti_ticket_internal_background: tile('#F8CC46', stroke('#fff', twoPeople, 1.56, { cap: 'square' })),
  icon_noti_ticket_external_background: tile('#EC6C63', faded(0.8, stroke('#fff', headset, 1.56, { cap: 'square' }))),
  icon_noti_history_change_background: disc('clock_rewind', 20, '#7569BB'),
  icon_noti_discuss_background: disc('message_chat_square', 20, '#00B2FF'),
  icon_noti_booking_background: disc('calendar', 20, '#7569BB'),
  icon_noti_notification_background: disc('announcement', 20, '#FC625D'),
  icon_noti_maintent_background: disc('tool', 20, '#FDBD41'),
  icon_noti_scm_background: disc('shopping_cart', 20, '#2979FF'),
  icon_noti_iot_background: disc('usb_flash_drive', 20, '#FF8B00'),
  icon_noti_checkPoint_background: disc('star_01', 20, '#FDBD41'),
  icon_noti_deploy_background: disc('rocket', 20, '#FF8B00'),
  icon_noti_deploy_new_background: disc('rocket', 20, '#2979FF'),
  icon_noti_mail_background: disc('mail', 20, '#FF8B00'),
  icon_noti_rm_ticket__background: disc('shield_zap', 20, '#FC625D'),
  icon_noti_lnd_background: disc('graduation_hat', 20, '#2979FF'),
  icon_noti_recruit_background: disc('user_plus', 20, '#7569BB'),
  icon_noti_background_rpzk: disc('switch_horizontal_01', 20, '#00B2FF'),
  icon_noti_background_KWF: disc('dataflow_02', 20, '#22C993'),
  icon_background_magazine: disc('book_open', 20, '#FC625D'),
  icon_background_drive: disc('folder', 20, '#00B2FF'),
  icon_noti_esign: disc('pen_tool', 20, '#2979FF'),
  icon_none_noti: disc('bell', 20, '#B8BDC7'),
  icon_noti_ticket_external: lines('#B8BDC7', headset),
  icon_noti_ticket_external_blue: lines('#2161CC', headset),
  icon_noti_ticket_internal: lines('#B8BDC7', twoPeople),
  icon_noti_ticket_internal_blue: lines('#2161CC', twoPeople),
  icon_empty_noti: lineArt(
    [133, 119],
    'M34.25 39a4.5 4.5 0 0 0-4.5 4.5v42.75a4.5 4.5 0 0 0 4.5 4.5h58.5a4.5 4.5 0 0 0 4.5-4.5V43.5a4.5 4.5 0 0 0-4.5-4.5M29.75 79.5h67.5M63.5 90.75v9M52.25 99.75h22.5M43.25 70.5V36.75a4.5 4.5 0 0 1 4.5-4.5h31.5a4.5 4.5 0 0 1 4.5 4.5V70.5M43.25 41.25h40.5M52.25 50.25h9v9h-9zM70.25 50.25h4.5M70.25 57h4.5M52.25 66h22.5',
  ),
}

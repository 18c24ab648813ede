import { settingApp } from '../../settingApp'
import { given, type IconProps } from '../member'
import { box, circle, fill, stroke } from '../picture'
import { drawn, line, picture, solid } from '../shapes'

const { blueSky, blueHeader, colorText_Drawer, colorTextSecondary } = settingApp
const blue = '#2979FF'
const halfBlack = 'rgba(0, 0, 0, 0.54)'

const bold = { width: 2 }
const wide = { width: 2, trim: 0.4 }

const shown = ({ focused }: IconProps) => (focused ? blueSky : colorText_Drawer)

const clip = (size: [number, number]) =>
  drawn(
    size,
    halfBlack,
    colour => [stroke(colour, 'M15.5 7.9h-8a1.8 1.8 0 0 1 0-3.6h9a3.35 3.35 0 0 1 0 6.7H6A5 5 0 0 1 6 1h9.5', 1.6)],
    [22, 12],
  )

/** Cap, body and tip, from the upper right to the lower left. */
const pencil =
  'M13.4 1.3a1.8 1.8 0 0 1 2.5 0l.8.8a1.8 1.8 0 0 1 0 2.5l-1.5 1.5-3.3-3.3zM10.9 3.8l3.3 3.3-7.7 7.7-3.3-3.3zM2.3 12.6l3.1 3.1-3.7 1a.5.5 0 0 1-.6-.6z'

/** The mailbox, its drawer and what can be done with a mail. */
export const mail = {
  icon_mail_blue: line('mail', [18, 14], blueHeader, wide),
  icon_mail: line('mail', [18, 14], settingApp.white, wide),
  icon_mail_green: line('mail', 16, '#30C894', { width: 2, trim: 1 }),

  icon_Drawer: line('menu_left', 24, colorTextSecondary),
  icon_inbox_mail: line('inbox', 20, colorText_Drawer),
  icon_inbox_mail_focus: line('inbox', 20, blueSky),
  icon_send_mail: line('send', 20, colorText_Drawer),
  icon_send_mail_focus: line('send', 20, blueSky),
  icon_star_drawer: line('star_01', [20, 19], shown, bold),
  icon_draf_mail_drawer: line('file', 22, shown, bold),
  icon_trash_mail_drawer: line('trash', 24, shown, bold),
  icon_add_lable_mail_drawer: line('plus', 22, shown, { width: 2.545 }),

  icon_star_blue: line('star_01', 24, blue, bold),
  icon_lable_blue: picture(
    [21, 15],
    stroke(
      blue,
      'M3 1h10.5a2 2 0 0 1 1.6.8l4.3 5.1a1 1 0 0 1 0 1.2l-4.3 5.1a2 2 0 0 1-1.6.8H3a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2z',
      2,
    ),
  ),
  icon_storage: line('archive', 24, blue),
  icon_remove_storage: line('unarchive', 24, blue),
  icon_delete_blue: line('trash', 24, blue),
  icon_open_mail_blue: line('mail_open', 24, blue),

  icon_create_mail: picture([18, 17], fill(blue, pencil)),
  icon_Penl: drawn(16, '#9CA7B2', colour => [fill(colour, pencil)], 18),
  iconDelete_Mail: line('trash', 20, halfBlack, bold),
  iconAttachment_Mail: clip([22, 12]),
  icon_attachment_small: clip([17, 9]),
  iconSend_Mail: line('send', 20, blue, bold),
  icon_reply_mail: line('flip_backward', 20, colorTextSecondary),
  icon_reply_all_mail: line('flip_backward_all', 20, colorTextSecondary),
  icon_forward_mail: line('flip_forward', 20, colorTextSecondary),
  iconQoute: picture(
    [24, 12],
    fill('#EEE', box(0, 0, 24, 12, 6)),
    fill('#757575', [6, 12, 18].map(x => circle(x, 6, 2)).join('')),
  ),

  icon_stared: solid('star_01', 20, '#FDBD41'),
  icon_stared_nocheck: line('star_01', 20, '#6E6E6E'),
  icon_star_noti: line('star_01', 20, '#9E9E9E'),
  icon_star_noti_yellow: solid('star_01', 20, '#FDBD41'),
  icon_star_ticket: solid('star_01', 14, '#FDBD41'),
  icon_Star_Rating: solid('star_01', 16, '#FDBD41'),
  tags: line('tag_fill', 16, blue, { trim: 1 }),
  icon_budget: line('currency_dollar_circle', 22, given('color', settingApp.colorTextPrimary), { width: 2, trim: 1 }),
}

import { settingApp } from '../../settingApp'
import { glyph } from '../glyph'
import { given, type IconProps } from '../member'
import { box, circle, fill, place, stroke } from '../picture'
import { disc, drawn, line, mark, picture, solid } from '../shapes'

const { blueHeader, colorDisable, colorTextPrimary, colorTextSecondary, colorTertiary } = settingApp
const blue = '#2979FF'
const grey = '#9E9E9E'
const pale = '#D4DDEC'

const bold = { width: 2 }

const shown = ({ focused }: IconProps) => (focused ? blueHeader : colorDisable)

const bars = 'M4 6h16M4 12h16M4 18h16'

/** What leads a tab or a line of text: who, when, where. */
export const details = {
  icon_home_tab: picture(
    [24, 24],
    fill('#fff', 'M12 3.5L4.5 12H5v8h14v-8h.5z'),
    stroke(grey, 'M5 11v8a1 1 0 0 0 1 1h12a1 1 0 0 0 1-1v-8M4 11.6l7.3-7.9a1 1 0 0 1 1.4 0l7.3 7.9', 2),
  ),
  icon_grid_tab: mark('grid', 24, shown, {
    side: 16,
    fill: ({ focused }) => (focused ? blueHeader : settingApp.white),
  }),
  icon_noti_grid_tab: mark('grid', 24, shown, { side: 16, fill: 'transparent' }),
  icon_noti_tab_focus: picture(
    [18, 20],
    fill(
      '#0056E2',
      'M7.5 1.5a1.5 1.5 0 0 1 3 0v.7A7 7 0 0 1 16 9v5l1.7 1.3A1 1 0 0 1 17 17H1a1 1 0 0 1-.7-1.7L2 14V9a7 7 0 0 1 5.5-6.8zM6.2 17.5h5.6a2.8 2.5 0 0 1-5.6 0z',
    ),
  ),
  icon_profile_tab: drawn(24, shown, colour => [stroke(colour, bars, 2)]),
  icon_list_view: drawn(24, colorTextPrimary, colour => [stroke(colour, bars, 2)]),
  topicIcon: line('message_text_square', 24, shown),
  groupIcon: line('users', 24, shown),
  icon_Start: line('star_01', 24, shown),

  icon_contact_blue: line('address_book', 16, blueHeader, { width: 2, trim: 1 }),
  icon_contact: line('address_book', 18, '#fff', { width: 2, trim: 1 }),
  icon_contact_phone: disc('phone', 28, '#EEEEEE', { ink: blueHeader, icon: 16 }),
  iconUser12px: line('user', 12, colorTertiary, bold),
  iconUserRm: line('user', 14, colorDisable, bold),
  iconUserTicket: line('user', 16, colorTertiary, bold),
  user_line: line('user', 24, colorTextPrimary, bold),
  icon_create_noti: line('user', 16, colorTertiary, bold),
  icon_accept_noti: line('user_check_01', 16, colorTertiary, bold),
  iconAssignCurrentUser: line('user_check_01', 16, blue, bold),
  icon_Contrus: disc('home_05', 28, pale),
  icon_Depart: disc('treecompany', 28, pale),
  icon_Jobtile: disc('briefcase', 28, pale),
  icon_Admin: picture(
    [20, 20],
    place(0, 0, 0.833, glyph('shield', '#2962FF', { solid: true })),
    place(5.5, 5, 0.375, glyph('star_01', 'white', { solid: true })),
  ),

  iconClock: line('clock', given('Size', 12), colorTertiary, bold),
  iconClockDisable: line('clock', 14, colorDisable, bold),
  icon_clock_work: line('clock', 16, colorTertiary, bold),
  icon_clock_noti: line('clock', 16, blue, bold),
  icon_Clock_blue: line('clock', 20, blue),
  icon_works_checkin: picture([20, 20], stroke('#4E5A73', `${circle(10, 10, 9)}M10 5v5h4`, 2)),
  iconCalendaNoBackGround: line('calendar', 20, colorTertiary),
  iconCalendalNoBackGround: line('calendar', 20, colorTertiary),
  icon_date_picker_leaves: line('calendar', 20, colorTertiary),
  IconCDDVScheduleName: disc('calendar_check', 20, blue),

  icon_depart_checkin: line('building_03', 20, colorTextSecondary),
  chekcIn_outIP: line('wifi_off', 20, colorTextSecondary),
  icon_text_note_checkIn: line('note', 20, colorTextSecondary),
  icon_note_history: line('message_text_square', 20, blue),
  iconAssignZone: disc('map', 20, blue),
  iconAssignCircleStore: disc('store', 20, blue),
  iconMNG_Position: disc('location', 54, blue),
  iconPriority: solid('pennant', 24, '#FC625D', bold),
  icon_flag: line('pennant', 24, '#F00', bold),
  furnished_property: line('sofa', 24, colorTextPrimary, bold),
  iconHidden: line('eye_off', 20, '#FC625D'),

  iconPoint: disc('star_01_fill', 20, blue, { radius: 8.33, cut: true }),
  reaction_heart: picture(
    [22, 22],
    stroke('#F0F0F0', circle(11, 11, 10.5), 1, { fill: '#FF3B30' }),
    place(5, 5.3, 0.5, glyph('heart', '#fff', { solid: true })),
  ),
  iconDescription: picture(
    [18, 19],
    fill(blue, circle(9, 9, 9)),
    place(3.375, 3.375, 0.469, glyph('file', 'white', { width: 2.1 })),
  ),
  iconDocument: picture(
    [12, 12],
    stroke('#21212173', `${box(0.6, 0.6, 8, 9, 1)}M2.5 3h4M2.5 5h4M2.5 7h2M4 11.4h6.4a1 1 0 0 0 1-1V4`, 1.1),
  ),

  icon_mobile: line('tele_phone', 24, colorTextSecondary),
  icon_laptop: line('laptop', 24, colorTextSecondary),
  icon_tablet: line('tablet_01', 24, colorTextSecondary),
  icon_undefined_device: line('pc', 24, colorTextSecondary),
  icon_faceId_moreSetting: line('face_id', 20, 'white'),
}

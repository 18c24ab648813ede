import { settingApp } from '../../settingApp'
import { given } from '../member'
import { box, circle, fill, stroke } from '../picture'
import { disc, drawn, line, picture } from '../shapes'

const { blueSky, colorTextPrimary, colorTextSecondary } = settingApp
const blue = '#2979FF'
const grey = '#9E9E9E'
const halfBlack = 'rgba(0, 0, 0, 0.54)'

const bold = { width: 2 }
const close = { width: 2, trim: 1 }
/** Without the margin, which is half of the icon. */
const chevron = { width: 2, trim: 5 }

const next12 = (y: number) => `M3.3 ${y}l3.2 3.2-3.2 3.2`

/** What people press: to leave, open, look for, add, change and remove something. */
export const actions = {
  icon_row_back: line('arrow_left', 16, halfBlack, { width: 2, trim: 3 }),
  iconBack: line('arrow_left', 24, colorTextPrimary, bold),
  iconClose: line('x_close', 24, colorTextPrimary, bold),
  icon_close: line('x_close', 22, grey, close),
  icon_close_black: line('x_close', 16, '#212121', close),
  icon_close_blue: line('x_close', 20, blue, close),
  icon_close_input: line('x_close', 16, grey, close),
  icon_clear_attach: line('x_close', 22, settingApp.white, close),
  icon_clear_12: line('x_close', 12, colorTextSecondary, { width: 2, trim: 3 }),
  icon_clear_user: line('x_close', 12, blue, { width: 2, trim: 3 }),
  iconClear: line('x_close', 14, 'white', close),
  iconClose_white: line('x_close', 14, 'white', close),
  iconClearValue: line('x_close', [14, 15], blue, bold),
  icon_clear_textInput: disc('x_close', 16, '#C4C4C4', { icon: 12.5, width: 1 }),
  iconClearTextInput: disc('x_close', 14, '#4D4D4D', { radius: 6.67, icon: 12, cut: true }),
  iconCloseFilter: disc('x_close', 24, '#21212180', { radius: 8, icon: 14, width: 1.4, cut: true }),
  iconDelete: disc('x_close', 20, '#21212199', { width: 1.4 }),

  icon_row_up: line('chevron_up', given('size', 20), given('color', blue), bold),
  icon_row_up_12: line('chevron_up', 12, '#6E6E6E', { width: 2.4 }),
  iconRowUp: line('chevron_up', [12, 8], given('color', '#212121'), chevron),
  iconRowDown: line('chevron_down', [12, 8], given('color', '#212121'), chevron),
  icon_row_down: line('chevron_down', given('size', '8'), given('color', '#6E6E6E'), { width: 2.4, trim: 4.6 }),
  icon_row_right_checkIn: line('chevron_down', [10, 6], '#4E5A73', chevron),
  icon_arrow_menu: line('chevron_down', 16, colorTextSecondary, bold),
  row_down: line('chevron_down', 20, grey),
  angle_down: line('chevron_down', 20, grey),
  row_rigth: line('chevron_right', 20, grey),
  iconRowRight: line('chevron_right', 16, grey, bold),
  arrowLeftCalendar: line('chevron_left', 20, given('color', '#A6A6A6'), bold),
  arrowRightCalendar: line('chevron_right', 20, given('color', '#A6A6A6'), bold),
  iconArrow_12: drawn([10, 11], given('color', '#FDBD41'), colour => [stroke(colour, next12(2.7), 1.6)]),
  iconArrow_blue_12: drawn([10, 11], '#30C894', colour => [stroke(colour, next12(1.8), 1.6)]),
  icon_dropdown: picture([12, 12], fill(colorTextPrimary, 'M2 4h8L6 8z')),
  iconDropDown_white: picture([24, 24], fill('white', 'M7 10h10l-5 5z')),
  iconArrow: line('arrow_right', given('size', 16), given('color', colorTextSecondary), bold),
  iconDropDown: line('arrow_down', 16, colorTextSecondary, bold),
  // These two point the other way.
  arrow_rigth: line('arrow_left', 24, colorTextPrimary, bold),
  arrow_left: line('arrow_right', 24, '#000', bold),
  iconNotPrior: line('switch_vertical_01', 21, blue),

  icon_search_gray: line('search', 20, grey, bold),
  icon_search_modal_scm: line('search', 16, grey, bold),
  iconSearchSmall: line('search', 16, grey, bold),
  iconSeachSmall: line('search', 16, grey, bold),
  iconSearch_deployment: line('search', 24, colorTextPrimary),
  iconFilter: line('filter_funnel', 24, colorTextPrimary),
  iconFillter: line('filter_funnel', 24, colorTextPrimary),
  IconFilterDeployList: line('filter_funnel', 24, colorTextPrimary),
  fillter_eform: picture(
    [20, 14],
    stroke(colorTextPrimary, `${circle(4, 4, 2.5)}M6.5 4H19M1 10.5h12.5${circle(16, 10.5, 2.5)}`, 2),
  ),
  icon_refresh: line('refresh_ccw_01', 16, blue, bold),
  iconMore: line('dots_horizontal', 24, colorTextPrimary),
  icon_more_horizon: line('dots_horizontal', 24, colorTextPrimary),
  more_option: drawn(22, given('color', halfBlack), colour => [
    fill(colour, [5.5, 11, 16.5].map(y => circle(11, y, 1.833)).join('')),
  ]),
  icon_setting_Calenda: line('calendar_cog', 24, colorTextPrimary),

  icon_plus: picture([40, 40], stroke(grey, `${circle(20, 20, 16.143)}M14 20h12M20 14v12`, 2)),
  iconPlus: disc('plus', 20, blue, { icon: 13.7, width: 2, cut: true }),
  iconSheep: disc('minus', 20, blue, { icon: 13.7, width: 2, cut: true }),
  addImage: line('image_plus', 40, '#9CA7B2', { width: 1.4 }),
  icon_camera_black: line('camera', 24, '#212121'),
  iconCameraUpload: line('camera_upload', 24, blue),
  iconUploadFileRequire: picture(
    [24, 24],
    fill(blue, box(6, 2, 16, 16, 2)),
    fill('white', box(8, 4, 12, 12)),
    stroke(blue, 'M3 7v12a2 2 0 0 0 2 2h12M14 6.5v7M10.5 10h7', 2),
  ),
  icon_add_IMG_comment: picture(
    [18, 18],
    stroke(grey, box(1, 1, 16, 16, 1), 2),
    fill(grey, 'M3.5 14l3.2-4.3 2.3 2.8 3.2-4.2 2.3 5.7z'),
  ),
  icon_add_follower: line('user_plus', 24, blue),
  icon_pushComment: drawn(
    [21, 18],
    ({ isActive }) => (isActive ? blueSky : grey),
    colour => [fill(colour, 'M0 0l21 9-21 9v-7l14-2-14-2z')],
  ),

  iconEdit: disc('edit', [20, 21], '#EEEEEE99', { corner: 4, ink: '#212121CC', icon: 13 }),
  iconEditImage: disc('edit', 18, 'rgba(33, 33, 33, 0.25)', { corner: 4 }),
  icon_editor_leaves: line('edit', 14, given('color', '#757575'), { width: 2.4, trim: 1 }),
  iconEdit_deployment: line('edit', 15, '#212121', { width: 2.4, trim: 1, opacity: 0.5 }),
  icon_edit_profile: line('edit', given('size', '12'), given('color', grey), { width: 2, trim: 1 }),
  pen: line('edit', 24, colorTextPrimary, bold),
  trash: line('trash', 24, colorTextPrimary, bold),
  icon_trash: line('trash', 24, colorTextPrimary, bold),
  icon_delete_follower: line('bin', [12, 16], given('color', 'none'), { width: 2.4, trim: 2 }),
  icon_keyboard_delete: line('delete_01', 28, colorTextPrimary),

  icon_copy_mail: line('copy', 19, '#757575'),
  icon_download: disc('arrow_to_line', 24, '#FFFFFF80', { corner: 3, ink: '#2121214D', width: 2 }),
  share_icon: line('share', 20, settingApp.colorDisable),
  icon_line_header_quick_actions: picture([32, 4], fill('#C0C5CE', box(0, 0, 32, 4, 2))),
  icon_history_leaves: picture(
    [22, 18],
    stroke(halfBlack, 'M4.5 9.5a7.7 7.7 0 1 1 2.3 5M1.5 7l3 3 3-3M12.2 5v4.4l3 1.8', 1.8),
  ),
  icon_remain_leaves: line('pie_chart', 22, halfBlack, bold),
  icon_checkIn_blue: line('check_square', 16, settingApp.blueHeader, { width: 2, trim: 2 }),
  icon_check: line('check', 24, '#2161CC', bold),
  iconActive: line('check', 16, blue, { width: 2.4, trim: 1 }),
  iconAlignJustify: picture(
    [25, 25],
    fill('#212121', box(6.5, 7.5, 12, 2) + box(6.5, 11.5, 12, 2) + box(6.5, 15.5, 12, 2), 0.5),
  ),
  iconAlignJustifyCheck: picture([25, 25], stroke(blue, 'M4 7h10M4 11h10M4 15h6M13.5 16.5l2.8 2.8 5.7-5.7', 2)),
  icon_notification_status: line('bell', 24, blue),
  icon_notification_status_disable: line('bell_off', 24, grey),
}

/*
 * Builds the ticks, radios, status dots, discs and warning signs of the app as one lookup object,
 * `marks`. The entries are put together once, when the module loads, and what depends on the
 * caller is left as a function of the props. `finish` is one such function: it picks between two
 * colours each time it is called. `given`, `notNull` and `notAbsent` do the same for a size or
 * colour with a fallback. Signs that need several layers list their shapes in painting order, so a
 * white tick or bar has to come after the disc it lies on.
 */
import { settingApp } from '../../settingApp'
import { given, type IconProps, notAbsent, notNull } from '../member'
import { box, circle, fill, stroke } from '../picture'
import { disc, drawn, line, mark, picture } from '../shapes'

/**
 * Read once at import, so the icons below keep these two values even if `settingApp` is changed
 * later.
 */
const { blueSky, colorDisable } = settingApp
/**
 * A fixed colour, apart from `blueSky` above, which follows the settings. Both appear below as the
 * colour of an unfinished state, so replacing one doesn't recolour all of those discs.
 */
const blue = '#2979FF'
const green = '#30C894'
/**
 * Besides the error signs, this is the fallback of `iconCheckBox` and `iconCheckBox2`. A new value
 * here also recolours ticked boxes whose caller names no colour.
 */
const red = '#FC625D'
const amber = '#FDBD41'
/**
 * The grey of empty boxes and rings, and the outline beneath the filled ones. The `border` option
 * passed to `mark` is something else: a number for the line, not this colour.
 */
const border = '#BFC7CF'

/** Of something that is finished or expired, and otherwise. A text "true" doesn't count as finished. */
const finish = (finished: string, open: string) => (props: IconProps) => (Number(props.finish) === 1 ? finished : open)

/**
 * Gives the outer size as width and height, one unit higher than wide. The radio drawings need
 * that extra unit: their circle sits at y 10.13 and reaches 10 further, to 20.13, which a height
 * of 20 would cut off. A size of 0, an empty text, null or undefined gives way to `usual`, so 20
 * becomes [20, 21]. `Number` has to come before the addition, since the text "24" plus 1 would be
 * "241" and not 25.
 */
const aLittleHigher =
  (usual: number) =>
  ({ size }: IconProps) =>
    [Number(size || usual), Number(size || usual) + 1] as const

/** An exclamation mark. */
const bang = (x: number, top: number, width: number, bar: number) =>
  box(x - width / 2, top, width, bar) + box(x - width / 2, top + bar + width, width, width)

/**
 * Ring, dot and bar go into a single path, so they share one colour and one fill. The circles of
 * 10 and 8 leave a rim 2 wide, the dot covers y 5 to 7 and the bar y 9 to 15, both centred on x
 * 10. The dot is on top here, while `bang` puts it below the bar.
 */
const infoSign = (colour: string) =>
  picture([20, 20], fill(colour, circle(10, 10, 10) + circle(10, 10, 8) + box(9, 5, 2, 2) + box(9, 9, 2, 6)))

/**
 * Stands under two keys, so a change shows in both. The tick runs from (10.7, 15.7) through (13.6,
 * 18.6) to (19.3, 12.9). Its furthest point is about 4.8 from the centre, which leaves room for
 * the line's width inside the green circle of 7.14.
 */
const confirmed = picture(
  [30, 30],
  fill('#22C993', circle(15, 15, 15), 0.2),
  fill(green, circle(15, 15, 7.14)),
  stroke('white', 'M10.7 15.7l2.9 2.9 5.7-5.7', 1.4),
)

/**
 * One disc for both spellings of the key. A `finish` of 1, "1" or true gives the disabled colour;
 * 0, null and undefined stay blue, the last because it becomes NaN. `iconCalenda_mini` has its own
 * test, in which a text such as "0" already counts as finished.
 */
const calendar = disc('calendar', 20, finish(colorDisable, blue))

/** What is chosen, and how something stands. */
export const marks = {
  icon_checkbox_yes: mark('ticked', 16, blue, { corner: 2 }),
  icon_checkbox_no: mark('box', 16, border, { corner: 1.5, border: 1.5 }),
  iconUnCheckBox2: mark('box', given('size', 24), '#10182866', { border: 1, corner: 5.5 }),
  iconCheckBox2: mark('ticked', given('size', 16), notNull('color', red), { grid: 16, corner: 2, fill: 'white' }),
  iconCheckBox: mark('ticked', 16, given('color', red), { corner: 2, fill: 'white' }),
  iconStatus: mark('ticked', 16, given('color', 'none'), { corner: 2 }),
  icon_checkbox_square: picture(
    [20, 20],
    stroke(border, box(0.5, 0.5, 19, 19, 1.5), 1, { fill: blue }),
    stroke('white', 'M5.5 10.4l3.2 3.2 6-6.6', 2),
  ),
  icon_check_circle: picture(
    [28, 28],
    stroke(border, circle(14, 14, 13.5), 1, { fill: blue }),
    stroke('white', 'M8.5 14.5l3.8 3.8 7.2-8', 2.2),
  ),
  radio_check: mark('radio', 16, '#007AFF'),
  radio_dis: mark('ring', 16, border),
  iconRadioNew: mark('ring', aLittleHigher(20), '#10182866', { border: 1 }),
  iconRadio: drawn(
    aLittleHigher(20),
    notAbsent('color', '#EEEEEE'),
    colour => [fill(colour, circle(10, 10.13, 10))],
    [20, 21],
  ),
  iconRadioChecked: drawn(
    aLittleHigher(20),
    notAbsent('color', '#007AFF'),
    colour => [
      stroke(border, circle(10, 10.13, 9), 2),
      fill('#007AFF', circle(10, 10.13, 5)),
      stroke(colour, circle(10, 10.13, 9), 2),
    ],
    [20, 21],
  ),
  iconRadioUnCheck: mark('dot', 17, '#EEEEEE', { side: 16 }),
  iconRadioCheck: mark('radio', 17, blueSky, { side: 14 }),
  icon_passcode_check: mark('dot', 16, blue),
  icon_passcode_unCheck: mark('ring', 16, border, { border: 1.5 }),
  dot: mark('dot', 16, given('color', '#D9DCE1'), { side: 10 }),
  dot_in_process: mark('radio', 16, given('color', blueSky)),
  iconCircle: mark('ring', 12, blue),

  iconCalendar: calendar,
  iconCalenda: calendar,
  iconStore: disc('store', 20, finish(colorDisable, blueSky)),
  iconCheckPoint: disc('check_square', 20, finish(colorDisable, blueSky)),
  iconUser: disc('user', 20, finish(colorDisable, blueSky)),
  iconSuccess: disc('check', 20, finish('#D3D3D3', '#3DCC9B')),
  iconSuccessOpen: disc('check', 20, finish('#3DCC9B', '#FFA902')),
  iconContrus: drawn(20, finish('#D3D3D3', '#FFCC00'), colour => [
    fill(colour, circle(10, 10, 10)),
    fill('white', [6, 9, 12].flatMap(x => [6, 9, 12].map(y => box(x, y, 2, 2))).join('')),
  ]),
  // These three take any value that isn't empty for "finished".
  iconCalenda_mini: disc('calendar', 18, props => (props.finish ? colorDisable : blueSky)),
  iconFiles: disc('file', 18, props => (props.finish ? colorDisable : blueSky)),
  icon_user_ticket_depart: disc('user', [19, 18], props => (props.finish ? colorDisable : blueSky)),

  icon_check_mail: disc('check', 40, blue),
  icon_toast_success: disc('check', 24, '#22C993'),
  icon_check_circle_blue: disc('check', 21, given('color', green), { radius: 8.75, cut: true }),
  iconCheckSuccessRm: disc('check', 15, green, { radius: 6.25, cut: true }),
  iconErrorRmX: disc('x_close', 15, red, { radius: 6.25, cut: true }),
  iconErrorRm: drawn(
    given('size', 15),
    red,
    colour => [fill(colour, circle(7.5, 7.5, 6.25) + bang(7.5, 4.4, 1.25, 3.75))],
    15,
  ),
  icon_check_error_circle: picture([20, 20], fill(red, circle(10, 10, 9) + bang(10, 5.5, 1.8, 5.4))),
  iconConfirm: confirmed,
  iconConfirmSuccess: confirmed,
  eform_Complet: disc('check', 32, green, { ink: '#2161CC', icon: 18 }),
  eform_Delete: disc('edit', 32, colorDisable, { icon: 18 }),
  eform_Wait: disc('clock', 32, '#CC7700', { icon: 18 }),
  eform_Reject: disc('x_close', 32, '#CA4E4A', { icon: 18 }),
  suspendIcon: line('slash_circle', 48, '#CA4E4A'),

  warning: picture(
    [48, 48],
    fill(amber, circle(24, 24, 24), 0.2),
    fill(amber, `M24 11l12.5 22h-25z${bang(24, 18.5, 2.3, 6.6)}`),
  ),
  iconWarning: picture(
    [28, 28],
    fill(amber, circle(14, 14, 14), 0.2),
    fill(amber, 'M14 6.67l7.33 12.66H6.67z'),
    fill('#FFEDCA', bang(14, 12, 1.33, 2.67)),
  ),
  iconWaringRm: picture(
    [18, 18],
    fill(amber, `M9 3l7 12H2z${box(8.4, 12.2, 1.2, 1.2)}`),
    fill('#E5E5E5', box(8.4, 7.6, 1.2, 3.4)),
  ),
  error: picture(
    [20, 18],
    stroke('#FF9500', 'M10 2l8 14H2z', 4, { fill: '#FF9500' }),
    fill('white', box(9, 3.6, 2, 2, 1) + box(9, 7, 2, 8, 1)),
  ),
  icon_warning_draf: picture(
    [28, 28],
    fill(blue, circle(14, 14, 14), 0.2),
    fill(blue, circle(14, 14, 6.67) + box(13.33, 10.67, 1.33, 1.33) + box(13.33, 13.33, 1.33, 4)),
  ),
  iconGuild: infoSign(colorDisable),
  iconGuildFomulas: infoSign(blue),
  info_eform: line('info_circle', 18, '#677187', { width: 1.5, trim: 1 }),
}

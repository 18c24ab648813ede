/*
 * Gathers the icons of the home screen, of people and companies, of pay and bonuses and of the
 * service point report. Small builders cover what repeats: the logo, the medals, the corners of
 * the face frame and the grab handles. Most entries are ready at import, but those wrapped in
 * `member` do their work when called with props. The three brand icons among them call
 * `ColorIcons` without arguments, so a size or colour from the caller isn't passed on. In `Svg_v2`
 * this set overrides equal keys of the sets before it, and only `pictures` comes after it.
 */
import { appIcons } from '../appIcons'
import { ColorIcons } from '../ColorIcons'
import { member } from '../member'
import { box, canvas, circle, fill, type Size, shaded, stroke } from '../picture'
import { disc, drawn, picture } from '../shapes'
import { icon } from './parts'

/**
 * Colours the bonus icons and most of those in the report on service points.
 */
const blue = '#2979FF'
/**
 * The darker blue of the default company signs and of the quotation mark behind a text.
 */
const deepBlue = '#2161CC'
const grey = '#677187'

const bonus = (name: Parameters<typeof icon>[0]) => icon(name, 24, blue)

/**
 * Corner, glyph and line all grow with the size, so the logo keeps its proportions. A size of 40
 * gives a corner of 10, a glyph of 26.4 and a line of 2.8.
 */
const logo = (size: number) =>
  disc('quorvane', size, '#275FBC', { corner: size / 4, icon: size * 0.66, width: size * 0.07 })

/**
 * Two equal marks, starting at x 10 and x 19. Only the first point is absolute and the rest of the
 * path is relative, so shifting that point moves the whole mark.
 */
const openingQuotes = [0, 9].map(x => `M${x + 10} 5.5c-3.5 1-6 4-6 8a3.4 3.4 0 1 0 3.8-3.4c.2-1.6 1.2-2.8 2.9-3.5z`)
/**
 * The opening marks turned half round about (12, 12): each relative step has its sign reversed,
 * and the start (10, 5.5) becomes (14, 18.5). Both therefore need a grid of 24, which
 * `icon_quote_16` passes although it is shown at 16.
 */
const closingQuotes = [0, 9].map(x => `M${x + 5} 18.5c3.5-1 6-4 6-8a3.4 3.4 0 1 0-3.8 3.4c-.2 1.6-1.2 2.8-2.9 3.5z`)

/**
 * Strokes rather than font glyphs, so the medals don't depend on a font. They lie around the
 * medal's centre (12, 9.6): the 1 runs from y 6.2 to 13, with its middle at 9.6.
 */
const digits = {
  1: 'M10.2 8l2-1.8V13',
  2: 'M9.8 8a2.2 2.2 0 1 1 4 1.3L9.8 13h4.4',
  3: 'M9.8 6.2h4l-2.2 2.6a2.1 2.1 0 1 1-1.9 3',
}
/**
 * The ribbon is painted first because the disc has to cover its top: it begins at y 14, while the
 * disc reaches down to 18.2. The type of `place` comes from the keys of `digits`, so a fourth rank
 * needs a path there before it compiles.
 */
const rank = (place: keyof typeof digits, colour: string, ribbon: string) =>
  picture(
    [24, 24],
    fill(ribbon, 'M7 14h10v8.3a.6.6 0 0 1-.9.5L12 20.3l-4.1 2.5a.6.6 0 0 1-.9-.5z'),
    fill(colour, circle(12, 9.6, 8.6)),
    stroke('#fff', digits[place], 1.7),
  )

/**
 * Accepts only the keys of `appIcons` that begin with `face_detect_`. The `??` turns null into
 * undefined, because a default parameter in JavaScript steps in for undefined but not for null.
 * Values such as 0 are passed on as they are.
 */
const corner = (name: Extract<keyof typeof appIcons, `face_detect_${string}`>) =>
  member(({ size, color }) => appIcons[name](size ?? undefined, color ?? undefined))

/**
 * A radius of 2, half the height of 4, rounds the ends of the bar completely.
 */
const handle = (colour: string) => picture([40, 4], fill(colour, box(0, 0, 40, 4, 2)))

/** The home screen, the person and the money. */
export const home = {
  icon_cover_avatar: picture(
    [46, 46],
    shaded(
      circle(23.3, 23, 22),
      [23.3, 0.788, 23.3, 45.208],
      [
        [0, '#F5DE8D'],
        [0.027, '#F5E095'],
        [0.069, '#F5E4A9'],
        [0.118, '#F5ECCB'],
        [0.131, '#F5EED5'],
        [0.158, '#F5ECCD'],
        [0.198, '#F5E8B9'],
        [0.247, '#F5E097'],
        [0.259, '#F5DE8D'],
        [0.334, '#F0D785'],
        [0.447, '#E2C571'],
        [0.538, '#D4B15B'],
        [0.838, '#A9813E'],
        [0.99, '#805E27'],
      ],
      1,
    ),
  ),
  icon_company_default: icon('building_03', 12, deepBlue, { trim: 1, width: 2 }),
  icon_default_company_20: icon('building_03', 20, deepBlue),
  icon_quote_background: picture([24, 24], fill(deepBlue, openingQuotes.join(''))),
  icon_quote_16: drawn([16, 16], '#D1E0FF', ink => [fill(ink, closingQuotes.join(''))], 24),
  icon_quorvane_93: logo(93),
  icon_banner_qvn: logo(40),
  icon_cooperate: icon('x_close', 24, grey),
  icon_banner_partner: disc('coins', 40, '#26A076', { corner: 10 }),
  iconHeaderdBar: handle('#E8EAED'),
  icon_swipe_action: handle('#D9DCE1'),
  iconProcess: picture(
    [199, 3],
    fill('#EEEEEE', box(0, 0.85, 199, 2)),
    shaded(
      box(75, 0.85, 49, 2),
      [124, 0, 75, 0],
      [
        [0, '#276EF1', 0],
        [0.510802, '#276EF1', 1],
        [1, '#276EF1', 0],
      ],
    ),
  ),
  /** On a canvas wider than 293 the line starts further right, and it always runs on to the edge. */
  Icon_dashed_line: member(({ width }) =>
    canvas([width as Size, 2], [293, 2], stroke('#FF9500', `M1 1H${width}`, 2, { dashes: '8 8' })),
  ),

  iconAccting: icon('briefcase', 24, grey),
  iconBankAccount: icon('bank', 24, grey),
  iconHome: icon('home_05', 24, grey),
  iconSignatureSmall: icon('signature', 24, grey),
  iconCircleMail: disc('mail', 24, '#FF8B00', { radius: 10 }),
  iconCircleFacebook: member(() => ColorIcons.brand_facebook()),
  iconCircleTelegram: member(() => ColorIcons.brand_telegram()),
  iconCircleZalo: member(() => ColorIcons.brand_zalo()),
  icon_face_detect_top_left: corner('face_detect_top_left'),
  icon_face_detect_top_right: corner('face_detect_top_right'),
  icon_face_detect_bottom_left: corner('face_detect_bottom_left'),
  icon_face_detect_bottom_right: corner('face_detect_bottom_right'),

  IconSalaryCurrency: disc('currency_dollar', 24, 'white', {
    // A function of the props, so the sign follows the cover at each call: red when `isRedCover`
    // is set, and green when it is false or left out. The white disc stays the same.
    ink: ({ isRedCover }) => (isRedCover ? '#FC625D' : '#30C894'),
  }),
  Icon_bonus_trophy: bonus('trophy'),
  Icon_bonus_star: bonus('star_01'),
  Icon_bonus_metal: bonus('medal'),
  Icon_bonus_award: bonus('award'),
  Icon_bonus_award_alt: bonus('certificate'),
  Icon_game_structure: bonus('gaming_pad'),
  // Takes width and height by position and not as a props object, and calling it gives the
  // finished canvas. The defaults apply to undefined only. The drawing keeps its grid of 343 by
  // 130, so shapes are placed in those units whatever size is asked for; 686 by 260 shows it at
  // twice the size.
  image_salary: (width: Size = 343, height: Size = 130) =>
    canvas(
      [width, height],
      [343, 130],
      fill('#EAF2FF', box(0, 0, 343, 130)),
      fill('#D6E5FF', 'M0 78a62 62 0 0 1 52 52H0zM343 60a74 74 0 0 0-70 70h70z'),
      fill('#C2D9FF', 'M343 92a44 44 0 0 0-38 38h38z'),
      fill('#FDBD41', circle(306, 30, 13)),
      stroke('#fff', 'M309.5 26a4 4 0 0 0-7 1c0 4 7 2 7 6a4 4 0 0 1-7 1M306 22v16', 1.8),
      fill('#FFE1A3', circle(28, 44, 8) + circle(58, 18, 4) + circle(330, 62, 5)),
    ),

  // The report on service points.
  building_02: icon('building_02', 24, blue),
  calendar: icon('calendar', 18, '#81899B'),
  calendar_date: icon('calendar_date', 24, blue),
  line_chart_up_01: icon('line_chart_up', 24, blue),
  bar_chart_07: icon('bar_chart', 24, blue),
  cube: icon('cube_01', 24, '#fff'),
  rank_number_1: rank(1, '#FDBD41', '#FC625D'),
  rank_number_2: rank(2, '#98A2B3', '#5494FF'),
  rank_number_3: rank(3, '#D98E4A', '#30C894'),
  iconCreateServicePoint: picture(
    [60, 60],
    stroke(
      'white',
      'M31 41h-7a3 3 0 0 1-3-3V22a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v9M26 25h8M26 30h8M26 35h4M37 34.5v7M33.5 38h7',
      2,
    ),
  ),
  icon_creator_program_me: picture(
    [20, 20],
    fill('#FFCC00', circle(10, 10, 10)),
    fill('white', [6, 9, 12].flatMap(x => [6, 9, 12].map(y => box(x, y, 2, 2))).join('')),
  ),
  icon_type_program_me: picture(
    [20, 20],
    fill('#FC625D', circle(10, 10, 10)),
    fill('white', box(5.5, 6, 1.5, 1.5) + box(5.5, 9.25, 1.5, 1.5) + box(5.5, 12.5, 1.5, 1.5)),
    stroke('white', 'M9 6.75h5M9 10h5M9 13.25h5', 1.2),
  ),

  // Projects and workflow forms.
  icon_manage_member: icon('users'),
  icon_users_alt_24: icon('users', 24, grey),
  icon_shield_check: icon('shield_tick', 24, '#fff'),
  icon_tavro_cost: icon('currency_dollar_circle', 24, grey),
}

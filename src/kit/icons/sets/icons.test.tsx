/*
 * Renders the icon sets to static markup and checks the text that comes out. A first sweep draws
 * the members without properties and looks for broken values; a table then pins the size and one
 * telling piece of markup for chosen ways of passing properties.
 */
import type { ReactElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import { settingApp } from '../../settingApp'
import { Svg_v2 } from './Svg_v2'
import { SvgCP } from './SvgCP'
import { SvgIcon } from './SvgIcon'
import { SvgNoti } from './SvgNoti'
import { SvgTavro } from './SvgTavro'

/**
 * Left out of the sweep, which passes no properties; the table below draws it with a width
 * instead.
 */
const { Icon_dashed_line, ...others } = Svg_v2
/**
 * Expected colours come from the settings, so the table follows when a setting changes.
 */
const { blueHeader, blueSky, colorDisable } = settingApp

// Each entry is a pair of set name and members, and %s prints the name. The key Svg_v2 keeps that
// name for the reduced set.
test.each(Object.entries({ SvgCP, SvgIcon, SvgNoti, SvgTavro, Svg_v2: others }))(
  'every member of %s draws',
  (_, icons) => {
    // Gathers the failing names instead of stopping at the first. A member that throws still ends
    // the case for its whole set.
    const broken = Object.entries(icons).filter(([, draw]) => {
      const drawing = renderToStaticMarkup(draw())
      // The space before d keeps attributes such as id from matching. NaN and undefined count
      // anywhere, even inside a path, but null only as a whole attribute value.
      return !drawing.includes(' d="M') || /NaN|undefined|="null"/.test(drawing)
    })
    // Comparing names with an empty list makes a failure print the broken members.
    expect(broken.map(([name]) => name)).toEqual([])
  },
)

// Direct calls run while this table is built, so one that throws stops the file before its cases
// exist; elements are drawn inside their own case. The sets treat empty values differently: size 0
// gives 0x0 for icon_arrow_circle_down but 8x8 for icon_row_down.
test.each<[string, ReactElement, size: string, part: string]>([
  ['an empty text and 0 give the default', <Svg_v2.icon_arrow_right key="" size={0} color="" />, '24x24', '="#000000"'],
  ['digits as a text', <Svg_v2.icon_user_check key="" size="15" />, '15x15', '="white"'],
  ['an ignored size', <Svg_v2.icon_close_16 key="" size={20} color="#021337" />, '16x16', '="#021337"'],
  ['only null is missing', Svg_v2.icon_arrow_circle_down({ size: 0, color: null }), '0x0', '="#2979FF"'],
  ['properties that nobody reads', <Svg_v2.icon_pause_sound key="" size={40} color="red" />, '20x20', '="white"'],
  ['a bare size', Svg_v2.icon_check_18(20), '20x20', '="#2979FF"'],
  ['size and colour', Svg_v2.building_02(18, '#81899B'), '18x18', '="#81899B"'],
  ['a colour alone', Svg_v2.icon_bold('#021337'), '20x20', '="#021337"'],
  ['a corner of the frame', Svg_v2.icon_face_detect_top_left(80), '80x80', '="white"'],
  ['width and height', Svg_v2.image_salary(358, 136), '358x136', '="#EAF2FF"'],
  ['a line as wide as asked', <Icon_dashed_line key="" width={393} />, '393x2', '="#FF9500"'],
  ['a flag', Svg_v2.IconSalaryCurrency({ isRedCover: true }), '24x24', '="#FC625D"'],
  ['a larger grid in the same canvas', <SvgIcon.icon_mail_blue key="" size={40} />, '19x18', 'viewBox="0 0 41 40"'],
  ['a project in white', <SvgIcon.icon_suitcase key="" color="white" />, '24x24', '="white"'],
  ['positional arguments', SvgTavro.iconTextArea(24, 'red'), '24x24', '="red"'],
  ['an empty colour is kept', SvgTavro.iconItemFlowStar({ color: '', size: 24 }), '24x24', 'fill=""'],
  ['a tab in focus', <SvgCP.icon_profile_tab key="" focused />, '24x24', `="${blueHeader}"`],
  ['a tab without properties', SvgCP.icon_profile_tab(), '24x24', `="${colorDisable}"`],
  ['a colour that nobody reads', <SvgCP.icon_close key="" color="red" size={40} />, '22x22', '="#9E9E9E"'],
  ['an empty colour', <SvgCP.iconArrow_12 key="" color="" />, '10x11', '="#FDBD41"'],
  ['an empty colour that counts', SvgCP.iconCheckBox2({ size: 24, color: '' }), '24x24', 'fill=""'],
  ['no colour at all', SvgCP.iconStatus(), '16x16', 'fill="none" fill-rule'],
  ['finished', <SvgCP.iconStore key="" finish={1} />, '20x20', `="${colorDisable}"`],
  ['a text is not "finished"', <SvgCP.iconStore key="" finish="true" />, '20x20', `="${blueSky}"`],
  ['except for these', <SvgCP.iconCalenda_mini key="" finish="true" />, '18x18', `="${colorDisable}"`],
  ['running and finished look alike', SvgCP.iconSuccessOpen({ finish: true }), '20x20', '="#3DCC9B"'],
  ['size 0', <SvgCP.icon_row_down key="" size={0} />, '8x8', '="#6E6E6E"'],
  ['digits as a text', <SvgCP.icon_row_down key="" size="12" color="red" />, '12x12', '="red"'],
  ['one higher than wide', <SvgCP.iconRadio key="" size="24" />, '24x25', '="#EEEEEE"'],
  ['a size with a capital', <SvgCP.iconClock key="" Size={14} />, '14x14', `="${settingApp.colorTertiary}"`],
  ['a reaction by its width', SvgCP.care_users(14), '14x14', '="#27304E"'],
])('%s', (_, drawing, size, part) => {
  const drawn = renderToStaticMarkup(drawing)
  // The space before width keeps stroke-width out, and height must follow directly. Without a
  // match the size reads "undefinedxundefined", which fails the comparison below instead of
  // throwing here.
  const [, width, height] = /<svg[^>]*? width="([^"]*)" height="([^"]*)"/.exec(drawn) ?? []
  // Size and markup are compared together, so a failure shows both. The part may stand anywhere:
  // '="red"' matches a fill as well as a stroke.
  expect([`${width}x${height}`, drawn]).toEqual([size, expect.stringContaining(part)])
})

import { Platform, StyleSheet, type ViewStyle } from 'react-native'
import {
  height,
  isTablet,
  navigationHeight,
  statusBarHeight,
  width,
  windowHeight,
  windowWidth,
} from '@/core/device/screen/screenSize'
import { horizontalScale, scale, verticalScale } from './scale'

export const dimensions = {
  width,
  height,
  windowWidth,
  windowHeight,
  statusBarHeight,
  androidNavigationHeight: navigationHeight,
  isTablet,
  isIPhoneX: false,
  scale,
  verticalScale,
  horizontalScale,
  width_30: width - 30,
  width_32: width - 32,
  txt_8: scale(8),
  txt_10: scale(10),
  txt_12: scale(12),
  txt_14: scale(14),
  txt_16: scale(16),
  txt_18: scale(18),
  txt_20: scale(20),
  txt_24: scale(24),
}

/** How far up a toast stands, so that it clears what a screen has at its bottom. */
export const bottomOffsetToast = {
  default: navigationHeight,
  size_26: scale(18) + 32 + navigationHeight,
  size_40: scale(20) + 44 + navigationHeight,
  size_44: scale(24) + 44 + navigationHeight,
  size_48: scale(24) + 48 + navigationHeight,
  boxComment: 94,
}

const text = {
  primary: '#101829',
  secondary: '#343D4F',
  tertiary: '#586174',
  quaternary: '#9198A6',
  accent: '#155EEF',
  disabled: '#646C7D',
  negative: '#CE2732',
  white: '#FFFFFF',
}

export const colors = {
  text,
  labels: { ...text, placeholder: '#646C7D', success: '#087B51', warning: '#A65100' },
  background: { primary: '#FFFFFF', secondary: '#F4F6F9', tertiary: '#EBEDF2' },
  separator: { opaque: '#E7E9EE', nonOpaque: '#1018291A' },
  rgba: { labels: '#101829A6' },
  baseWhite: '#FFFFFF',
  blue: '#155EEF',
  red: text.negative,
  orange: '#B85A06',
  gray10: '#F8F9FB',
  gray20: '#EFF1F4',
  gray30: '#DFE2E7',
  gray40: '#C0C5CE',
  gray50: '#9198A6',
  gray60: '#646C7D',
  gray70: '#495365',
  gray80: '#343D4F',
  gray90: '#212A3C',
  gray100: '#101829',
  blue10: '#EEF4FF',
  blue20: '#D6E5FF',
  blue40: '#90B8FF',
  blue50: '#508DFF',
  blue60: '#155EEF',
  blue70: '#014AC8',
  blue80: '#053A9A',
  red10: '#FFF0F0',
  red20: '#FFDDDB',
  red40: '#FB9F9C',
  red50: '#F86E6D',
  red60: '#EB4249',
  red70: '#CE2732',
  red80: '#A31D24',
  green10: '#E7F9F0',
  green60: '#10AE76',
  green70: '#087B51',
  green80: '#076641',
  green90: '#0C5032',
  orange20: '#FEE7CA',
  orange60: '#F78F24',
  orange70: '#D16E05',
  orange80: '#A65100',
  orange100: '#6B3010',
  purple20: '#E6E2FE',
  purple50: '#9580E8',
  purple60: '#7E5FDD',
  purple70: '#6744C0',
  purple80: '#50329A',
  cyan20: '#CCF1FA',
  cyan60: '#1FB0CF',
  cyan100: '#03495B',
  lime20: '#E4F5C5',
  lime60: '#90BF2C',
  lime100: '#334D0F',
  magneta10: '#FCF0F6',
  magneta60: '#D74499',
  magneta90: '#761F4E',
  ocean10: '#E8F6FE',
  ocean90: '#114B74',
  yellow10: '#FFF7DB',
  yellow60: '#F2C31F',
}

export const borderRadius = { element: 8, input: 10, card: 12, modal: 24 }

// Only Android draws a shadow from its height over the page; elsewhere it is drawn out.
const softShadows: Record<number, string> = {
  0: 'none',
  1: '0 1px 2px rgba(16, 24, 41, 0.06)',
  3: '0 2px 8px rgba(16, 24, 41, 0.08), 0 1px 2px rgba(16, 24, 41, 0.05)',
  4: '0 6px 16px rgba(16, 24, 41, 0.1), 0 1px 3px rgba(16, 24, 41, 0.05)',
  5: '0 10px 28px rgba(16, 24, 41, 0.14), 0 2px 6px rgba(16, 24, 41, 0.06)',
}
const shadow = (elevation: number): ViewStyle =>
  Platform.OS === 'android' ? { elevation } : { elevation, boxShadow: softShadows[elevation] }

export const topShadow = StyleSheet.create({
  xs: shadow(0),
  sm: shadow(1),
  md: shadow(1),
  lg: shadow(3),
  xl: shadow(4),
  xxl: shadow(5),
})
export const botShadow = StyleSheet.create({ xs: shadow(0), sm: shadow(1), md: shadow(1), lg: shadow(3) })

export const typography = { fonts: { inter: { normal: 'interRegular' } } }

/** The weights 400, 500 and 600 of one family: whoever asks for more gets 600. */
export const fontFamily = Platform.OS === 'web' ? 'Inter, system-ui, Roboto, Arial, sans-serif' : 'Inter'

// Before Android 9 React Native takes all that is lighter than 700 for regular.
if (Platform.OS === 'android' && Platform.Version < 28)
  StyleSheet.setStyleAttributePreprocessor('fontWeight', weight => (weight === '600' ? '700' : weight))

const regular = { fontFamily, fontWeight: '400', color: text.primary } as const
const semiBold = { fontFamily, fontWeight: '600', color: text.primary } as const
const round = borderRadius.card

export const commonStyle = {
  ...StyleSheet.create({
    // A line is at least half as high again as its letters, or "Ẫ" and "Ễ" lose their accents.
    heading_H1: { ...semiBold, fontSize: 24, lineHeight: 36, letterSpacing: -0.3 },
    heading_H2: { ...semiBold, fontSize: 17, lineHeight: 26, letterSpacing: -0.1 },
    heading_H3: { ...semiBold, fontSize: 16, lineHeight: 24 },
    body_16_Regular: { ...regular, fontSize: 16, lineHeight: 26 },
    body_16_Emphasized: { ...semiBold, fontSize: 16, lineHeight: 26 },
    body_14_Regular: { ...regular, fontSize: 14, lineHeight: 22 },
    body_14_Emphasized: { ...semiBold, fontSize: 14, lineHeight: 22 },
    caption_12_Regular: { ...regular, fontSize: 12, lineHeight: 18 },
    caption_12_Emphasized: { ...semiBold, fontSize: 12, lineHeight: 18 },
    caption_10_Regular: { ...regular, fontSize: 10, lineHeight: 15 },
    caption_10_Emphasized: { ...semiBold, fontSize: 10, lineHeight: 15 },
    caption_8_Regular: { ...regular, fontSize: 8, lineHeight: 12 },
    /** For numbers that tick or stand in a column. */
    evenDigits: { fontVariant: ['tabular-nums'] },
    /** Around things that simply stand below each other: a browser then lays out and paints only what has changed. */
    apart: (Platform.OS === 'web' ? { display: 'block', contain: 'layout' } : {}) as ViewStyle,
    /** White on a grey page, with its distance to the sides and to the next one. */
    card: {
      marginHorizontal: 16,
      marginBottom: 12,
      borderRadius: borderRadius.card,
      backgroundColor: colors.background.primary,
      ...topShadow.sm,
    },
    rowCenter: { flexDirection: 'row', alignItems: 'center' },
    center: { alignItems: 'center', justifyContent: 'center' },
    flexCenter: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    flexRowCenter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    flexRowCenterBetween: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    flexRowStretch: { flexDirection: 'row', alignItems: 'stretch' },
    /** The whole screen; in a browser and on a tablet only as wide as a phone. */
    phoneFrame: {
      flex: 1,
      ...((Platform.OS === 'web' || isTablet) && { width: '100%', maxWidth: width, marginHorizontal: 'auto' }),
    },
  }),
  /** The corners of one row in a group that looks like one card. */
  getExtendRadiusStyle: (isFirst: boolean, isLast: boolean): ViewStyle | undefined =>
    isFirst || isLast
      ? {
          ...(isFirst && { borderTopLeftRadius: round, borderTopRightRadius: round }),
          ...(isLast && { borderBottomLeftRadius: round, borderBottomRightRadius: round }),
        }
      : undefined,
}

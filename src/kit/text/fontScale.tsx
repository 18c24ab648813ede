import { createContext, type ReactNode, use } from 'react'
import { PixelRatio, Platform, type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native'

/** Phones enlarge text up to 3.5 times. From here on it stays as it is, or screens would hold a few words only. */
export const largestScale = 1.5

const SystemScale = createContext(PixelRatio.getFontScale())

/** Lies around the whole application, and tells its texts when the user has chosen another size in the system. */
export const FollowsFontScale = ({ children }: { children: ReactNode }) => (
  <SystemScale value={useWindowDimensions().fontScale}>{children}</SystemScale>
)

type Letters = { maxFontSizeMultiplier?: number | null; style?: StyleProp<TextStyle> }

/** How much larger than designed the user has text drawn: for what is worked out from the size of its letters. */
export const useFontScale = () => Math.min(use(SystemScale), largestScale)

/**
 * How a text or a field grows with the system's letters. From 14 on, Android takes the height of a line for that of a
 * large letter, which it hardly enlarges: accents would be cut. And beyond our limit the lines would grow alone. So there
 * both are enlarged here.
 */
export function useLetters({ maxFontSizeMultiplier, style }: Letters) {
  const most = maxFontSizeMultiplier ?? largestScale
  if (Platform.OS !== 'android') return { maxFontSizeMultiplier: most, style }
  const scale = Math.min(use(SystemScale), most)
  if (scale === 1) return { allowFontScaling: false, style }
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {}
  // A part of a text may leave either to the whole.
  const larger = { fontSize: fontSize && fontSize * scale, lineHeight: lineHeight && lineHeight * scale }
  return { allowFontScaling: false, style: [style, larger] }
}

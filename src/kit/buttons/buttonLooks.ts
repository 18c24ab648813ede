import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { colors, commonStyle } from '../tokens'

const { labels } = colors

type Look = { fill?: string; border?: string; label: string; pressedFill?: string; pressedLabel?: string }

const looks = {
  primary: { fill: colors.blue, label: colors.baseWhite, pressedFill: colors.blue70 },
  'secondary-gray': {
    fill: colors.baseWhite,
    border: colors.gray40,
    label: labels.primary,
    pressedFill: colors.gray20,
  },
  'secondary-color': {
    fill: colors.blue10,
    border: colors.blue20,
    label: colors.blue70,
    pressedFill: colors.blue20,
  },
  'tertiary-gray': { label: labels.secondary, pressedFill: colors.gray20 },
  'tertiary-color': { label: labels.accent, pressedFill: colors.blue10 },
  'link-gray': { label: labels.secondary, pressedLabel: labels.primary },
  'link-color': { label: labels.accent, pressedLabel: colors.blue80 },
} satisfies Record<string, Look>

export type ButtonHierarchy = keyof typeof looks
type Looks = Record<ButtonHierarchy, Look>

const each = (primary: Look, secondary: Look, tertiary: Look, link: Look): Looks => ({
  primary,
  'secondary-gray': secondary,
  'secondary-color': secondary,
  'tertiary-gray': tertiary,
  'tertiary-color': tertiary,
  'link-gray': link,
  'link-color': link,
})

const destructive = each(
  { fill: colors.red70, label: colors.baseWhite, pressedFill: colors.red80 },
  { fill: colors.baseWhite, border: colors.red40, label: labels.negative, pressedFill: colors.red10 },
  { label: labels.negative, pressedFill: colors.red10 },
  { label: labels.negative, pressedLabel: colors.red80 },
)

const filled = { fill: colors.gray20, border: colors.gray30, label: labels.disabled }
const bare = { label: labels.disabled }
const disabled = each(filled, filled, bare, bare)

const table = <Style extends ViewStyle | TextStyle>(from: Looks, style: (look: Look) => Style) =>
  Object.fromEntries(Object.entries(from).map(([name, look]) => [name, style(look)])) as Record<ButtonHierarchy, Style>

const atRest = ({ fill, border }: Look): ViewStyle => ({ backgroundColor: fill, borderColor: border })
const pressed = ({ pressedFill }: Look): ViewStyle => (pressedFill ? { backgroundColor: pressedFill } : {})
const label = (look: Look): TextStyle => ({ color: look.label })
const pressedLabel = (look: Look): TextStyle => ({ color: look.pressedLabel ?? look.label })

export const $viewPresets = table(looks, atRest)
export const $viewPresetsDestructive = table(destructive, atRest)
export const $viewDisabledPresets = table(disabled, atRest)
export const $viewDisabledPresetsDestructive = $viewDisabledPresets
export const $pressedViewPresets = table(looks, pressed)
export const $pressedViewPresetsDestructive = table(destructive, pressed)
export const $textPresets = table(looks, label)
export const $textPresetsDestructive = table(destructive, label)
export const $textDisablePresets = table(disabled, label)
export const $textDisablePresetsDestructive = $textDisablePresets
export const $pressedTextPresets = table(looks, pressedLabel)
export const $pressedTextPresetsDestructive = table(destructive, pressedLabel)
export const $activityIndicator = table(looks, look => ({ color: look.label }))

const box = (
  minHeight: number,
  paddingVertical: number,
  paddingHorizontal: number,
  borderRadius: number,
): ViewStyle => ({
  ...commonStyle.flexRowCenter,
  gap: 8,
  minHeight,
  minWidth: minHeight,
  paddingVertical,
  paddingHorizontal,
  borderRadius,
})
export const $baseViewStyleSize = StyleSheet.create({
  26: box(26, 2, 10, 8),
  32: box(32, 4, 12, 8),
  40: box(40, 8, 16, 10),
  48: box(48, 10, 12, 12),
})
export const $baseViewStyleButtonLoading = StyleSheet.create({
  26: box(26, 0, 0, 8),
  32: box(32, 0, 0, 8),
  40: box(40, 0, 0, 10),
  48: box(48, 0, 0, 12),
})
export type ButtonSize = `${keyof typeof $baseViewStyleSize}`

const text = (fontSize: number, lineHeight: number): TextStyle => ({
  ...commonStyle.body_14_Emphasized,
  fontSize,
  lineHeight,
  flexShrink: 1,
  textAlign: 'center',
})
export const $baseTextStyleSize = StyleSheet.create({
  26: text(12, 18),
  32: text(14, 21),
  40: text(14, 21),
  48: text(16, 24),
})

export const $leftAccessoryStyle: ViewStyle = { flexShrink: 0 }
export const $rightAccessoryStyle: ViewStyle = { flexShrink: 0 }

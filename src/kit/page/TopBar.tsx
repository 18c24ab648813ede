import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { useFontScale } from '../text/fontScale'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'

/** More letters than this need a second line on a narrow phone, and smaller ones. */
const longest = 26

type TopBarProps = {
  left?: ReactNode
  title?: ReactNode
  right?: ReactNode
  /** The least width of both sides; a title between equal sides is centred. */
  side?: number
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<ViewStyle>
}

/** A row with a title between two sides, for the headers of pages, sheets and viewers. */
export const TopBar = ({ left, title, right, side = 48, style, titleStyle }: TopBarProps) => (
  <View style={[styles.bar, style]}>
    <View style={{ minWidth: side }}>{left}</View>
    <View style={[styles.title, titleStyle]}>{typeof title === 'string' ? <Title text={title} /> : title}</View>
    <View style={[styles.right, { minWidth: side }]}>{right}</View>
  </View>
)

function Title({ text }: { text: string }) {
  const isLong = text.length * useFontScale() > longest
  // The last two syllables are often one word, and numbers of records have a hyphen.
  const shown = isLong ? text.replace(/ (\S+)$/, '\u00a0$1').replace(/([A-Z])-(\d)/g, '$1\u2011$2') : text
  return (
    <Text role="heading" level={1} numberOfLines={2} style={[styles.text, isLong && styles.longText]} text={shown} />
  )
}

type BarButtonProps = {
  icon: IconName
  'aria-label': string
  onPress: PressableProps['onPress']
  color?: string
  size?: number
  disabled?: boolean
}

/** An icon in a top bar. */
export const BarButton = ({ icon, color = colors.labels.primary, size = 48, ...rest }: BarButtonProps) => (
  <Pressable {...rest} style={[commonStyle.center, { width: size, height: size }]}>
    <Icon name={icon} size={24} color={color} />
  </Pressable>
)

export const BackButton = ({ icon = 'chevron_left', ...rest }: Partial<BarButtonProps> & { onPress: () => void }) => (
  <BarButton aria-label={icon === 'x_close' ? 'Đóng' : 'Quay lại'} {...rest} icon={icon} />
)

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, minHeight: 48 },
  // A finger beside the title still finds the buttons at the sides.
  title: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  text: { fontSize: dimensions.txt_18, lineHeight: dimensions.scale(27), fontWeight: '500', textAlign: 'center' },
  longText: { fontSize: dimensions.txt_16, lineHeight: dimensions.scale(22) },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
})

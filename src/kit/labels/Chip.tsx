import type { ReactNode } from 'react'
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { NoSecondTap } from '../buttons/useNoSecondTap'
import { Icon, type IconName } from '../icons/Icon'
import { Avatar } from '../people/Avatar'
import { shorten } from '../text/shorten'
import { Text, type TextPreset, type TextProps } from '../text/Text'
import { colors, commonStyle } from '../tokens'

const { labels } = colors

type ChipLook = { box?: ViewStyle; pressed?: string; label?: string; icon?: string }

const looks: Record<string, ChipLook> = {
  default: { pressed: colors.gray30, label: labels.primary, icon: labels.secondary },
  active: { box: { borderColor: colors.blue20 }, pressed: colors.blue40, label: labels.accent, icon: labels.accent },
  disabled: { box: { backgroundColor: colors.gray40 }, label: labels.disabled, icon: labels.disabled },
}

type ChipProps = Pick<TextProps, 'text' | 'tx' | 'txOptions'> & {
  state?: 'default' | 'active' | 'disabled'
  preset?: TextPreset
  textStyle?: StyleProp<TextStyle>
  count?: number
  iconName?: IconName
  avatar?: string
  iconSize?: number
  prefix?: ReactNode
  isSuffix?: boolean
  suffix?: ReactNode
  iconSuffix?: IconName
  activeColor?: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** These three are where families of chips differ. */
  look?: ChipLook
  longest?: number
  showsZero?: boolean
}

/** A round label to choose or filter by: `<Chip state="active" text="Tháng 6" iconSuffix="x_close" onPress={clear} />`. */
export function Chip({
  state = 'default',
  text = '',
  tx,
  txOptions,
  preset,
  textStyle,
  count,
  iconName,
  avatar,
  iconSize = 18,
  prefix,
  isSuffix,
  suffix,
  iconSuffix = 'chevron_down',
  activeColor,
  onPress,
  style,
  look = looks[state] ?? {},
  longest = 18,
  showsZero,
}: ChipProps) {
  const icon = (name: IconName) => <Icon name={name} size={iconSize} color={look.icon} />
  const hasCount = count || (showsZero && count === 0)
  const hasSuffix = isSuffix || suffix || iconSuffix !== 'chevron_down'
  const Box = onPress ? Pressable : View
  return (
    <Box
      {...(onPress && {
        onPress,
        disabled: state === 'disabled',
        [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: state === 'active',
        pressedStyle: { backgroundColor: (state === 'active' && activeColor) || look.pressed },
      })}
      style={[styles.chip, look.box, style]}
    >
      {iconSuffix === 'x_close' && <NoSecondTap />}
      {iconName ? icon(iconName) : avatar ? <Avatar picture={avatar} size={iconSize} /> : prefix}
      <View style={styles.label}>
        <Text
          preset={preset}
          tx={tx}
          txOptions={txOptions}
          text={shorten(text, longest) + (hasCount ? ` (${count})` : '')}
          numberOfLines={1}
          style={[styles.text, look.label ? { color: look.label } : null, textStyle]}
        />
        {hasSuffix && (suffix || icon(iconSuffix))}
      </View>
    </Box>
  )
}

const styles = StyleSheet.create({
  chip: {
    ...commonStyle.rowCenter,
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.gray30,
    backgroundColor: colors.background.primary,
  },
  label: { ...commonStyle.rowCenter, gap: 4, flexShrink: 1 },
  text: { flexShrink: 1 },
})

/*
 * Draws a labelled row for cards and gathers the lists and sheets that such cards use under one
 * import. The row places an optional icon before a content area, which holds the texts and the
 * right end and carries the bottom border. Its styles are exported so that other rows can line up
 * with it.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Pressable } from '../../buttons/Pressable'
import { Icon, type IconName } from '../../icons/Icon'
import { Text } from '../../text/Text'
import { colors, commonStyle, dimensions } from './theme'

export { ItemList } from '../../lists/ItemList'
export { SearchBar } from '../../lists/SearchBar'
export { BottomSheet } from '../../sheets/BottomSheet'
export { BottomSheetSimple } from '../../sheets/BottomSheetSimple'
export { BottomSheetV1 } from '../../sheets/BottomSheetV1'
export { LoremIpsum } from '../../text/LoremIpsum'

type ListProps = {
  label?: ReactNode
  /**
   * Empty values are skipped, and so is the number 0; pass '0' as a string to have it shown.
   */
  value?: ReactNode
  labelStyle?: { style?: StyleProp<TextStyle> }
  valueStyle?: { style?: StyleProp<TextStyle> }
  valueColor?: string
  rightView?: ReactNode
  /** The right end keeps its width, and the texts make room. */
  fixedRightView?: boolean
  icon?: IconName
  iconSize?: number
  iconColor?: string
  hideIcon?: boolean
  isHideBorder?: boolean
  onPress?: () => void
  /**
   * Matters only together with `onPress`, because a row without it is a plain `View` that receives
   * neither prop.
   */
  disable?: boolean
}

/** One row of a card: a label over its value, and what can be done with it at the right end. */
export function List({
  label,
  value,
  labelStyle,
  valueStyle,
  valueColor = colors.text.secondary,
  rightView,
  fixedRightView = true,
  icon,
  iconSize = 20,
  iconColor = colors.text.tertiary,
  hideIcon,
  isHideBorder,
  onPress,
  disable,
}: ListProps) {
  // Rows without an action stay plain views, so they don't respond to touches or present
  // themselves as buttons.
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress, disabled: disable })} style={lineStyles.row}>
      {icon && !hideIcon && <Icon name={icon} size={iconSize} color={iconColor} />}
      <View style={[lineStyles.content, !isHideBorder && lineStyles.border]}>
        <View style={fixedRightView ? lineStyles.texts : lineStyles.shrinking}>
          {!!label && <Text style={labelStyle?.style}>{label}</Text>}
          {!!value && (
            <Text preset="App/Caption/12 - Regular" color={valueColor} style={valueStyle?.style}>
              {value}
            </Text>
          )}
        </View>
        <View style={!fixedRightView && lineStyles.texts}>{rightView}</View>
      </View>
    </Box>
  )
}

/**
 * The border belongs to `content`, not to `row`, so it starts after the icon: with the default
 * size of 20 that is 16 + 20 + 12 = 48 points from the left. `texts` goes to whichever side should
 * take the free width: the label side by default, the right end when `fixedRightView` is false,
 * with `shrinking` then on the labels.
 */
export const lineStyles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, paddingLeft: 16 },
  content: {
    ...commonStyle.flexRowCenterBetween,
    flex: 1,
    gap: 12,
    minHeight: dimensions.scale(52),
    paddingVertical: 8,
    paddingRight: 16,
  },
  border: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  texts: { flex: 1 },
  shrinking: { flexShrink: 1 },
})

import { isValidElement, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type Place = Pick<ViewStyle, 'top' | 'right' | 'bottom' | 'left' | 'width' | 'height' | 'opacity' | 'zIndex'>

type BadgeProps = Omit<ViewProps, 'style'> &
  Place & {
    type?: string
    text?: string | number
    /** What the badge sits on. */
    children?: ReactNode
    bgColor?: string
    style?: StyleProp<ViewStyle>
    containerStyle?: StyleProp<ViewStyle>
  }

/** A red dot on the corner of an icon, or with another type than "dot" a count: `<Badge type="count" text={12}>`. */
export function Badge({
  type = 'dot',
  text,
  children,
  bgColor = colors.red70,
  top,
  right,
  bottom,
  left,
  width,
  height,
  opacity,
  zIndex,
  style,
  containerStyle,
  ...rest
}: BadgeProps) {
  const hasText = text !== undefined && text !== null && text !== ''
  const place = { top: top || 0, right: right || (left === undefined ? -17 : undefined), bottom, left }
  return (
    <View style={[hasText ? styles.countBox : styles.dotBox, containerStyle]}>
      <View style={styles.corner}>
        {isValidElement(children) && children}
        <View
          {...rest}
          style={[
            styles.badge,
            { ...place, width, height, opacity, zIndex, backgroundColor: bgColor },
            type === 'dot' ? styles.dot : styles.count,
            style,
          ]}
        >
          {type !== 'dot' && hasText && (
            <Text preset="App/Caption/10 - Semi Bold" color={colors.baseWhite} numberOfLines={1}>
              {Number(text) > 999 ? '999+' : String(text).toUpperCase()}
            </Text>
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  countBox: { minHeight: 16, minWidth: 30 },
  dotBox: { minHeight: 10, minWidth: 10 },
  corner: { alignSelf: 'flex-start' },
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 10,
    minHeight: 10,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: colors.baseWhite,
  },
  dot: { width: 8, height: 8 },
  count: { paddingHorizontal: 6 },
})

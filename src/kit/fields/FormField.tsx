import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'

/** Fields stacked as "first", "middle" and "last" look like one card with lines between them. */
export type FieldPosition = 'single' | 'first' | 'middle' | 'last'

export type FormFieldProps = {
  position?: FieldPosition
  /** Small, over the value. Leave it out while an empty field shows its name in place of the value. */
  label?: ReactNode
  isRequired?: boolean
  isFocused?: boolean
  disabled?: boolean
  error?: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The frame of one row of a form. */
export function FormField({
  position = 'single',
  label,
  isRequired,
  isFocused,
  disabled,
  error,
  onPress,
  style,
  contentStyle,
  children,
}: FormFieldProps) {
  const isFirst = position === 'single' || position === 'first'
  const isLast = position === 'single' || position === 'last'
  const labelColor = isFocused ? colors.labels.accent : error ? colors.labels.negative : colors.text.tertiary
  const Content = onPress ? Pressable : View
  return (
    <View style={[styles.box, disabled && styles.disabled, commonStyle.getExtendRadiusStyle(isFirst, isLast), style]}>
      <Content {...(onPress && { onPress, disabled })} style={[styles.content, !isLast && styles.line, contentStyle]}>
        {typeof label === 'string' && label ? (
          <Text preset="App/Caption/12 - Regular" color={labelColor}>
            {label}
            {isRequired && <Text preset="App/Caption/12 - Regular" color={colors.red} text=" *" />}
          </Text>
        ) : (
          label || null
        )}
        {children}
        {typeof error === 'string' && error ? (
          <Text preset="App/Caption/12 - Regular" color={colors.labels.negative} text={error} />
        ) : (
          error || null
        )}
      </Content>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { backgroundColor: colors.background.primary, paddingLeft: 16 },
  disabled: { backgroundColor: colors.background.tertiary },
  content: {
    minWidth: dimensions.width / 2,
    flexGrow: 1,
    flexShrink: 1,
    gap: 4,
    paddingRight: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  line: { borderBottomColor: colors.background.secondary },
})

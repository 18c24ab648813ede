import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from '../buttons/Button'
import { Icon, iconNamed } from '../icons/Icon'
import { Text, type TextPreset } from '../text/Text'
import { borderRadius, colors, commonStyle, dimensions, topShadow } from '../tokens'

type SectionMessageProps = {
  info?: ReactNode
  preset?: TextPreset
  color?: string
  background?: string
  leftIcon?: ReactNode
  closable?: boolean
  onClose?: () => void
  actions?: ButtonProps[]
  isHideShadow?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** A notice inside a page. `leftIcon` is the name of an icon or an element. */
export const SectionMessage = ({
  info,
  preset = 'App/Body/14 - Regular',
  color = colors.labels.primary,
  background = colors.background.primary,
  leftIcon,
  closable,
  onClose,
  actions = [],
  isHideShadow,
  containerStyle,
}: SectionMessageProps) => (
  <View style={[styles.box, { backgroundColor: background }, !isHideShadow && topShadow.lg, containerStyle]}>
    <View style={styles.message}>
      <View style={styles.info}>
        {typeof leftIcon === 'string'
          ? leftIcon && <Icon name={iconNamed(leftIcon)} size={24} color={color} />
          : leftIcon}
        {typeof info === 'string' ? <Text preset={preset} color={color} style={styles.text} text={info} /> : info}
      </View>
      {closable && <Icon name="x_close" size={24} aria-label="Đóng" onPress={() => onClose?.()} />}
    </View>
    {actions.length > 0 && (
      <View style={styles.actions}>
        {actions.map((action, index) => (
          <Button key={index} {...action} />
        ))}
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  box: {
    width: dimensions.width_32,
    borderRadius: borderRadius.element,
    paddingHorizontal: 16,
    paddingVertical: 12,
    gap: 16,
  },
  message: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  info: { ...commonStyle.rowCenter, gap: 12, flexShrink: 1 },
  text: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap', gap: 12 },
})

import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

type LineProps = {
  value?: string
  icon?: IconName
  rightView?: ReactNode
  /** The right end keeps its width however long the label is. */
  fixedRightView?: boolean
  style?: StyleProp<ViewStyle>
}

/** A label with something at its right end. */
export const Line = ({ value, icon, rightView, fixedRightView = true, style }: LineProps) => (
  <View style={[styles.row, style]}>
    {icon && <Icon name={icon} size={20} color={colors.labels.tertiary} />}
    <Text style={styles.label} text={value} />
    <View style={!fixedRightView && styles.shrinking}>{rightView}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
  label: { flex: 1 },
  shrinking: { flexShrink: 1 },
})

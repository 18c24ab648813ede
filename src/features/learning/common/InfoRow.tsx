import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type InfoRowProps = {
  icon?: IconName | ReactElement
  label: string
  /** Nothing reads as "-". */
  value?: string | number | null
  color?: string
  /** Brings an arrow. */
  onPress?: () => void
  /** In place of the value: a chip, a person. */
  children?: ReactNode
}

/** One fact of a subject, class or exam: its icon, and its label over its value. */
export function InfoRow({ icon, label, value, color, onPress, children }: InfoRowProps) {
  const Box = onPress ? Pressable : View
  const text = value === undefined || value === null || value === '' ? '-' : String(value)
  return (
    <Box {...(onPress && { onPress })} style={styles.row}>
      {!!icon && (
        <View style={styles.icon}>
          {typeof icon === 'string' ? <Icon name={icon} size={20} color={colors.labels.tertiary} /> : icon}
        </View>
      )}
      <View style={styles.texts}>
        <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={label} />
        {children ?? <Text color={color} style={styles.value} text={text} />}
      </View>
      {onPress && <Icon name="chevron_right" color={colors.labels.tertiary} />}
    </Box>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 10 },
  icon: { ...commonStyle.center, minWidth: 24 },
  texts: { flex: 1, gap: 2 },
  value: { fontWeight: '500' },
})

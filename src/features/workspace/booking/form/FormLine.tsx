import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type FormLineProps = {
  icon: IconName
  title: string
  /** Stands in black under the title. */
  value?: string
  /** Stands in grey while there is no value. */
  missing?: string
  /** It can't be saved without a value. */
  isWanted?: boolean
  /** Brings an arrow: something opens. */
  onPress?: () => void
  isLast?: boolean
  /** In place of the value. */
  children?: ReactNode
}

/** One field of the form. */
export function FormLine({ icon, title, value, missing, isWanted, onPress, isLast, children }: FormLineProps) {
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress })} style={[styles.line, !isLast && styles.ruled]}>
      <View style={styles.icon}>
        <Icon name={icon} size={20} color={colors.labels.tertiary} />
      </View>
      <View style={styles.texts}>
        <Text color={colors.text.tertiary} text={title} />
        {children || (
          <Text
            preset="App/Body/16 - Regular"
            color={value ? undefined : isWanted ? colors.labels.negative : colors.text.tertiary}
            text={value || missing}
          />
        )}
      </View>
      {onPress && <Icon name="chevron_down" size={20} color={colors.labels.tertiary} />}
    </Box>
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, minHeight: 80, marginHorizontal: 16, paddingVertical: 12 },
  ruled: { borderBottomWidth: 1, borderBottomColor: settingApp.lineColor },
  icon: { width: 40 },
  texts: { flex: 1, gap: 4 },
})

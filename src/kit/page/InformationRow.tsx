import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors } from '../tokens'

type InformationRowProps = {
  label: string
  /** Nothing reads as "-". */
  text?: string | number | null
  icon?: IconName
  onPress?: () => void
  /** In place of the text. */
  children?: ReactNode
}

/** One fact of a record: `<InformationRow label="Mã nhân viên" text={userId} />`. A long text goes under its label. */
export function InformationRow({ label, text, icon, onPress, children }: InformationRowProps) {
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress })} style={styles.row}>
      {icon && <Icon name={icon} size={20} color={colors.labels.tertiary} />}
      <View style={styles.content}>
        <Text color={colors.labels.tertiary} text={label} />
        {children ?? (
          <Text selectable={!onPress} style={styles.text}>
            {text === undefined || text === null || text === '' ? '-' : text}
          </Text>
        )}
      </View>
    </Box>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 24 },
  text: { flexShrink: 1, fontWeight: '500' },
})

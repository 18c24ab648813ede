import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatNumber } from '@/core/text/formatNumber'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type AmountRowProps = { title: string; caption?: string; amount?: number; isLast?: boolean; onPress?: () => void }

/** One line of a payslip; with an arrow where it opens something. */
export function AmountRow({ title, caption, amount, isLast, onPress }: AmountRowProps) {
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress })} style={[styles.row, !isLast && styles.lined]}>
      <View style={styles.texts}>
        <Text text={title} />
        {!!caption && <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={caption} />}
      </View>
      {amount !== undefined && (
        <Text color={amount < 0 ? colors.red : undefined} style={styles.amount} text={formatNumber(amount)} />
      )}
      {onPress && <Icon name="chevron_right" size={20} color={colors.gray50} />}
    </Box>
  )
}

/** What a page of details is about, over a grey separator. */
export const Subject = ({ title, caption, children }: { title: string; caption: string; children?: ReactNode }) => (
  <View style={styles.subject}>
    <View style={styles.texts}>
      <Text role="heading" preset="App/Heading/H2" text={title} />
      <Text color={colors.labels.tertiary} text={caption} />
    </View>
    {children}
  </View>
)

export const page = StyleSheet.create({ inset: { paddingHorizontal: 16 } })

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, minHeight: 48, paddingVertical: 8, gap: 8 },
  lined: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  texts: { flex: 1 },
  amount: { ...commonStyle.evenDigits, fontWeight: '500' },
  subject: {
    ...commonStyle.rowCenter,
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 8,
    borderBottomColor: colors.background.secondary,
  },
})

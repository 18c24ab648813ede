import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { MonthIncome } from '@/services/hr/salary'
import { monthOfPeriod } from './ranges'

const tallest = 72

/** Up to twelve months at a glance, the best one in full blue. The rows beneath say the same in words. */
export function MonthBars({ months }: { months: MonthIncome[] }) {
  const shown = months.slice(0, 12).reverse()
  const most = Math.max(...shown.map(({ total }) => Number(total) || 0))
  if (shown.length < 2 || most <= 0) return null
  return (
    <View aria-hidden style={styles.chart}>
      {shown.map(({ salaryPeriodId, fromDate, total }) => {
        const amount = Number(total) || 0
        const height = Math.max(2, (amount / most) * tallest)
        return (
          <View key={salaryPeriodId} style={styles.column}>
            {shown.length <= 7 && <Label text={`${(amount / 1e6).toFixed(1)} tr`} />}
            <View style={[styles.bar, { height }, amount === most && styles.best]} />
            <Label text={`T${monthOfPeriod(fromDate).month() + 1}`} />
          </View>
        )
      })}
    </View>
  )
}

/** As wide as a column lets it be. */
const Label = ({ text }: { text: string }) => <Text maxFontSizeMultiplier={1.1} style={styles.label} text={text} />

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'flex-end', paddingVertical: 12 },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  bar: { width: '60%', maxWidth: 32, borderRadius: 6, backgroundColor: colors.blue20 },
  best: { backgroundColor: colors.blue },
  label: { fontSize: 11, color: colors.labels.tertiary },
})

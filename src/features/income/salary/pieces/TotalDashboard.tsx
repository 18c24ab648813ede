import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Motion } from '@/kit/Motion'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'
import type { CurrentIncome } from '@/services/hr/salary'
import { formatMoney } from '../money'
import { Money } from './Money'

const width = dimensions.width_32
const height = width * 0.38

const periodWord = ({ fromDate, toDate, monthName }: CurrentIncome) =>
  dayjs().isAfter(fromDate) && dayjs().isBefore(toDate) ? 'tháng này' : monthName

/** What the running period has brought so far. */
export const TotalDashboard = ({ currentIncomes: income }: { currentIncomes?: CurrentIncome }) => (
  <View style={styles.card}>
    <View style={styles.picture}>{Svg_v2.image_salary(width, height)}</View>
    <Text color={colors.blue} style={styles.title} text={`Thu nhập ${income ? periodWord(income) : ''} tạm tính`} />
    <ItemTotalAnimate total={Math.round(income?.total ?? 0)} />
    <Text
      color={colors.labels.tertiary}
      style={styles.time}
      text={`Cập nhật lúc: ${formatLocalTime(income?.lastRun, 'DD/MM HH:mm', true)}`}
    />
  </View>
)

/** Hidden for a second, then easing in over the last 200 ms. */
const appear = { '0%': { opacity: 0 }, '83%': { opacity: 0 }, '92%': { opacity: 0.3 }, '100%': { opacity: 1 } }

const ItemTotalAnimate = ({ total }: { total: number }) => (
  <Motion key={total} frames={appear} duration={1200}>
    <Money isLarge money={formatMoney(total)} style={styles.amount} />
  </Motion>
)

const styles = StyleSheet.create({
  card: {
    ...commonStyle.center,
    ...topShadow.lg,
    width,
    minHeight: height,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: '#EAF2FF',
  },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 12, overflow: 'hidden' },
  title: { fontWeight: '500' },
  amount: { color: colors.blue },
  time: { fontSize: 12, fontWeight: '500' },
})

/*
 * Shows the head of the timesheet: hour totals in four coloured tiles, then counters for lateness,
 * early leaving and leave days. The two halves have separate sources: the tiles read totals as
 * delivered, while the counters are computed by countersOf from the records and the period. The
 * card therefore still shows its counters when the totals are missing.
 */
import { StyleSheet, View } from 'react-native'
import { formatLocalTime } from '@/core/time/formatTime'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { TimeWorking, WorkingTotals } from '@/services/hr/attendance/ownTime'
import type { Period } from '@/services/hr/attendance/shift'
import { countersOf } from './counters'

/**
 * Each key names a field of WorkingTotals, and "as const" keeps it a literal type, so that
 * totals[key] type-checks.
 */
const tiles = [
  { key: 'totalActualTimekeepings', name: 'Thực tế', color: colors.blue70, backgroundColor: colors.blue10 },
  { key: 'totalApproveTimekeeping', name: 'Đã duyệt', color: colors.green80, backgroundColor: colors.green10 },
  { key: 'totalWaitingTimeKeeping', name: 'Chờ duyệt', color: colors.orange100, backgroundColor: colors.orange20 },
  { key: 'totalRejectTimeKeeping', name: 'Từ chối', color: colors.red80, backgroundColor: colors.red10 },
] as const

type SummaryProps = { period: Period; records: TimeWorking; totals?: WorkingTotals }

/** The hours of a period, and how often somebody was late, left early or was on leave. */
export function Summary({ period, records, totals }: SummaryProps) {
  // The day counts are undefined when an approved leave has no payType, and Counter then shows a
  // dash. The social insurance row appears only for a count other than zero, so neither an unknown
  // nor a zero count brings it up.
  const { late, early, paid, unpaid, socialInsurance } = countersOf(records, period)
  // A total of 7.5 reads "7.5h" and one of 8 reads "8.0h". Zero and missing both read "0h", so the
  // message under the tiles is what tells absent totals from a period without hours.
  return (
    <Card title={[period.fromDate, period.toDate].map(day => formatLocalTime(day, 'L', true)).join(' - ')}>
      <View style={styles.tiles}>
        {tiles.map(({ key, name, color, backgroundColor }) => (
          <View key={key} style={[styles.tile, { backgroundColor }]}>
            <Text
              preset="App/Heading/H3"
              maxFontSizeMultiplier={1.2}
              color={color}
              text={`${totals?.[key] ? totals[key].toFixed(1) : 0}h`}
            />
            <Text preset="App/Caption/12 - Regular" color={color} style={styles.label} text={name} />
          </View>
        ))}
      </View>
      {!totals && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.negative}
          text="Chưa tải được tổng giờ công. Kéo xuống để thử lại."
        />
      )}
      <View style={styles.counters}>
        <Counter icon="clock_snooze" name="Số lần chấm công trễ" count={late} />
        <Counter icon="clock_fast_forward" name="Số lần kết ca sớm" count={early} />
        <Counter icon="calendar_check" name="Số ngày nghỉ có lương" count={paid} />
        <Counter icon="calendar_minus" name="Số ngày nghỉ không lương" count={unpaid} />
        {!!socialInsurance && <Counter icon="shield_plus" name="Số ngày nghỉ BHXH" count={socialInsurance} />}
      </View>
    </Card>
  )
}

/**
 * Half days make fractions: 1.5 becomes "1.50" through toFixed and "1.5" again through Number,
 * which drops the trailing zeros. Zero is a known count and shows as "0", not as a dash.
 */
const Counter = ({ icon, name, count }: { icon: IconName; name: string; count?: number }) => (
  <View style={styles.counter}>
    <View style={styles.round}>
      <Icon name={icon} size={16} color={colors.blue} />
    </View>
    <Text color={colors.text.secondary} style={styles.name} text={name} />
    <Text
      preset="App/Body/14 - Semi Bold"
      style={commonStyle.evenDigits}
      text={count === undefined ? '-' : String(Number(count.toFixed(2)))}
    />
  </View>
)

/**
 * The radius of 14 is half the side of 28, which makes the icon's background a circle.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 6, paddingBottom: 6 },
  tile: { flex: 1, alignItems: 'center', paddingVertical: 10, borderRadius: borderRadius.element },
  label: { textAlign: 'center' },
  counters: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  counter: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 4 },
  round: { ...commonStyle.center, width: 28, height: 28, borderRadius: 14, backgroundColor: colors.blue10 },
  name: { flex: 1 },
})

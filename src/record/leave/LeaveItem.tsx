import { StyleSheet, View } from 'react-native'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { LeaveFull } from '@/services/hr/attendance/ownTime'
import { leaveLook } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'

const neutral = { fill: colors.gray20, ink: colors.text.secondary, edge: colors.gray30 }

type LeaveItemProps = {
  item: { leaveDay?: Pick<LeaveFull, 'leaveTypeCode' | 'leaveTypeName' | 'from' | 'to' | 'status'> }
}

/** Marks a time frame of a day on which the employee is on leave. */
export function LeaveItem({ item: { leaveDay } }: LeaveItemProps) {
  if (!leaveDay) return null
  const { from, to } = shownTimes(leaveDay)
  const { fill, ink, edge } = leaveLook(leaveDay.status)?.frame ?? neutral
  return (
    <View style={[styles.card, { backgroundColor: fill, borderColor: edge }]}>
      <Text color={ink} numberOfLines={1} style={styles.code} text={leaveDay.leaveTypeCode || leaveDay.leaveTypeName} />
      <Text color={ink} numberOfLines={1} text={`${formatTime(from, 'LT')} - ${formatLocalTime(to, 'LT')}`} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...commonStyle.center, height: 70, width: '100%', borderRadius: 5, borderWidth: 1 },
  code: { fontSize: 18, fontWeight: '600' },
})

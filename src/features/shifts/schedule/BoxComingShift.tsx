import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, topShadow } from '@/kit/tokens'
import type { ScheduleEvent } from '../shared/scheduleEvent'
import { comingShiftOf } from './scheduleDays'

/** Floats over the schedule in the hour before a shift, until it is closed. */
export function BoxComingShift({ events, onCheckIn }: { events: ScheduleEvent[]; onCheckIn: () => void }) {
  const [now, setNow] = useState(Date.now)
  const [closedStart, setClosedStart] = useState<number>()
  useEffect(() => {
    const tick = () => setNow(Date.now())
    const timer = setInterval(tick, 60_000)
    // While a phone sleeps, timers stand still.
    const stopListening = onVisibilityChange(tick)
    return () => {
      clearInterval(timer)
      stopListening()
    }
  }, [])
  const shift = comingShiftOf(events, now)
  if (!shift || +shift.startDate === closedStart) return null
  const [start, end] = [shift.startDate, shift.endDate].map(time => dayjs(time).format('HH:mm'))
  return (
    <View style={styles.box}>
      <View style={styles.texts}>
        <Text color="#021337" style={styles.strong} text={`Ca ${start} - ${end}`} />
        <Text color="#4E5A73" text={`Bắt đầu sau ${start}`} />
      </View>
      <Pressable onPress={onCheckIn}>
        <Text color="#2161CC" style={styles.strong} text="Chấm công" />
      </Pressable>
      <BarButton icon="x_close" aria-label="Ẩn nhắc ca" size={50} onPress={() => setClosedStart(+shift.startDate)} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    ...commonStyle.rowCenter,
    ...topShadow.xxl,
    position: 'absolute',
    // A quarter of the screen, with the header above this page.
    top: '15%',
    left: 15,
    right: 15,
    minHeight: 64,
    paddingLeft: 16,
    borderRadius: 8,
    backgroundColor: colors.background.primary,
  },
  texts: { flex: 1 },
  strong: { fontSize: 16, fontWeight: '500' },
})

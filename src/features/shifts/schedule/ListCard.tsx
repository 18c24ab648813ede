import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { borderRadius, commonStyle } from '@/kit/tokens'
import { getTypeNameHolidayAndLeave } from '@/services/hr/attendance/schedule'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import { cardContent } from '../shared/cardContent'
import { Band, bandHeight, DayOffPicture, Hours, Marks } from '../shared/cardParts'
import { isDayOff } from '../shared/eventHours'
import { boxStyle, openShiftDetail } from '../shared/eventLook'
import type { ScheduleEvent } from '../shared/scheduleEvent'

const small = commonStyle.caption_12_Regular
const title = commonStyle.body_14_Emphasized
const [barHeight, dayOffHeight, inset] = [24, 56, 8]

/** Every line of a card is one line high, so the list knows where a day lies without drawing those before it. */
export function cardHeight(event: ScheduleEvent, areas: WorkingArea[] | undefined, fontScale: number) {
  if (isDayOff(event)) return dayOffHeight
  const content = cardContent(event, 'list', areas)
  if (!content) return Math.max(barHeight, small.lineHeight * fontScale)
  const { band, heading, area, night, clocked, approvedHours, refusal } = content
  const lines = 1 + [heading, area, night, clocked, approvedHours, refusal].filter(Boolean).length
  // With the padding of the hours, and a border.
  return (band ? bandHeight : 0) + 2 * inset + 8 + (title.lineHeight + lines * small.lineHeight) * fontScale
}

type ListCardProps = { event: ScheduleEvent; areas?: WorkingArea[]; height: number }

export function ListCard({ event, areas, height }: ListCardProps) {
  const frame = [styles.card, { minHeight: height, backgroundColor: event.color }, boxStyle(event)]
  if (isDayOff(event))
    return (
      <View style={[frame, commonStyle.center]}>
        <DayOffPicture />
        <Text color="#101828" style={styles.medium} text="NGÀY NGHỈ" />
      </View>
    )
  const content = cardContent(event, 'list', areas)
  if (!content) return <Bar event={event} />

  const { ink, band, heading, time, area, night, clocked, approvedHours, refusal } = content
  const line = { numberOfLines: 1, style: [small, { color: ink }] }
  const faded = [small, { color: `${ink}99` }]
  return (
    <Pressable onPress={() => openShiftDetail(event)} style={frame}>
      {band && <Band {...band} />}
      <View style={styles.inset}>
        {!!heading && <Text style={[title, { color: ink }]} text={heading} />}
        <View style={commonStyle.flexRowCenterBetween}>
          <Text style={heading ? faded : [title, { color: ink }]} text={time} />
          <Marks content={content} size={16} />
        </View>
        {!!area && <Text {...line} text={area} />}
        <Hours content={content} style={small} />
        {night && <Text {...line} text={night} />}
        {clocked && (
          <Text {...line}>
            <Text style={faded} text="Chấm vào: " />
            {clocked.checkIn}
            <Text style={faded} text=" / Chấm ra: " />
            {clocked.checkOut}
          </Text>
        )}
        {!!approvedHours && (
          <Text {...line}>
            <Text style={faded} text="Giờ được duyệt: " />
            {approvedHours}
          </Text>
        )}
        {!!refusal && (
          <Text {...line}>
            <Text style={[small, styles.reason]} text="Lý do từ chối: " />
            {refusal}
          </Text>
        )}
      </View>
    </Pressable>
  )
}

/** A leave or a holiday. It stands on its first day, and names its last. */
function Bar({
  event: { type, color, startDate, endDate, employeeLeaveFull, shiftInformation },
}: {
  event: ScheduleEvent
}) {
  const { text, color: ink } = getTypeNameHolidayAndLeave(type)
  const name = employeeLeaveFull
    ? ['Nghỉ phép', employeeLeaveFull.shiftName].filter(Boolean).join(' · ')
    : shiftInformation?.typeShiftName
  const lastDay = dayjs(+endDate - 1)
  const until = lastDay.isAfter(startDate, 'day') && `đến ${lastDay.format('DD/MM')}`
  return (
    <View style={[styles.bar, { backgroundColor: color }]}>
      <Text numberOfLines={1} style={[small, styles.medium, styles.name, { color: ink }]} text={name} />
      <Text
        style={[small, { color: ink }]}
        text={employeeLeaveFull ? [text, until].filter(Boolean).join(', ') : until || text}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: borderRadius.element, overflow: 'hidden' },
  inset: { paddingVertical: inset, paddingHorizontal: 10 },
  bar: { ...commonStyle.rowCenter, gap: 8, minHeight: barHeight, paddingHorizontal: 10, borderRadius: 6 },
  name: { flex: 1 },
  medium: { fontWeight: '500' },
  reason: { color: '#FDA19E' },
})

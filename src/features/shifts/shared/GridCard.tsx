import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import { cardContent } from './cardContent'
import { Band, DayOffPicture, Hours, Marks } from './cardParts'
import { isDayOff } from './eventHours'
import type { ScheduleEvent } from './scheduleEvent'

type GridCardProps = {
  event: ScheduleEvent
  listAreaWorkingSetting?: WorkingArea[]
  /** For the store's week: bold times, and nothing under the hours. */
  isCompact?: boolean
}

/** The inside of an event's box on a grid. */
export const GridCard = memo(({ event, listAreaWorkingSetting, isCompact }: GridCardProps) => {
  if (isDayOff(event))
    return (
      <View style={[styles.inset, styles.filling, !isCompact && commonStyle.center]}>
        <DayOffPicture />
        <Text style={[styles.dayOff, isCompact ? styles.medium : styles.centred]} text="NGÀY NGHỈ" />
      </View>
    )
  const content = cardContent(event, isCompact ? 'compact' : 'full', listAreaWorkingSetting)
  if (!content) return null
  const { ink, band, heading, time, area, isNight, clocked, refusal, note, isNoteFaded } = content
  const plain = [small, { color: ink }]
  const figures = isCompact && !heading ? commonStyle.caption_10_Emphasized : small
  return (
    <>
      {band && <Band {...band} />}
      <View style={styles.inset}>
        {!!heading && <Text style={plain} text={heading} />}
        <Text style={[figures, { color: heading && isCompact ? '#02133799' : ink }]} text={time} />
        {!!area && <Text style={[figures, { color: ink }]} text={area} />}
        <Hours content={content} style={figures} />
        {isNight && <Text style={[plain, styles.night]} text="*Ca qua đêm" />}
        <Marks content={content} size={12} />
        {clocked && (
          <>
            <Text style={[plain, styles.faded, styles.below]} text="Chấm vào" />
            <Text style={plain} text={clocked.checkIn} />
            <Text style={[plain, styles.faded, styles.below]} text="Chấm ra" />
            <Text style={plain} text={clocked.checkOut} />
          </>
        )}
        {!!refusal && (
          <>
            <Text style={[small, styles.below, styles.reason]} text="Lý do" />
            <Text style={plain} text={refusal} />
          </>
        )}
        {!!note && <Text style={[plain, styles.below, isNoteFaded && styles.faded]} text={note} />}
      </View>
    </>
  )
})

const small = commonStyle.caption_10_Regular
const styles = StyleSheet.create({
  // Three points on a page of three; in a week's narrow column a time would break in two with as many.
  inset: { paddingVertical: 4, paddingHorizontal: '3%' },
  filling: { flexGrow: 1 },
  dayOff: { ...small, color: '#021337' },
  medium: { fontWeight: '500' },
  centred: { textAlign: 'center' },
  night: { marginTop: 8 },
  below: { marginTop: 5 },
  faded: { opacity: 0.6 },
  reason: { color: '#FDA19E' },
})

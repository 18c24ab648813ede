import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Text, type TextProps } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import { cardContent } from './cardContent'
import { Band, DayOffPicture, Hours, Marks } from './cardParts'
import { isDayOff } from './eventHours'
import type { ScheduleEvent } from './scheduleEvent'

export type CardSize = {
  /** For the store's week: bold times, and nothing under the hours. */
  isCompact?: boolean
  /** For a column of the own week, about one word wide. */
  isNarrow?: boolean
}
type GridCardProps = CardSize & { event: ScheduleEvent; listAreaWorkingSetting?: WorkingArea[] }

/** The inside of an event's box on a grid. */
export const GridCard = memo(({ event, listAreaWorkingSetting, isCompact, isNarrow }: GridCardProps) => {
  if (isDayOff(event))
    return (
      <View style={[styles.inset, styles.filling, !isCompact && commonStyle.center]}>
        <DayOffPicture />
        <Text style={[styles.dayOff, isCompact ? styles.medium : styles.centred]} text="NGÀY NGHỈ" />
      </View>
    )
  const content = cardContent(event, isCompact ? 'compact' : 'full', listAreaWorkingSetting)
  if (!content) return null
  const { ink, band, heading, time, area, night, clocked, refusal, note, isNoteFaded } = content
  const small = isNarrow ? styles.tight : regular
  const [Line, Prose] = isNarrow ? [Fitting, WholeWords] : [Text, Text]
  const plain = [small, { color: ink }]
  const figures = isCompact && !heading ? commonStyle.caption_10_Emphasized : small
  return (
    <>
      {band && <Band {...band} isNarrow={isNarrow} />}
      <View style={[styles.inset, isNarrow && styles.narrow]}>
        {!!heading && <Line style={plain} text={heading} />}
        <Line style={[figures, { color: heading && isCompact ? '#02133799' : ink }]} text={time} />
        {!!area && <Prose style={[figures, { color: ink }]} text={area} />}
        <Hours content={content} style={figures} />
        {night && <Line style={[plain, styles.night]} text={night} />}
        <Marks content={content} size={12} />
        {clocked && (
          <>
            <Line style={[plain, styles.faded, styles.below]} text="Chấm vào" />
            <Line style={plain} text={clocked.checkIn} />
            <Line style={[plain, styles.faded, styles.below]} text="Chấm ra" />
            <Line style={plain} text={clocked.checkOut} />
          </>
        )}
        {!!refusal && (
          <>
            <Line style={[small, styles.below, styles.reason]} text="Lý do" />
            <Prose style={plain} text={refusal} />
          </>
        )}
        {!!note && (
          <View style={styles.below}>
            <Prose style={[plain, isNoteFaded && styles.faded]} text={note} />
          </View>
        )}
      </View>
    </>
  )
})

/** Larger letters would break a time in two. */
const Fitting = (props: TextProps) => <Text maxFontSizeMultiplier={1.3} {...props} />

/** A word that is wider than the box ends in dots; a plain text would carry its last letters to the next line. */
const WholeWords = ({ text, style }: { text: string; style: StyleProp<TextStyle> }) => (
  <View style={styles.words}>
    {text
      .trim()
      .split(/\s+/)
      .map((word, place) => (
        <Fitting key={place} numberOfLines={1} style={[style, styles.word]} text={word} />
      ))}
  </View>
)

const regular = commonStyle.caption_10_Regular
const styles = StyleSheet.create({
  // Three points on a page of three; in a week's narrow column a time would break in two with as many.
  inset: { paddingVertical: 4, paddingHorizontal: '3%' },
  narrow: { paddingHorizontal: 2 },
  tight: { ...regular, letterSpacing: -0.3 },
  words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 2.5 },
  word: { maxWidth: '100%' },
  filling: { flexGrow: 1 },
  dayOff: { ...regular, color: '#021337' },
  medium: { fontWeight: '500' },
  centred: { textAlign: 'center' },
  night: { marginTop: 8 },
  below: { marginTop: 5 },
  faded: { opacity: 0.6 },
  reason: { color: '#FDA19E' },
})

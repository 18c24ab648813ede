/*
 * Draws a session as a card with its number, forms of study, status, subject and time, and a line
 * on the learner's attendance where records are given. The status comes from the session's dates
 * unless the class is cancelled, and the attendance from the record that matches the session's id.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate, formatWeekDay } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import type { ClassAttendance, ClassroomSchedule } from '@/services/ic/learning/classroom'
import { attendanceOf, checkClassStatus } from './classRules'
import { onFormatDateHour } from './rules'
import { StatusChip } from './StatusChip'
import { classType } from './statuses'

type ItemScheduleProps = {
  item: ClassroomSchedule
  /** The learner's records. Those who don't attend the class have none, and get no line about it. */
  attendances?: ClassAttendance[] | null
  width?: number
  /** Among the sessions of several classes: it names its own. */
  shortItem?: boolean
  /** Its class is. */
  isCancelled?: boolean
  /**
   * Without it the card is a plain view that can't be pressed. The card is memoised, so a handler
   * that changes on each render makes it draw again.
   */
  onItemPress?: (item: ClassroomSchedule) => void
}

/** One session of a class. */
export const ItemSchedule = memo((props: ItemScheduleProps) => {
  // The session's own records step in only when the prop is undefined. Passing null hides the
  // attendance line, while an empty list shows it as not attended.
  const { item, attendances = item.attendances, width, shortItem, isCancelled, onItemPress } = props
  const { scheduleId, ordering, fromDate, toDate, subject, classroomName, typeStudyForm } = item
  const attended = attendanceOf(attendances, scheduleId)
  const day = `${formatWeekDay(fromDate)}, ${formatDate(fromDate, 'DD/MM/YYYY')}`
  // The day is that of the start, and the end adds just its hour, as in "08:00 - 10:00". Without a
  // start there is a dash.
  const time = fromDate ? `${day} · ${formatDate(fromDate, 'HH:mm')} - ${formatDate(toDate, 'HH:mm')}` : '-'
  // Keys that the table doesn't know are skipped. If nothing is left, the title is the session
  // number alone, without a trailing dot.
  const forms = typeStudyForm?.flatMap(key => classType[key]?.label ?? []).join(', ')
  const Box = onItemPress ? Pressable : View
  // The status handed to the chip replaces the session's own: 1 reads as cancelled, and 0 leaves
  // it to the dates. A session from 8:00 to 10:00 is in progress at 9:00 and ended from 10:00 on.
  return (
    <Box {...(onItemPress && { onPress: () => onItemPress(item) })} style={[styles.card, { width }]}>
      <View style={styles.top}>
        <Text style={styles.number} numberOfLines={1}>
          {[`Tiết ${ordering ?? ''}`, forms].filter(Boolean).join(' · ')}
        </Text>
        <StatusChip status={checkClassStatus({ ...item, status: Number(!!isCancelled) })} />
      </View>
      <Text preset="App/Heading/H3" numberOfLines={shortItem ? 1 : 2} text={subject?.name} />
      {shortItem && <Text color={colors.labels.tertiary} numberOfLines={1} text={classroomName} />}
      <Text color={colors.labels.secondary} text={time} />
      {attendances && (
        <View style={styles.attendance}>
          <Icon name="check_circle" size={24} color={attended ? colors.green60 : '#D9DCE1'} />
          <Text
            color={attended ? colors.labels.success : colors.labels.tertiary}
            text={attended ? onFormatDateHour(attended.updatedAt) || 'Đã điểm danh' : 'Chưa điểm danh'}
          />
        </View>
      )}
    </Box>
  )
})

const styles = StyleSheet.create({
  card: { gap: 4, padding: 16, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite, ...topShadow.sm },
  top: { ...commonStyle.flexRowCenterBetween, gap: 8 },
  number: { ...commonStyle.caption_12_Emphasized, flex: 1, color: colors.labels.tertiary },
  attendance: {
    ...commonStyle.rowCenter,
    gap: 8,
    marginTop: 8,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
})

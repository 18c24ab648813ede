import { Fragment, memo, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { FlatList, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { useToday } from '@/kit/dates/useToday'
import { EndSpace } from '@/kit/page/EndSpace'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { getFormattedDate } from '@/kit/timeGrid/days'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import type { ScheduleEvent } from '../shared/scheduleEvent'
import { cardHeight, ListCard } from './ListCard'
import { type DayGroup, groupByDay } from './scheduleDays'

type ScheduleCalendarProps = Pick<ScrollViewProps, 'refreshControl'> & {
  events: ScheduleEvent[]
  areas?: WorkingArea[]
  /** Each new one of these brings its day to the top. */
  wanted: { day: string }
  /** Hears the first day in sight. It must stay the same function. */
  onDayShown: (day: string) => void
}

const [gap, padding] = [8, 10]
const viewability = { itemVisiblePercentThreshold: 20 }

type PlacedDay = DayGroup & { heights: number[]; length: number; offset: number }

function placeDays(groups: DayGroup[], areas: WorkingArea[] | undefined, fontScale: number) {
  let end = 0
  return groups.map((group): PlacedDay => {
    const heights = group.events.map(event => cardHeight(event, areas, fontScale))
    const cards = heights.reduce((sum, height) => sum + height + gap, -gap)
    const length = Math.ceil(Math.max(cards, 62 * fontScale)) + 2 * padding
    end += length
    return { ...group, heights, length, offset: end - length }
  })
}

/** The schedule as a list of days. */
export function ScheduleCalendar({ events, areas, wanted, onDayShown, refreshControl }: ScheduleCalendarProps) {
  const fontScale = useFontScale()
  const today = useToday()
  const days = useMemo(() => placeDays(groupByDay(events, today), areas, fontScale), [events, today, areas, fontScale])
  const list = useRef<FlatList<PlacedDay>>(null)
  const [firstIndex] = useState(() => {
    const { offset, length } = days.at(-1)!
    // The toolkit draws the days before this one once the list has scrolled to it, which a short one can't.
    if (offset + length < dimensions.windowHeight) return 0
    const index = days.findIndex(({ day }) => day >= wanted.day)
    return index < 0 ? days.length - 1 : index
  })
  const [onViewable] = useState(() => ({ viewableItems }: { viewableItems: { key: string }[] }) => {
    if (viewableItems[0]) onDayShown(viewableItems[0].key)
  })

  const top = useRef(0)
  const last = useRef<{ wanted: object; days: PlacedDay[] }>(undefined)
  const place = useEffectEvent(() => {
    const before = last.current
    last.current = { wanted, days }
    // Days that only load anew leave what people are reading where it is.
    const read = before?.wanted === wanted && top.current > 0 && before.days.findLast(day => day.offset <= top.current)
    if (read) {
      const moved = (days.find(({ day }) => day >= read.day) ?? read).offset - read.offset
      if (moved) list.current?.scrollToOffset({ offset: top.current + moved, animated: false })
      return
    }
    const found = days.find(({ day }) => day === wanted.day)
    const animated = !!before
    if (found && (animated || !firstIndex)) list.current?.scrollToOffset({ offset: found.offset, animated })
  })
  useEffect(() => place(), [wanted, days])

  return (
    <FlatList
      ref={list}
      data={days}
      refreshControl={refreshControl}
      keyExtractor={({ day }) => day}
      renderItem={({ item }) => <DayRow group={item} areas={areas} isToday={item.day === today} />}
      getItemLayout={(_, index) => ({ index, length: days[index]?.length ?? 0, offset: days[index]?.offset ?? 0 })}
      initialScrollIndex={firstIndex}
      initialNumToRender={7}
      windowSize={5}
      viewabilityConfig={viewability}
      onViewableItemsChanged={onViewable}
      onScroll={({ nativeEvent }) => {
        top.current = nativeEvent.contentOffset.y
      }}
      showsVerticalScrollIndicator={false}
      ListFooterComponent={
        <>
          <Text style={styles.end} text="Lịch chỉ hiển thị hai tháng trước và sau hôm nay" />
          <EndSpace />
        </>
      }
    />
  )
}

const DayRow = memo(({ group, areas, isToday }: { group: PlacedDay; areas?: WorkingArea[]; isToday: boolean }) => {
  const { day, events, heights, length } = group
  const { title, date } = getFormattedDate(day)
  // The marker stands before the first event that isn't over.
  const running = events.findIndex(({ endDate }) => +endDate > Date.now())
  const marked = !isToday ? undefined : running < 0 ? events.length : running
  return (
    <View style={[styles.row, { height: length }]}>
      <View style={styles.heading}>
        <Text style={[styles.weekday, isToday && styles.blue]} text={title} />
        <View style={[styles.date, isToday && styles.today]}>
          <Text preset="App/Heading/H3" color={isToday ? colors.baseWhite : undefined} text={String(date)} />
        </View>
        <Text style={styles.month} text={dayjs(day).format('[thg] M')} />
      </View>
      <View style={styles.cards}>
        {events.map((event, index) => (
          <Fragment key={event.key}>
            {marked === index && <NowLine />}
            <ListCard event={event} areas={areas} height={heights[index]!} />
          </Fragment>
        ))}
        {marked === events.length && <NowLine />}
        {!events.length && (
          <Text color={colors.text.tertiary} style={styles.free} text="Hôm nay bạn không có ca làm việc" />
        )}
      </View>
    </View>
  )
})

/** Lies in the gap between two cards, and takes no room. */
const NowLine = () => (
  <View style={styles.now}>
    <View style={styles.nowLine} />
    <View style={styles.nowDot} />
  </View>
)

const red = '#FC625D'
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: padding,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  heading: { width: 64, alignItems: 'center' },
  weekday: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
  month: { ...commonStyle.caption_10_Regular, color: colors.text.tertiary },
  blue: { color: colors.blue },
  date: { ...commonStyle.center, minWidth: 30, minHeight: 30, borderRadius: 15 },
  today: { backgroundColor: colors.blue },
  cards: { flex: 1, gap },
  free: { paddingTop: 20 },
  now: { marginVertical: -gap / 2, zIndex: 1, pointerEvents: 'none' },
  nowLine: { position: 'absolute', top: -0.75, left: -15, right: 0, borderTopWidth: 1.5, borderTopColor: red },
  nowDot: { position: 'absolute', top: -4, left: -15, width: 8, height: 8, borderRadius: 4, backgroundColor: red },
  end: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary, textAlign: 'center', padding: 32 },
})

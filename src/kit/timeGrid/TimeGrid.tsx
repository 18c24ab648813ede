import { memo, type ReactNode, useLayoutEffect, useMemo, useRef } from 'react'
import { type ScrollViewInstance, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { type DateValue, dayjs } from '@/core/time/day'
import { Pressable } from '../buttons/Pressable'
import { useToday } from '../dates/useToday'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { EventBox, type EventLook } from './EventBox'
import { type FrameExtras, GridFrame } from './GridFrame'
import {
  CONTAINER_WIDTH,
  CONTENT_OFFSET,
  columnSizes,
  getTimeLabelHeight,
  minutesToYDimension,
  RULE_COLOR,
} from './geometry'
import { NowLine } from './NowLine'
import type { Paging } from './PageBar'
import { calculateTimes, type GridEvent, minutesOfDay, piecesOfDay } from './placeEvents'

export type TimeGridSettings<Event> = EventLook<Event> &
  FrameExtras & {
    /** The working window, as times of any day. Without both, the whole day shows. */
    dateTimerStart?: DateValue
    dateTimerEnd?: DateValue
    /** The window's end gets a label too. */
    labelsEnd?: boolean
    /** Minutes between two labels. */
    timeStep?: number
    /** The pattern of a label. */
    formatTimeLabel?: string
    hoursInDisplay?: number
    /** On a page that has a column of today. */
    showNowLine?: boolean
    /** A tap on an empty cell, with the time at its top. */
    onCellPress?: (time: Date) => void
  }

type TimeGridProps<Event> = TimeGridSettings<Event> & {
  /** Of the page in front. Each shows what its events have on its day ("YYYY-MM-DD"). */
  columns: { day: string; events: readonly Event[] }[]
  heads: ReactNode
  corner?: ReactNode
  paging: Paging
}

/** Lower than this, a box could be neither read nor pressed. */
const leastHeight = 18
const clock = (minutes: number, pattern = 'HH:mm') => dayjs.utc(minutes * 60_000).format(pattern)

/** Hours down the left, columns of days or of people across, and a box for each event. For days, see `DaysGrid`. */
export function TimeGrid<Event extends GridEvent>({
  columns,
  heads,
  corner,
  paging,
  dateTimerStart,
  dateTimerEnd,
  labelsEnd,
  timeStep = 60,
  formatTimeLabel,
  hoursInDisplay = 6,
  showNowLine,
  onCellPress,
  refreshControl,
  onHelp,
  ...look
}: TimeGridProps<Event>) {
  const pieces = useMemo(() => columns.map(({ events, day }) => piecesOfDay(events, day)), [columns])
  const window =
    dateTimerStart && dateTimerEnd
      ? { from: Math.floor(minutesOfDay(dateTimerStart)), to: Math.floor(minutesOfDay(dateTimerEnd)) || 24 * 60 }
      : undefined
  const times = calculateTimes(timeStep, window, pieces.flat(), labelsEnd)
  const heightOf = (minutes: number) => minutesToYDimension(hoursInDisplay, minutes)
  const [first = 0] = times
  const last = first + times.length * timeStep
  const [minusTimerHeight, rowHeight] = [heightOf(first), getTimeLabelHeight(hoursInDisplay, timeStep)]
  const { step, itemWidth, loneWidth } = columnSizes(columns.length)
  const today = useToday()
  const hasToday = columns.some(({ day }) => day === today)

  // A piece from midnight is the rest of yesterday's event: the day begins with the first of its own.
  const starts = pieces.flat().flatMap(({ from }) => from || [])
  const opening = starts.length ? heightOf(Math.min(...starts)) : undefined
  const scrolling = useKeptHour(heightOf(window?.from || 7 * 60), opening, minusTimerHeight)

  return (
    <GridFrame
      {...scrolling}
      refreshControl={refreshControl}
      onHelp={onHelp}
      paging={paging}
      heads={heads}
      corner={corner}
      side={
        <Times first={first} count={times.length} timeStep={timeStep} rowHeight={rowHeight} pattern={formatTimeLabel} />
      }
    >
      <View style={[styles.layer, { height: times.length * rowHeight }]}>
        <Rules rows={times.length} rowHeight={rowHeight} columns={columns.length} />
        {onCellPress &&
          columns.flatMap(({ day }, index) =>
            times.map(time => (
              <Pressable
                key={`${index} ${time}`}
                reach={0}
                tabIndex={-1}
                aria-label={`${clock(time)} ngày ${dayjs(day).format('DD/MM')}`}
                onPress={() => onCellPress(dayjs(day).minute(time).toDate())}
                style={[
                  styles.placed,
                  { left: index * step, top: heightOf(time - first), width: step, height: rowHeight },
                ]}
              />
            )),
          )}
        {pieces.flatMap((column, index) =>
          column.map(({ event, from, to, layer }, place) => (
            <EventBox
              key={`${index} ${place}`}
              {...look}
              event={event}
              isContinued={dayjs(event.startDate).isBefore(columns[index]?.day, 'day')}
              position={[
                styles.placed,
                {
                  left: index * step + 1,
                  top: heightOf(Math.max(from, first) - first),
                  width: layer === undefined ? loneWidth : Math.max(4, itemWidth - 5 * layer),
                  height: Math.max(leastHeight, heightOf(Math.min(to, last) - Math.max(from, first))),
                },
              ]}
            />
          )),
        )}
        {showNowLine && hasToday && <NowLine hoursInDisplay={hoursInDisplay} minusTimerHeight={minusTimerHeight} />}
      </View>
    </GridFrame>
  )
}

/**
 * Stands at `morning` until there is a first box, and goes to that once. From then on the hour stays in sight, also
 * when a page has more or fewer hours `cut` off above it. All are heights from midnight.
 */
function useKeptHour(morning: number, firstBox: number | undefined, cut: number) {
  const scrollRef = useRef<ScrollViewInstance>(null)
  const place = useRef({ top: morning, cut: Number.NaN, hasOpened: false }).current
  const restore = () => scrollRef.current?.scrollTo({ y: Math.max(0, place.top - cut), animated: false })
  useLayoutEffect(() => {
    const opens = !place.hasOpened && firstBox !== undefined
    if (opens) Object.assign(place, { top: firstBox, hasOpened: true })
    if (opens || place.cut !== cut) restore()
    place.cut = cut
  })
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    place.top = nativeEvent.contentOffset.y + place.cut
  }
  // A phone can scroll only once it has laid the hours out.
  return { scrollRef, onScroll, onContentSizeChange: restore }
}

type TimesProps = { first: number; count: number; timeStep: number; rowHeight: number; pattern?: string }

const Times = memo(({ first, count, timeStep, rowHeight, pattern }: TimesProps) =>
  Array.from({ length: count }, (_, row) => first + row * timeStep).map((time, row) => (
    <Text key={time} style={[styles.time, { top: CONTENT_OFFSET + row * rowHeight - 9 }]} text={clock(time, pattern)} />
  )),
)

const Rules = memo(({ rows, rowHeight, columns }: { rows: number; rowHeight: number; columns: number }) => [
  ...Array.from({ length: rows + 1 }, (_, row) => row * rowHeight).map(top => (
    <View key={`across ${top}`} style={[styles.across, { top }]} />
  )),
  ...Array.from({ length: columns }, (_, column) => column * columnSizes(columns).step).map(left => (
    <View key={`down ${left}`} style={[styles.down, { left }]} />
  )),
])

const styles = StyleSheet.create({
  layer: { marginTop: CONTENT_OFFSET, marginBottom: leastHeight },
  placed: { position: 'absolute' },
  time: {
    ...commonStyle.caption_12_Regular,
    ...commonStyle.evenDigits,
    position: 'absolute',
    alignSelf: 'center',
    color: colors.text.tertiary,
  },
  across: { position: 'absolute', width: CONTAINER_WIDTH, height: 1, backgroundColor: RULE_COLOR },
  down: { position: 'absolute', top: -CONTENT_OFFSET, bottom: 0, width: 1, backgroundColor: RULE_COLOR },
})

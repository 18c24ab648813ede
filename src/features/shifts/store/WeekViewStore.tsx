import { memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { useToday } from '@/kit/dates/useToday'
import { Motion } from '@/kit/Motion'
import { Text } from '@/kit/text/Text'
import { getFormattedDate } from '@/kit/timeGrid/days'
import { EventBox, type EventLook } from '@/kit/timeGrid/EventBox'
import { type FrameExtras, GridFrame } from '@/kit/timeGrid/GridFrame'
import { RULE_COLOR } from '@/kit/timeGrid/geometry'
import type { Paging } from '@/kit/timeGrid/PageBar'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScheduleEvent } from '../shared/scheduleEvent'
import type { PageColumn } from './storePages'

type WeekViewStoreProps = EventLook<ScheduleEvent> &
  FrameExtras & {
    /** "YYYY-MM-DD", a row for each. */
    dateLists: string[]
    columns: PageColumn[]
    heads: ReactNode
    paging: Paging
  }

const minHeight = 84

/** A row for each date, as high as its fullest cell. A night shift stands whole on the day where it begins. */
export function WeekViewStore({
  dateLists,
  columns,
  heads,
  paging,
  refreshControl,
  onHelp,
  ...look
}: WeekViewStoreProps) {
  const [heights, setHeights] = useState<Record<number, number>>({})
  const rows = dateLists.map((day, row) => {
    const [from, to] = [+dayjs(day), +dayjs(day).endOf('day')]
    return (
      <View
        key={row}
        style={styles.row}
        onLayout={({ nativeEvent: { layout } }) =>
          setHeights(old => ((old[row] ?? minHeight) === layout.height ? old : { ...old, [row]: layout.height }))
        }
      >
        {columns.map(({ events }, column) => (
          <View key={column} style={styles.cell}>
            {events
              .filter(({ startDate }) => +startDate >= from && +startDate <= to)
              .sort((one, other) => +one.startDate - +other.startDate)
              .map((event, place) => (
                <EventBox key={place} {...look} event={event} position={styles.box} />
              ))}
          </View>
        ))}
      </View>
    )
  })
  return (
    <GridFrame
      paging={paging}
      heads={heads}
      refreshControl={refreshControl}
      onHelp={onHelp}
      side={<Dates dateLists={dateLists} heights={heights} />}
    >
      {rows}
    </GridFrame>
  )
}

const fadeIn = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

const Dates = memo(({ dateLists, heights }: { dateLists: string[]; heights: Record<number, number> }) => {
  const today = useToday()
  return (
    <Motion frames={fadeIn} duration={1500}>
      {dateLists.map((day, row) => {
        const style = [styles.dateText, day === today && styles.today]
        return (
          <View key={day} style={[styles.date, { height: heights[row] || minHeight }]}>
            <Text style={style} text={getFormattedDate(day).title} />
            <Text style={style} text={dayjs(day).format('DD/MM')} />
          </View>
        )
      })}
    </Motion>
  )
})

const ruled = { borderBottomWidth: 1, borderBottomColor: RULE_COLOR }
const styles = StyleSheet.create({
  row: { ...ruled, flexDirection: 'row', minHeight },
  cell: { flex: 1, gap: 2, padding: 2, borderLeftWidth: 1, borderLeftColor: RULE_COLOR },
  box: { flexGrow: 1, minHeight: 44 },
  date: { ...ruled, ...commonStyle.center },
  dateText: { ...commonStyle.caption_12_Regular, ...commonStyle.evenDigits, color: '#4E5A73' },
  today: { color: colors.blue, fontWeight: '600' },
})

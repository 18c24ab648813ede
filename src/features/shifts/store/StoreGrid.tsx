import { useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Refresh } from '@/kit/lists/Refresh'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { daysOfPage } from '@/kit/timeGrid/days'
import { RULE_COLOR } from '@/kit/timeGrid/geometry'
import { PageBar } from '@/kit/timeGrid/PageBar'
import { TimeGrid } from '@/kit/timeGrid/TimeGrid'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { hoursNumber } from '../shared/eventHours'
import { eventLook } from '../shared/eventLook'
import { gridWindow } from '../shared/scheduleSettings'
import { EmployeeHead } from './EmployeeHead'
import { getPagingData, weeklyTotal } from './storePages'
import { useStoreColumns } from './useStoreColumns'
import { WeekViewStore } from './WeekViewStore'

type StoreGridProps = {
  departmentId: number
  /** "YYYY-MM-DD"; of a week, its Monday. */
  day: string
  isWeek: boolean
  /** The page around it may have failed too. */
  onReload: () => Promise<unknown>
  onHelp: () => void
}

/** One store, three employees at a time. The page stays when the date or the view changes. */
export function StoreGrid({ departmentId, day, isWeek, onReload, onHelp }: StoreGridProps) {
  const load = useStoreColumns(departmentId, day, isWeek)
  const { isWaiting, settings } = load
  const reload = async () => {
    await Promise.all([load.reload(), onReload()])
  }
  const [wanted, setWanted] = useState(0)
  const { bottom } = useInsets()
  const dateLists = useMemo(() => daysOfPage(day, 7), [day])

  const { dataEvent, text, ...place } = getPagingData(load.value ?? [], wanted)
  const paging = { ...place, onTurn: (by: number) => setWanted(place.page + by) }
  const grid = {
    ...eventLook(settings?.areas, { isCompact: isWeek }),
    paging,
    onHelp,
    heads: dataEvent.map(({ user, events }, column) => (
      <EmployeeHead
        key={column}
        user={user}
        hours={!isWeek ? undefined : isWaiting ? '…' : `${hoursNumber(weeklyTotal(events))}h`}
      />
    )),
    refreshControl: <Refresh refreshing={load.isLoading && !isWaiting} onRefresh={reload} />,
  }
  return (
    <LoadView load={{ ...load, reload }}>
      {columns =>
        columns.length ? (
          <View style={styles.fill}>
            {isWeek ? (
              <WeekViewStore {...grid} columns={dataEvent} dateLists={dateLists} />
            ) : (
              <TimeGrid
                {...grid}
                columns={dataEvent.map(({ events }) => ({ day, events }))}
                {...gridWindow(settings?.window)}
                labelsEnd
                showNowLine
              />
            )}
            {isWaiting && <ActivityIndicator aria-label="Đang tải" color={colors.blue} style={styles.spinner} />}
            <View style={[styles.pages, { paddingBottom: bottom }]}>
              <PageBar {...paging} unit="Nhân viên">
                {text}
              </PageBar>
            </View>
          </View>
        ) : (
          <StateView title="Chưa có lịch làm việc" text="Lịch sẽ hiện ở đây khi cửa hàng có nhân viên." />
        )
      }
    </LoadView>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  pages: { borderTopWidth: 1, borderTopColor: RULE_COLOR },
})

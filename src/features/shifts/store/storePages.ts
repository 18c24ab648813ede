import { dayjs } from '@/core/time/day'
import { breakHoursOf, isDayOff } from '../shared/eventHours'
import type { ScheduleEvent, StoreEmployeeColumn } from '../shared/scheduleEvent'

/** One without a `user` fills the last page. */
export type PageColumn = Partial<StoreEmployeeColumn> & Pick<StoreEmployeeColumn, 'events'>

export const columnsOnPage = 3

/** Always three columns. A page that a smaller answer no longer has becomes the last one. */
export function getPagingData(columns: StoreEmployeeColumn[], wanted: number) {
  const count = Math.ceil(columns.length / columnsOnPage)
  const page = Math.max(0, Math.min(wanted, count - 1))
  const first = page * columnsOnPage
  return {
    page,
    isFirst: page === 0,
    isLast: page >= count - 1,
    text: `Nhân viên ${first + 1} - ${Math.min(first + columnsOnPage, columns.length)} / ${columns.length}`,
    dataEvent: Array.from({ length: columnsOnPage }, (_, i): PageColumn => columns[first + i] ?? { events: [] }),
  }
}

export const givenName = (fullName?: string | null) => fullName?.trim().split(/\s+/).at(-1) ?? ''

/** Without the breaks. An event that names no hours of its own counts with its whole ones. */
export const weeklyTotal = (events: ScheduleEvent[]) =>
  events
    .filter(event => !isDayOff(event))
    .reduce(
      (sum, event) =>
        sum + (event.totalHours || dayjs(event.endDate).diff(event.startDate, 'hour')) - (breakHoursOf(event) ?? 0),
      0,
    )

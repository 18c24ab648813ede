/*
 * Turns a tab, or a search with its filter, into the query that the service is asked. A tab has a
 * fixed query, looked up by its key, whereas a search joins the chosen values and keeps within the
 * bounds of its list. An open period is closed by withEnd while the filter is still being edited,
 * so the query takes both ends as they are.
 */
import { dayjs } from '@/core/time/day'
import type { Colleague } from '@/services/hr/employee'
import type { TFTicketFilter } from '@/services/tasks/internalRequest'
import type { RequestFilter } from './criteria'

type Reader = Pick<Colleague, 'zeniId' | 'mainPosition'> | null | undefined

/** What a list asks the service for, but for the page. */
export type ListQuery = Omit<TFTicketFilter, 'page'> & { managementDepartmentIds?: number[] }

const [open, complete, rejected] = ['2,3,4,5', '6', '21']

/**
 * The status tells the tabs of one list apart, and the other fields set its bounds. For department
 * 120, waitingComplete asks for '4,5' with the department once as the text '120' and once as the
 * list [120]. An unknown key gives an empty query.
 */
export function queryOfTab(keyTab: string, me: Reader): ListQuery {
  const own = { creatorIds: String(me?.zeniId) }
  const followed = { followingId: me?.zeniId }
  const departmentId = me?.mainPosition?.departmentId
  const department = {
    departmentHandlingIds: String(departmentId),
    managementDepartmentIds: departmentId ? [departmentId] : [],
  }
  const tabs: Record<string, ListQuery> = {
    meNoComplete: { status: open, ...own },
    meComplete: { status: complete, ...own },
    meReject: { status: rejected, ...own },
    waitingAccept: { status: '2', personInChargeIds: String(me?.zeniId) },
    waitingComplete: { status: '4,5', ...department },
    waitingDepart: { status: '4,5,6', ...department },
    contrusNotComplete: { status: open },
    contrusComplete: { status: complete },
    contrusReject: { status: rejected },
    myFollowNotDone: { status: open, ...followed },
    myFollowDone: { status: complete, ...followed },
    myFollowReject: { status: rejected, ...followed },
  }
  return tabs[keyTab] ?? {}
}

/**
 * Persons 8 and 9 become '8,9'. An empty choice ends as undefined just like a missing one, which
 * lets the status fall back to all three groups through ??.
 */
const joined = <Item>(chosen: Item[] | undefined, field: keyof Item) =>
  chosen?.map(one => one[field]).join(',') || undefined

/** A search or filter spans the three tabs, and never leaves the list that the first of them names. */
export function queryOfSearch(text: string, filter: RequestFilter, firstKeyTab: string, me: Reader): ListQuery {
  // Both ends are widened to whole days in local time: seven hours ahead of UTC, a day starts at
  // 17:00 UTC of the day before and ends at 16:59:59.999. In one's own list the reader replaces
  // any chosen creators; in the followed list followingId is added and the creators still count.
  const { from, to } = filter.timeLine ?? {}
  return {
    query: text,
    status: joined(filter.listStatus, 'statusPoint') ?? [open, complete, rejected].join(','),
    ticketCategoryIds: joined(filter.listTypeCheck, 'id'),
    personInChargeIds: joined(filter.listUserCheck, 'zeniId'),
    departmentHandlingIds: joined(filter.listDepartCheck, 'id'),
    handlerIds: joined(filter.listUser_Handle_Check, 'zeniId'),
    creatorIds: firstKeyTab === 'meNoComplete' ? String(me?.zeniId) : joined(filter.listUser_Create_Check, 'zeniId'),
    followingId: firstKeyTab === 'myFollowNotDone' ? me?.zeniId : undefined,
    startDate: from && dayjs(from).startOf('day').toISOString(),
    endDate: to && dayjs(to).endOf('day').toISOString(),
  }
}

/** A time line that has only its start runs until today. */
export function withEnd(filter: RequestFilter, today: string): RequestFilter {
  // Comparing as text works because both are written YYYY-MM-DD. With today the 5th, a start on
  // the 2nd ends on the 5th, and a start on the 8th ends on the 8th, so the end never comes before
  // the start. Other filters are returned unchanged, as the same object.
  const { from, to } = filter.timeLine ?? {}
  return from && !to ? { ...filter, timeLine: { from, to: from > today ? from : today } } : filter
}

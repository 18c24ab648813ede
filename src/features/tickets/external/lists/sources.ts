/*
 * Defines the tabs of the ticket lists and where the rows of a tab or a search come from, for
 * department handlings, the user's own handlings and followed tickets. A tab key or filter becomes
 * a query through `queryOf`. For handlings, `limit` then adds whose they are; for followed tickets
 * the user's id goes to the page operation instead. The list awaits `query()` first and hands its
 * result to `pins` and `page`.
 */
import { externalOperations as operations } from '@/services/tasks/external/operations'
import type { DepartmentHandling, ExternalTicket, HandlingQuery } from '@/services/tasks/external/records'
import { store } from '@/store'
import { followedOfTab, handlingOfTab } from '../filters/kinds'
import { type HandlingFilter, queryOf } from '../filters/query'
import type { FirmProfile } from '../shared/firms'
import { ownDepartments } from '../shared/handling'
import type { Source } from './usePinnedList'

export type TicketSource<Row> = Source<Row, HandlingQuery>

/** Where one screen's lists come from. */
export type Sources<Row> = {
  tabs: { key: string; title: string }[]
  /** What the master data is asked with. */
  masterDataFlag?: false
  ofTab: (key: string) => TicketSource<Row>
  ofResults: (text: string, filter: HandlingFilter) => TicketSource<Row>
}

/**
 * An empty text is left out as undefined rather than searched for.
 */
const searched = (text: string, filter: HandlingFilter) => ({ ...queryOf(filter), query: text || undefined })
/**
 * Read at each call, because `ownSources` and `followSources` are made once with the module and
 * would otherwise keep the user of that moment.
 */
const myId = () => String(store.getState().app.colleague?.zeniId)

/** `limit` adds whose handlings are meant. */
function handlingSources(
  tabs: Sources<DepartmentHandling>['tabs'],
  limit: (asked: HandlingQuery, isSearch: boolean) => Promise<HandlingQuery>,
): Sources<DepartmentHandling> {
  const withPins = { pins: operations.getList_ticket_external_pin, pin: operations.pin_ticket }
  return {
    tabs,
    ofTab: key => ({
      ...withPins,
      page: operations.getListTicketNew,
      query: () => limit(queryOf(handlingOfTab(key)), false),
    }),
    ofResults: (text, filter) => ({
      ...withPins,
      page: operations.getList_ticket_external_depart_handling,
      // `true` marks a search, for which a firm may look beyond the user's own departments.
      query: () => limit(searched(text, filter), true),
    }),
  }
}

const departmentTabs = [
  { key: 'not_completed', title: 'Chưa xử lý' },
  { key: 'request', title: 'Yêu cầu xử lý lại' },
  { key: 'completed', title: 'Đã xử lý' },
]

/** Make them once for a screen: its tabs share the answer of who the departments are. */
export function departmentSources(firm: FirmProfile) {
  // Holds the promise, not its value, so tabs that load at the same time wait for one request.
  let known: Promise<string> | undefined
  /** Without any, the service lists all that the user may see. */
  const departmentIds = () =>
    (known ??= ownDepartments().then(
      departments => departments.map(({ id }) => id).join(','),
      () => {
        // A failure is not kept: this load goes on with an empty list, and the next one asks
        // again.
        known = undefined
        return ''
      },
    ))
  return handlingSources(departmentTabs, async (asked, isSearch) => ({
    ...asked,
    handleableDepartments:
      asked.handleableDepartments ?? (isSearch && firm.searchesAllDepartments ? '' : await departmentIds()),
  }))
}

/**
 * The user's id takes the place of departments: the undefined comes after the spread and so
 * removes any that the filter has brought.
 */
export const ownSources = handlingSources(
  [
    { key: 'me_not_completed', title: 'Chưa xử lý' },
    { key: 'me_completed', title: 'Đã xử lý' },
  ],
  async asked => ({ ...asked, handleableDepartments: undefined, operator_Number: myId() }),
)

const followed = (asked: HandlingQuery): TicketSource<ExternalTicket> => ({
  query: async () => asked,
  // The id goes ahead of the query, and is read anew for every page.
  page: (query, page) => operations.getList_ticket_external_cr(myId(), query, page),
  pins: operations.getList_ticket_external_pin_follow,
  pin: operations.pin_ticket_follow,
})

export const followSources: Sources<ExternalTicket> = {
  tabs: [
    { key: 'doing', title: 'Đang xử lý' },
    { key: 'done', title: 'Đã xử lý với khách' },
  ],
  masterDataFlag: false,
  ofTab: key => followed(queryOf(followedOfTab(key))),
  ofResults: (text, filter) => followed(searched(text, filter)),
}

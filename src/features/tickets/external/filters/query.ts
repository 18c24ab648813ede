/*
 * Holds the shape of a ticket filter and turns it into the service's query. `queryOf` reduces each
 * list of choices to comma-separated text through `joined` and widens periods to whole days.
 * `countOf` works on the same filter, but compares it with the criteria that it started from.
 * Criteria that are missing, null or empty all end up as no condition in the query.
 */
import { dayjs } from '@/core/time/day'
import { countOfFilter, type FilterChoice, type Period } from '@/kit/lists/filterLines'
import type { Id } from '@/services/hr/employee'
import type { CustomerField, HandlingQuery } from '@/services/tasks/external/records'

/**
 * The first entry is the default wherever no field has been chosen. Each `key` is used as a field
 * name of the query, so it must be one that the service knows.
 */
export const customerOptions: { key: CustomerField; name: string }[] = [
  { key: 'customerPhoneNumber', name: 'SĐT' },
  { key: 'customerName', name: 'Tên' },
  { key: 'customerEmail', name: 'Email' },
  { key: 'customerOther', name: 'Khác' },
]

type ListName =
  | 'listUserCheck'
  | 'listDepartCheck'
  | 'listRecive_Check'
  | 'listTypeCheck'
  | 'listStatus'
  | 'listStar'
  | 'listStore_Check'
  | 'listNote_Check'
  | 'listUser_Cs_Check'
  | 'listTags_Check'
  | 'listUser_Create_Check'
  | 'listSource_Check'
  | 'listStatus_Follow'
  | 'listStatus_Ticket_Check'
  | 'priority_Check'

/** A status carries its number, a person their `zeniId`; a catalogue's entry has its `code`, or that as its `id`. */
type Chosen = FilterChoice & { code?: Id; status?: number; status_Handling_Department?: number }

export type Criteria = { [Name in ListName]?: Chosen[] } & { timeLine?: Period | null; timeLine_create?: Period | null }
export type HandlingFilter = Criteria & { optionCustomer?: (typeof customerOptions)[number]; optionTextValue?: string }

/**
 * Repeated values are sent once: ids 5, 5 and 8 give '5,8'. An empty list gives undefined and not
 * empty text, which lets `??` in `queryOf` move on to a second list.
 */
const joined = (chosen: Chosen[] | undefined, of: (choice: Chosen) => unknown = ({ id }) => id) =>
  chosen?.length ? [...new Set(chosen.map(of))].join(',') : undefined

/**
 * Catalogue entries that went through `byCode` have only an `id`. With `??` a code of 0 still
 * counts.
 */
const codeOf = ({ code, id }: Chosen) => code ?? id
const startOf = (period?: Period | null) => period?.from && dayjs(period.from).startOf('day').toISOString()
/**
 * Runs to the last millisecond of the day, so a period whose two ends are the same day still
 * covers all of it.
 */
const endOf = (period?: Period | null) => period?.to && dayjs(period.to).endOf('day').toISOString()

/** The one place that turns a filter into what the service is asked. */
export function queryOf(filter: HandlingFilter): HandlingQuery {
  const { optionCustomer = customerOptions[0]!, optionTextValue } = filter
  // Two lists can feed one field in two ways. For departments and notes the first list wins:
  // department 3 with receiver 9 sends just '3'. For `status` both lists are merged, so 1 and 2
  // with 2 and 4 send '1,2,4'. The customer's text goes under the key of the chosen field, and
  // blank text counts as none.
  return {
    handleableDepartments: joined(filter.listDepartCheck) ?? joined(filter.listRecive_Check),
    status_Handling_Department: joined(filter.listStatus, one => one.status_Handling_Department),
    status: joined([...(filter.listStatus_Follow ?? []), ...(filter.listStatus_Ticket_Check ?? [])], one => one.status),
    fromDate: startOf(filter.timeLine),
    toDate: endOf(filter.timeLine),
    fromCreatedDate: startOf(filter.timeLine_create),
    toCreatedDate: endOf(filter.timeLine_create),
    creatorIds: joined(filter.listUser_Create_Check, ({ zeniId }) => zeniId),
    sourceCodes: joined(filter.listSource_Check, codeOf),
    expectCodes: joined(filter.listTypeCheck, codeOf),
    stars: joined(filter.listStar),
    responsibleIds: joined(filter.listUserCheck, ({ zeniId }) => zeniId),
    storeIds: joined(filter.listStore_Check),
    noteCodes: joined(filter.listNote_Check, codeOf) ?? joined(filter.priority_Check, codeOf),
    customerIds: joined(filter.listUser_Cs_Check, ({ zeniId }) => zeniId),
    tagIds: joined(filter.listTags_Check),
    [optionCustomer.key]: optionTextValue?.trim() || undefined,
  }
}

/** The number on the filter's button. The customer's text narrows the list too. */
export const countOf = ({ optionCustomer, optionTextValue, ...criteria }: HandlingFilter = {}, start: Criteria = {}) =>
  countOfFilter(
    { ...start, ...criteria, optionTextValue },
    { ...criteria, optionTextValue: optionTextValue?.trim() },
    start,
  )

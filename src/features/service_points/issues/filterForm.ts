/*
 * Describes the criteria of an issue filter in one table and derives from it how they are read,
 * counted and changed. A line ties a `kind`, by which a pick is reported, to the form's field of
 * that `name`. `withPick` leaves the form it is given untouched, so one held as state can be
 * passed in directly.
 */
import { formatLocalTime } from '@/core/time/formatTime'
import { countOfFilter } from '@/kit/lists/filterLines'
import { EContentFilterIssue as Kind } from '@/services/tasks/servicePoints/codes'
import type { Choice, ChosenPerson, IssueFilter } from '../shared/filters'

export type Period = NonNullable<IssueFilter['dateTime']>

type FilterLine = {
  kind: number
  name: keyof IssueFilter
  title: string /** Employees work in no zone or store. */
  isOfStores?: true
}

export const filterLines: FilterLine[] = [
  { kind: Kind.ISSUE_STATUS, name: 'status', title: 'Trạng thái phiếu' },
  { kind: Kind.PROCESSING_STATUS, name: 'procesStatus', title: 'Trạng thái xử lý' },
  { kind: Kind.DATE_TIME, name: 'dateTime', title: 'Thời gian' },
  { kind: Kind.DEPARTMENT_ZONE, name: 'zones', title: 'Khu vực', isOfStores: true },
  { kind: Kind.DEPARTMENT_STORE, name: 'stores', title: 'Cửa hàng', isOfStores: true },
  { kind: Kind.USERS, name: 'user', title: 'Người xử lý' },
  { kind: Kind.CREATOR, name: 'creator', title: 'Người tạo phiếu' },
  { kind: Kind.RESULT_APPROVED, name: 'resultApproved', title: 'Người duyệt' },
  { kind: Kind.PERSON_EMP, name: 'listPersonEmp', title: 'Nhân viên vi phạm' },
  { kind: Kind.TEMPLATE, name: 'template', title: 'Mẫu chấm điểm' },
  { kind: Kind.TEMPLATE_GROUP, name: 'templateGroup', title: 'Nhóm tiêu chí' },
]

/** What the quality report hands over. */
export const fromReport = ({ status, dateTime, stores, resultApproved, assignerType }: IssueFilter): IssueFilter => ({
  status,
  dateTime,
  stores,
  resultApproved,
  assignerType,
})

/**
 * Has an entry for each of the `filterLines`, so spreading it over a form clears them all;
 * `typeTabFocus` isn't among them and survives.
 */
export const emptyFilter: IssueFilter = {
  status: [],
  procesStatus: [],
  dateTime: { fromDate: null, toDate: null },
  zones: [],
  stores: [],
  user: [],
  creator: [],
  listPersonEmp: [],
  assignerType: null,
  resultApproved: null,
  template: null,
  templateGroup: null,
}

/** What was chosen for a line, as texts. */
export function valuesOf(form: IssueFilter, name: keyof IssueFilter): string[] {
  const value = form[name]
  // `in` throws on a number, which has no text to show anyway.
  if (!value || typeof value === 'number') return []
  if ('fromDate' in value || 'toDate' in value) {
    const { fromDate, toDate } = value
    const dayOf = (day: string) => formatLocalTime(day, 'DD/MM/YYYY', true)
    if (fromDate && toDate) return [`${dayOf(fromDate)} - ${dayOf(toDate)}`]
    return fromDate ? [`Từ ${dayOf(fromDate)}`] : toDate ? [`Đến ${dayOf(toDate)}`] : []
  }
  // Wrapping and flattening lets a single choice and a list take the same way: `{ name: 'A' }`
  // gives ['A']. A blank name still counts as chosen and shows as '--'.
  return [value].flat().map(one => ('fullName' in one ? one.fullName : (one as Choice).name)?.trim() || '--')
}

const fields = Object.fromEntries(['assignerType', ...filterLines.map(({ name }) => name)].map(name => [name, name]))

/** How many criteria narrow the list further than `start`, which is what it shows by itself. */
export const countOf = (form: IssueFilter, start?: IssueFilter) => countOfFilter(fields, form, start)

/**
 * These fields hold a list even though one choice is picked at a time. `PERSON_EMP` is not among
 * them because its pick arrives as an array already.
 */
const lists: number[] = [
  Kind.ISSUE_STATUS,
  Kind.PROCESSING_STATUS,
  Kind.DEPARTMENT_ZONE,
  Kind.DEPARTMENT_STORE,
  Kind.USERS,
  Kind.CREATOR,
]

/** The form after a pick, which takes the place of an earlier one. Nothing and nobody change nothing. */
export function withPick(
  form: IssueFilter,
  pick: Choice | Period | ChosenPerson[] | undefined,
  kind: number,
): IssueFilter {
  const line = filterLines.find(line => line.kind === kind)
  if (!line || !pick || (Array.isArray(pick) && !pick.length)) return form
  // Periods and arrays of people carry no `id` and are stored whole. For the others, a pick of id
  // 7 becomes `user: [{ id: 7, name }]` but `template: { id: 7, name }`.
  if (!('id' in pick)) return { ...form, [line.name]: pick }
  const choice = { id: pick.id, name: pick.name }
  return { ...form, [line.name]: lists.includes(kind) ? [choice] : choice }
}

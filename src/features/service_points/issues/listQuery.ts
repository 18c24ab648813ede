import { isSameId } from '@/core/isSameId'
import { SerializeParam } from '@/core/text/query'
import { dayjs } from '@/core/time/day'
import type { Colleague, Id } from '@/services/hr/employee'
import { EIssueStatus, EIssueTabTypeEmployee } from '@/services/tasks/servicePoints/codes'
import type { IssueQuery } from '@/services/tasks/servicePoints/issue'
import type { loadGrading } from '@/services/tasks/servicePoints/loading'
import { getStoreByZone } from '@/services/tasks/servicePoints/storeScope'
import type { IssueFilter } from '../shared/filters'
import type { IssueTab } from './tabSets'

export type Grading = Awaited<ReturnType<typeof loadGrading>>['data']
type Limits = Pick<Grading, 'isGrader' | 'own' | 'stores' | 'scope'>
type Reader = Pick<Colleague, 'zeniId' | 'fullName'>

const { NeedApproval, AssignTo, All } = EIssueTabTypeEmployee

/** What a tab of employee issues shows until somebody changes its filter: the last month. */
export function initFilter(kind: number | undefined, me: Reader, now = dayjs()): IssueFilter {
  const own = { id: me.zeniId, name: me.fullName ?? '' }
  const waiting = [{ id: EIssueStatus.WaitingForApproval, name: 'Chờ duyệt' }]
  const todo = [
    { id: EIssueStatus.New, name: 'Mới' },
    { id: EIssueStatus.Reject, name: ' Bị từ chối' },
  ]
  return {
    dateTime: {
      fromDate: now.subtract(1, 'month').startOf('day').toISOString(),
      toDate: now.endOf('day').toISOString(),
    },
    status: kind === AssignTo ? todo : waiting,
    ...(kind === AssignTo && { user: [own] }),
    ...(kind === All && { user: [] }),
    resultApproved: kind === NeedApproval ? own : null,
    typeTabFocus: kind,
  }
}

/** The stores where somebody works, if they don't grade stores. */
export const storesOf = ({ isGrader, own, stores }: Limits) =>
  isGrader ? [] : own.filter(id => stores.some(({ department_Id }) => isSameId(department_Id, id)))

const idsOf = (choices: readonly { id: Id }[] = []) => choices.map(({ id }) => id)
const joined = (ids: readonly unknown[] | undefined) => ids?.join(',') ?? null

/** The stores that the filter or the tab names. */
function departmentsOf({ zones = [], stores = [] }: IssueFilter, tab: IssueTab | undefined, limits: Limits) {
  const { scope } = limits
  if (stores.length) return idsOf(stores)
  // The stores on offer are the user's own where the organisation limits that.
  if (zones.length)
    return getStoreByZone(scope.stores, idsOf(zones)).flatMap(({ department_Id }) => department_Id ?? [])
  const ownStores = tab?.isOfOwnStore ? storesOf(limits) : []
  return ownStores.length ? ownStores : undefined
}

type Asked = { typeApplyTo: number; text?: string; filter: IssueFilter /** Without one, a search. */; tab?: IssueTab }

/** What a list asks the service for. Nothing when it can only be empty: no store, for the service, means every store. */
export function listQuery({ typeApplyTo, text = '', filter, tab }: Asked, limits: Limits, me: Reader) {
  const chosen = idsOf(filter.status).map(Number)
  const statuses = tab?.statuses?.filter(status => !chosen.length || chosen.includes(status)) ?? chosen
  // Whoever the limits leave no store sees what they have to handle themselves.
  const mine = tab?.mine ?? (limits.scope.filter && !limits.scope.stores.length ? 'assignTo' : undefined)
  // Somebody's own issues are theirs wherever they work.
  const departments = departmentsOf(filter, tab, limits) ?? (mine ? undefined : limits.scope.filter)
  const named = { creator: filter.creator, resultApproved: filter.resultApproved, assignTo: filter.user }
  const people = mine ? idsOf([named[mine] ?? []].flat()) : []
  // A tab of the user's own issues has none of somebody else's.
  const isOfOthers = people.length > 0 && !people.some(id => isSameId(id, me.zeniId))
  const { fromDate, toDate } = filter.dateTime ?? {}
  const hasPeriod = fromDate && toDate
  const isEmpty = isOfOthers || (tab?.statuses && !statuses.length) || departments?.length === 0
  if (isEmpty) return undefined
  const query: IssueQuery = {
    typeApplyTo,
    query: text,
    status: statuses.join(','),
    from: hasPeriod ? dayjs(fromDate).toISOString() : null,
    to: hasPeriod ? dayjs(toDate).toISOString() : null,
    processingStatus: filter.procesStatus?.[0] ? Number(filter.procesStatus[0].id) : null,
    zonesDepartmentId: filter.zones?.[0] ? Number(filter.zones[0].id) : null,
    departmentIds: departments?.join(',') ?? '',
    assignTo: joined(filter.user && idsOf(filter.user)),
    creator: joined(filter.creator && idsOf(filter.creator)),
    resultApproved: filter.resultApproved?.id ?? null,
    assignerType: filter.assignerType ?? null,
    causedByIds: joined(filter.listPersonEmp?.map(({ zeniId }) => zeniId)),
    templateId: filter.template ? Number(filter.template.id) : null,
    groupId: filter.templateGroup ? Number(filter.templateGroup.id) : null,
  }
  return mine ? { ...query, [mine]: String(me.zeniId) } : query
}

/** As the service takes it. */
export const queryText = (query: IssueQuery) => SerializeParam(query).replace('?', '')

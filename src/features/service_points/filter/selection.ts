import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import { countOfFilter } from '@/kit/lists/filterLines'
import type { Colleague } from '@/services/hr/employee'
import type { CheckListQuery } from '@/services/tasks/servicePoints/checkList'
import {
  EStatusExpired,
  EStatusPoint,
  ETabTypeEmployee,
  ETypeApplyTo,
  ECheckListFilter as Kind,
} from '@/services/tasks/servicePoints/codes'
import { getStoreByZone, type storeScope } from '@/services/tasks/servicePoints/storeScope'
import type { CheckListTab } from '../lists/tabQuery'
import type { CheckListFilter } from '../shared/filters'
import { daysOf, lastMonth } from './period'

export const expiryStates = [
  { id: EStatusExpired.notExpired, name: 'Chưa hết hạn', statusExpired: EStatusExpired.notExpired },
  { id: EStatusExpired.expired, name: 'Đã hết hạn', statusExpired: EStatusExpired.expired },
]
export const scoringStates = [
  { id: EStatusPoint.notScored, name: 'Chưa chấm', statusPoint: EStatusPoint.notScored },
  { id: EStatusPoint.scored, name: 'Đã chấm', statusPoint: EStatusPoint.scored },
]
const [notExpired, expired] = expiryStates.map(state => [state])
const [notScored, scored] = scoringStates.map(state => [state])

export type FilterLine = {
  type: (typeof Kind)[keyof typeof Kind]
  field: keyof CheckListFilter
  title: string
  /** One of `ETypeApplyTo`: only lists of these have the line. */
  only?: number
  /** Several may be chosen, and more than one is counted: "3 cửa hàng". */
  counted?: string
}

export const filterLines: FilterLine[] = [
  { type: Kind.templates, field: 'listTypeCheck', title: 'Mẫu chấm điểm', counted: 'mẫu chấm điểm' },
  { type: Kind.period, field: 'timeLine', title: 'Thời gian tạo phiếu' },
  { type: Kind.zone, field: 'listZoneCheck', title: 'Khu vực', only: ETypeApplyTo.Department },
  {
    type: Kind.stores,
    field: 'listDepartCheck',
    title: 'Cửa hàng',
    only: ETypeApplyTo.Department,
    counted: 'cửa hàng',
  },
  {
    type: Kind.employees,
    field: 'listPersonCheck',
    title: 'Nhân viên được chấm điểm',
    only: ETypeApplyTo.Employee,
  },
  { type: Kind.expired, field: 'listExpCheck', title: 'Trạng thái hết hạn' },
  { type: Kind.scored, field: 'listStatusPoint', title: 'Tình trạng chấm' },
  { type: Kind.scorer, field: 'listUserCheck', title: 'Người chấm' },
]

/** What a line says; nothing while it filters nothing. */
export function textOfLine({ field, counted }: FilterLine, filter: CheckListFilter) {
  if (field === 'timeLine') {
    const { from, to } = daysOf(filter.timeLine)
    return from && [from, to].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')
  }
  const chosen: { name?: string; fullName?: string }[] = filter[field] ?? []
  if (!chosen.length) return undefined
  const names = chosen.map(({ name, fullName }) => name || fullName)
  if (counted && (chosen.length > 1 || !names[0])) return `${chosen.length} ${counted}`
  return names.map(name => name || '--').join(', ')
}

export const linesIn = (filter: CheckListFilter) => filterLines.filter(line => textOfLine(line, filter))

const fields = Object.fromEntries(filterLines.map(line => [line.field, line]))

/** The number on the filter's button: `start` is what the tab in front shows. */
export const countOf = (filter: CheckListFilter, start: CheckListFilter) => countOfFilter(fields, filter, start)

/** Tabs about the user: nobody else can be put into this field there. */
export const lockedField = (tab: CheckListTab | undefined): keyof CheckListFilter | undefined =>
  tab === ETabTypeEmployee.ICheckPoint
    ? 'listUserCheck'
    : tab === ETabTypeEmployee.CheckPointForMe
      ? 'listPersonCheck'
      : undefined

type Me = Pick<Colleague, 'zeniId' | 'fullName'>

/** What a tab shows, in the words of the filter that is opened from it. */
export function filterOfTab(tab: CheckListTab, { zeniId, fullName }: Me, isGrader: boolean): CheckListFilter {
  const listUserCheck = [{ id: zeniId, zeniId, name: fullName }]
  const ofStores = isGrader ? { listUserCheck } : {}
  switch (tab) {
    case 'nonCheck':
      return { ...ofStores, listStatusPoint: notScored, listExpCheck: notExpired }
    case 'checkPoint':
      return { ...ofStores, listStatusPoint: scored, listExpCheck: notExpired }
    case 'finishCheck':
      return { ...ofStores, listExpCheck: expired }
    case ETabTypeEmployee.ICheckPoint:
      return { timeLine: lastMonth(), listUserCheck }
    case ETabTypeEmployee.CheckPointForMe:
      return { timeLine: lastMonth(), listPersonCheck: [{ zeniId, fullName }] }
    default:
      return { timeLine: lastMonth() }
  }
}

/** Somebody else is to be the scorer. */
export const isOfOthers = ({ listUserCheck = [] }: CheckListFilter, me: Pick<Me, 'zeniId'>) =>
  listUserCheck.length > 0 && !listUserCheck.some(({ zeniId }) => isSameId(zeniId, me.zeniId))

const joined = (ids: unknown[] | undefined) => ids?.join(',')

/** What the service is asked for. Somebody whose stores are limited never asks about others. */
export function queryOf(
  filter: CheckListFilter,
  typeApplyTo: number,
  scope: Pick<ReturnType<typeof storeScope>, 'filter' | 'stores'>,
  { zeniId }: Pick<Me, 'zeniId'>,
): CheckListQuery {
  const { timeFrom, timeTo } = filter.timeLine ?? {}
  const query = {
    page_size: 20,
    typeApplyTo,
    templateIds: joined(filter.listTypeCheck?.map(({ id }) => id)),
    assignToIds: joined(filter.listUserCheck?.map(({ zeniId }) => zeniId)),
    personIds: joined(filter.listPersonCheck?.map(({ zeniId }) => zeniId)),
    statusExpired: filter.listExpCheck?.[0]?.statusExpired,
    statusPoint: filter.listStatusPoint?.[0]?.statusPoint,
    ...(timeFrom && timeTo && { from: timeFrom, to: timeTo }),
  }
  if (typeApplyTo !== ETypeApplyTo.Department) return query
  // Whoever the limits leave no store sees what they have to score themselves.
  if (scope.filter && !scope.stores.length) return { ...query, assignToIds: String(zeniId) }
  if (filter.listDepartCheck?.length) {
    return { ...query, departmentIds: joined(filter.listDepartCheck.map(store => store.department_Id)) }
  }
  const zone = filter.listZoneCheck?.[0]?.department_Id
  const ofZone = zone ? getStoreByZone(scope.stores, [zone]).map(store => store.department_Id) : []
  return { ...query, zonesDepartmentId: zone, departmentIds: joined(ofZone.length ? ofZone : scope.filter) }
}

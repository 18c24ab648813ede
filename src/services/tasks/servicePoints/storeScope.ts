import { isSameId } from '../../../core/isSameId.ts'
import type { Colleague, Id } from '../../hr/employee.ts'
import type { TicketEntity } from '../ticketDepartment.ts'
import type { CheckList } from './checkList.ts'
import type { ServicePointSetting } from './setting.ts'

type Person = Pick<Colleague, 'mainPosition' | 'actingPositions'> | null | undefined
type Units = TicketEntity[] | null | undefined

/** Looks after the grading of service points. */
export const isServicePointAdmin = (role: string[] | string | null | undefined) =>
  [role].flat().some(name => name === 'admin' || name === 'ta_servicepoint_admin')

/** Where somebody works, the main position first. */
export const ownDepartments = (person: Person) =>
  [person?.mainPosition, ...(person?.actingPositions ?? [])].flatMap(position => position?.departmentId ?? [])

const isOneOf = (id: unknown, ids: readonly unknown[]) => ids.some(one => isSameId(one, id))
const liesIn = (path: string | undefined, zone: unknown) => isOneOf(zone, path?.split(',') ?? [])

/** The stores that lie in one of the zones. */
export const getStoreByZone = (stores: Units, zoneIds: readonly Id[]) =>
  (stores ?? []).filter(({ department_Path }) => zoneIds.some(zone => liesIn(department_Path, zone)))

const ownStores = (stores: Units, own: readonly Id[]) =>
  (stores ?? []).filter(({ department_Id }) => isOneOf(department_Id, own))
const ownZones = (stores: Units, zones: Units, own: readonly Id[]) =>
  (zones ?? []).filter(zone =>
    ownStores(stores, own).some(({ department_Path }) => liesIn(department_Path, zone.department_Id)),
  )

/** All stores of the zones in which somebody has a store. */
export const getDepartmentByZone = (stores: Units, zones: Units, own: readonly Id[]) =>
  getStoreByZone(
    stores,
    ownZones(stores, zones, own).flatMap(({ department_Id }) => department_Id ?? []),
  )

type Scope = {
  /** The departments to which a list is narrowed from the start. Nothing: not narrowed. Empty: there is nothing to see. */
  filter?: number[]
  /** What a filter offers. */
  stores: TicketEntity[]
  zones: TicketEntity[]
}

/**
 * The stores that somebody works on, where the organisation limits that. Lists of check-lists read the limits a little
 * differently from lists of issues: there the one text "LimitDataByZone" counts as both limits, and "LimitData" alone
 * leaves all zones to choose from.
 */
export function storeScope(
  use: 'checkLists' | 'issues',
  given: {
    setting?: ServicePointSetting | null
    /** Administrators, graders, and whoever may see everything. */
    isExempt: boolean
    stores: Units
    zones: Units
    /** Of `ownDepartments`. */
    own: number[]
  },
): Scope {
  const { own, isExempt } = given
  const stores = given.stores ?? []
  const zones = given.zones ?? []
  const limits = given.setting?.limitAcceptDate ?? []
  const isSet = (limit: string) =>
    !isExempt && (use === 'checkLists' ? limits.includes(limit) : [limits].flat().includes(limit))
  const byStore = isSet('LimitData')
  const byZone = isSet('LimitDataByZone')
  if (!byStore && !byZone) return { stores, zones }
  const inZones = getDepartmentByZone(stores, zones, own)
  // To the service, no store means every store: whoever works in one that lies in no zone is limited to that.
  const ofZones = inZones.length ? inZones : ownStores(stores, own)
  return {
    filter: byZone ? ofZones.flatMap(({ department_Id }) => department_Id ?? []) : own,
    stores: byStore ? ownStores(stores, own) : ofZones,
    zones: byZone || use === 'issues' ? ownZones(stores, zones, own) : zones,
  }
}

/** The first zone, in the order of the list, in which a store lies. */
export const zoneOf = (path: string | undefined, zones: Units) =>
  zones?.find(({ department_Id }) => liesIn(path, department_Id))

/** A check-list with what its row says about the store. */
export type ListedCheckList = CheckList & { zoneName: string }

export const withStoreNames = (rows: CheckList[], stores: Units, zones: Units): ListedCheckList[] =>
  rows.map(row => {
    const store = stores?.find(({ department_Id }) => isSameId(department_Id, row.departmentId))
    return {
      ...row,
      departmentName: store?.department_Name || row.departmentName || '--',
      department_Path: store?.department_Path ?? '',
      zoneName: zoneOf(store?.department_Path, zones)?.department_Name || '--',
    }
  })

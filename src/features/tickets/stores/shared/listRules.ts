import { isSameId } from '@/core/isSameId'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TicketStatusSetting } from '@/services/tasks/ticketSetting'
import { type Actor, idsIn } from './records'
import { isFnish } from './statuses'

export const subTabs = [
  { fill: 1, title: 'Đang mở' },
  { fill: 2, title: 'Hoàn tất' },
  { fill: 3, title: 'Từ chối' },
] as const
export type TicketFill = (typeof subTabs)[number]['fill']

/** What the lists of both sides ask for when a type has no status settings, and in a search. */
export const handlerStatuses = { open: '0,1,2,3', searched: '-2,-1,0,1,2,3,4' }
export const requesterStatuses = { open: '5,6,7,0,1,2,3', searched: '0,1,2,3,-2,-1,4' }

/** The statuses of a sub-tab. Cancelled tickets are in none: only a search finds them. */
export function checkFill(
  fill: number,
  settings: Pick<TicketStatusSetting, 'status'>[] | null | undefined,
  open: string,
) {
  if (fill === 2) return '4'
  if (fill === 3) return '-1'
  if (!settings?.length) return open
  return settings
    .map(({ status }) => status)
    .filter(status => !isFnish(status))
    .join()
}

export const isMainUnit = (me: Actor) => (unit: TicketEntity) =>
  isSameId(unit.department_Id, me.mainPosition?.departmentId)

export const isActingUnit = (me: Actor) => (unit: TicketEntity) =>
  !!me.actingPositions?.some(at => isSameId(at.departmentId, unit.department_Id))

const liesIn = (unit: TicketEntity | null | undefined, zone: TicketEntity) =>
  idsIn(unit?.department_Path).some(id => isSameId(id, zone.department_Id))

export const zoneOf = (unit: TicketEntity | null | undefined, zones: TicketEntity[]) =>
  zones.find(zone => liesIn(unit, zone))

const joined = (units: TicketEntity[]) => units.map(({ id }) => id).join() || undefined

/** The units that somebody looks after by job title: with scope 0 their own, with 1 those of their zone. */
export function inChargeScope(me: Actor, scope: number | undefined, stores: TicketEntity[], zones: TicketEntity[]) {
  if (scope === 0) return stores.findLast(isMainUnit(me))?.id
  const zone = scope === 1 ? zoneOf(stores.find(isMainUnit(me)), zones) : undefined
  return zone && joined(stores.filter(store => liesIn(store, zone)))
}

/** The units among the departments that somebody may see by role. */
export const departmentFilter = (units: TicketEntity[], visible: number[] = []) =>
  joined(units.filter(unit => visible.some(id => isSameId(id, unit.department_Id))))

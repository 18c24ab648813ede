import { isSameId } from '@/core/isSameId'
import type { Colleague, Id, Position } from '@/services/hr/employee'
import { EnumEntityType, type TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TicketSetting } from '@/services/tasks/ticketSetting'
import { TYPE_IOT, TYPE_MAINTENANCE } from './menuRights'

export const checkAssignId = (ids: Id[] | null | undefined, userId: Id) => !!ids?.some(id => isSameId(id, userId))

type Asking = Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'>
type Unit = Pick<TicketEntity, 'type' | 'department_Id' | 'department_Path' | 'user_Ids'>

/** The positions in which somebody holds one of the job titles. */
export const getListPosition = ({ mainPosition, actingPositions }: Asking, jobtitleIds: Id[]) =>
  [mainPosition, ...(actingPositions ?? [])].filter(
    (at): at is Position => !!at && jobtitleIds.some(id => isSameId(id, at.jobtitleId)),
  )

const isIn = ({ type, department_Id }: Unit, positions: (Position | null | undefined)[]) =>
  type === EnumEntityType.Department && positions.some(at => at && isSameId(at.departmentId, department_Id))

/** The units for which somebody may open tickets: their own, those that name them, and those below a zone of theirs. */
export function getDepartmentOfMeCreate(units: Unit[], jobtitleIds: Id[], colleague: Asking, zones: Unit[]) {
  const positions = getListPosition(colleague, jobtitleIds)
  const own = zones.filter(({ department_Id }) => positions.some(at => isSameId(at.departmentId, department_Id)))
  const isNamed = ({ type, user_Ids }: Unit) =>
    (type === EnumEntityType.DepartmentMT || type === EnumEntityType.DepartmentIOT) &&
    checkAssignId(user_Ids, colleague.zeniId)
  const isBelow = ({ department_Path }: Unit) =>
    !!department_Path &&
    own.some(zone => department_Path.split(',').some(id => isSameId(id.trim(), zone.department_Id)))
  return units.filter(unit => isNamed(unit) || isIn(unit, [...positions, colleague.mainPosition]) || isBelow(unit))
}

/** For technical support the job title counts in every unit, also in one's own. */
export const getDepartmentOfMeCreateIoT = (units: Unit[], jobtitleIds: Id[], colleague: Asking) =>
  units.filter(
    unit =>
      (unit.type === EnumEntityType.DepartmentIOT && checkAssignId(unit.user_Ids, colleague.zeniId)) ||
      isIn(unit, getListPosition(colleague, jobtitleIds)),
  )

type Rules = {
  type: number
  setting?: Pick<TicketSetting, 'jobtitleIds' | 'assigner_Ids'> | null
  units?: Unit[] | null
  zones?: Unit[] | null
}

/** Whether somebody without a role for it may open tickets of a type. */
export function mayOpenTickets(colleague: Asking | null, { type, setting, units, zones }: Rules) {
  if (!colleague || !setting) return false
  const { jobtitleIds, assigner_Ids } = setting
  const titles = jobtitleIds ?? []
  if (type === TYPE_MAINTENANCE && !getListPosition(colleague, titles).length) return false
  if (checkAssignId(assigner_Ids, colleague.zeniId)) return true
  if (!titles.length) return false
  const own =
    type === TYPE_IOT
      ? getDepartmentOfMeCreateIoT(units ?? [], titles, colleague)
      : getDepartmentOfMeCreate(units ?? [], titles, colleague, zones ?? [])
  return own.length > 0
}

import { isSameId } from '@/core/isSameId'
import { checkAssignId, getListPosition } from '@/navigation/ticketRights'
import { EnumEntityType, type TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TicketAssigner, TicketSetting } from '@/services/tasks/ticketSetting'
import { isMainUnit } from './listRules'
import type { Actor, FormParams } from './records'

export type CreateFacts = {
  me: Actor
  /** Holds an administrator's role of the type. */
  isAdministrator: boolean
  units: TicketEntity[]
  setting?: Pick<TicketSetting, 'jobtitleIds' | 'assigner_Ids'>
}

/** `params` are for the form, where `mayCreate` shows the button; `hasStore` shows the store's tab. */
export type ListRights = { hasStore: boolean; mayCreate: boolean; params: FormParams }
export type FormRights = { mayCreate: boolean; seesAllUnits: boolean }

const names = (me: Actor, unit: TicketEntity | undefined) => checkAssignId(unit?.user_Ids, me.zeniId)
const isReceiver = ({ me, setting }: CreateFacts) => checkAssignId(setting?.assigner_Ids, me.zeniId)
const ownUnit = ({ me, units }: CreateFacts) => units.find(isMainUnit(me))
const ownStore = ({ me, units }: CreateFacts) =>
  units.find(unit => unit.type === EnumEntityType.Department && isMainUnit(me)(unit))
const isIotStaff = ({ me, units }: CreateFacts) =>
  !!me.mainPosition && units.some(unit => unit.type === EnumEntityType.DepartmentIOT && names(me, unit))

/** Has no say without a list of job titles, or without a main position. */
const checkJobtitle = ({ me, setting }: CreateFacts) =>
  setting?.jobtitleIds?.length && me.mainPosition ? getListPosition(me, setting.jobtitleIds).length > 0 : undefined

/** The job titles overrule what the unit's own list says. */
const byTitleOr = (facts: CreateFacts, unit: TicketEntity | undefined) =>
  isReceiver(facts) || (checkJobtitle(facts) ?? names(facts.me, unit))

export function maintenanceListRights(facts: CreateFacts): ListRights {
  const { me, units, isAdministrator } = facts
  const isKnown = units.length > 0 && !!me.mainPosition
  const unit = isKnown ? units.find(one => isMainUnit(me)(one) || names(me, one)) : undefined
  const right = isKnown && (isReceiver(facts) || (unit ? names(me, unit) : !!checkJobtitle(facts)))
  const params = { dataUpdate: null, isAdmin: right, isAdminDepart: isAdministrator }
  return { hasStore: !!unit, mayCreate: right || isAdministrator, params }
}

/** Here the form's two flags mean the opposite of what they mean in maintenance. */
export function scmListRights(facts: CreateFacts): ListRights {
  const unit = ownUnit(facts)
  const right = byTitleOr(facts, unit)
  const params = { dataUpdate: null, isAdmin: facts.isAdministrator, isAdminDepart: right }
  return { hasStore: !!unit, mayCreate: right || facts.isAdministrator, params }
}

export function iotListRights(facts: CreateFacts): ListRights {
  const [isStaff, store] = [isIotStaff(facts), ownStore(facts)]
  const isSetUp = isStaff || (!isReceiver(facts) && checkJobtitle(facts))
  return {
    hasStore: isStaff || !!store,
    mayCreate: isStaff || byTitleOr(facts, store) || facts.isAdministrator,
    params: { dataUpdate: null, isUserSettingIOT: isSetUp || null, isAdmin: null, isAdminDepart: null },
  }
}

const isLeftToForm = ({ isAdmin, isAdminDepart }: FormParams) => isAdmin === null && isAdminDepart === null

export const maintenanceFormRights = (facts: CreateFacts, params: FormParams): FormRights =>
  isLeftToForm(params)
    ? { mayCreate: byTitleOr(facts, ownUnit(facts)), seesAllUnits: facts.isAdministrator }
    : { mayCreate: !!params.isAdmin, seesAllUnits: !!params.isAdminDepart }

export const scmFormRights = (facts: CreateFacts, params: FormParams): FormRights =>
  isLeftToForm(params)
    ? {
        mayCreate: isReceiver(facts) || !!checkJobtitle(facts),
        seesAllUnits: facts.isAdministrator || isReceiver(facts),
      }
    : { mayCreate: !!params.isAdminDepart, seesAllUnits: !!params.isAdmin }

export const iotFormRights = (facts: CreateFacts, params: FormParams): FormRights => ({
  mayCreate: !!params.isAdmin || (isLeftToForm(params) && byTitleOr(facts, ownStore(facts))),
  seesAllUnits: facts.isAdministrator || (isLeftToForm(params) && isIotStaff(facts)),
})

/** The units that the form offers; `unitType` is the kind of the type's own handling units. */
export function offeredStores(
  { me, units, setting }: Omit<CreateFacts, 'isAdministrator'>,
  {
    mayCreate,
    seesAllUnits,
    unitType,
    handlers,
  }: FormRights & { unitType: number; handlers: Pick<TicketAssigner, 'user_Id'>[] },
) {
  if (seesAllUnits || handlers.some(({ user_Id }) => isSameId(user_Id, me.zeniId))) return units
  const positions = getListPosition(me, setting?.jobtitleIds ?? [])
  const offered = units.filter(unit =>
    unit.type === EnumEntityType.Department
      ? positions.some(at => isSameId(at.departmentId, unit.department_Id))
      : unit.type === unitType && names(me, unit),
  )
  // Whoever may create because a unit names them has one to create for, also without the job title.
  return offered.length || !mayCreate ? offered : units.filter(unit => isMainUnit(me)(unit) || names(me, unit))
}

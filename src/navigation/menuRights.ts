import { isSameId } from '@/core/isSameId'
import type { Colleague, Id } from '@/services/hr/employee'
import type { GeneralStoreSetting, StoreSetting } from '@/services/hr/setting'
import { checkRoleWithUserPermission, E_SIGN_ROLES, LIBRARY_ROLES } from '@/services/permissions'
import type { TicketAssigner, TicketIncharge } from '@/services/tasks/ticketSetting'
import type { MenuRights } from './menu'

/** The kinds of tickets, by the numbers that the tasks service knows them by. */
export const TYPE_MAINTENANCE = 6
export const TYPE_SCM = 7
export const TYPE_IOT = 8

/** Opens the directory of employees. */
const enumContact = 'contacR1'

/** What decides over the menu. What a service has not answered is left out. */
export type Facts = {
  colleague?: Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'> | null
  /** Of the sign-in and of the company. */
  roles?: string[]
  /** Given by the HR service. */
  permissions?: string[]
  supervised?: unknown[]
  shifts?: StoreSetting
  generalShifts?: GeneralStoreSetting
  assigners?: Pick<TicketAssigner, 'user_Id' | 'additionalInfo'>[]
  incharge?: TicketIncharge
}

export const noRights: MenuRights = {
  hasPermissionMaintent: false,
  hasPermissionSCM: false,
  hasPermissionIOT: false,
  hasPermissionLibrary: false,
  hasPermissionContact: false,
  hasPermissionSignature: false,
  hasPermissionRegisterShiftRPZK: false,
  hasPermissionChangeShiftRPZK: false,
  supervisorHasPermission: false,
}

/** A right whose own fact is unknown stays what it was `before`. */
export function rightsOf(facts: Facts, before = noRights): MenuRights {
  const { colleague, roles = [], permissions, supervised, shifts, generalShifts, assigners, incharge } = facts
  const hasRole = (...wanted: string[]) => wanted.some(role => roles.includes(role))
  const own = assigners?.filter(({ user_Id }) => isSameId(user_Id, colleague?.zeniId))
  const handles = (type: number) =>
    own?.some(({ additionalInfo }) => additionalInfo?.some(({ value }) => isSameId(value, type)))
  return {
    hasPermissionMaintent:
      hasRole('admin', 'ta_ticket_admin') || (handles(TYPE_MAINTENANCE) ?? before.hasPermissionMaintent),
    hasPermissionSCM: hasRole('admin', 'ta_scm_admin') || (handles(TYPE_SCM) ?? before.hasPermissionSCM),
    hasPermissionIOT:
      hasRole('admin', 'ta_iot_admin') ||
      handles(TYPE_IOT) ||
      isInCharge(incharge, colleague) ||
      (!(assigners && incharge) && before.hasPermissionIOT),
    hasPermissionLibrary: hasRole(...LIBRARY_ROLES),
    hasPermissionContact: permissions?.includes(enumContact) ?? before.hasPermissionContact,
    hasPermissionSignature: permissions
      ? checkRoleWithUserPermission(permissions, E_SIGN_ROLES)
      : before.hasPermissionSignature,
    hasPermissionRegisterShiftRPZK: shifts ? shifts.isRegisterShift === true : before.hasPermissionRegisterShiftRPZK,
    hasPermissionChangeShiftRPZK: generalShifts
      ? generalShifts.isChangeShift === true
      : before.hasPermissionChangeShiftRPZK,
    supervisorHasPermission: supervised ? supervised.length > 0 : before.supervisorHasPermission,
  }
}

/** Technical support may also be a matter of the job title. */
export function isInCharge(setting: TicketIncharge | undefined, colleague: Facts['colleague']) {
  const { isApplyInChargeByJobtitle, jobtitleIdsInCharge, defaultJobtitleIdInCharge } = setting ?? {}
  if (isApplyInChargeByJobtitle === false || !jobtitleIdsInCharge?.length) return false
  const isNamed = (id: Id | undefined) =>
    [...jobtitleIdsInCharge, defaultJobtitleIdInCharge].some(named => isSameId(named, id))
  return [colleague?.mainPosition, ...(colleague?.actingPositions ?? [])].some(at => isNamed(at?.jobtitleId))
}

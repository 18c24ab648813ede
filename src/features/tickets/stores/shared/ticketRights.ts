import { isSameId } from '@/core/isSameId'
import { readUtc } from '@/core/time/formatTime'
import { checkAssignId, getListPosition } from '@/navigation/ticketRights'
import type { JobPositionsSetting, UnitSetting } from '@/services/tasks/campaign/ticketUnit'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { EnumEntityType, type TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TicketAssigner } from '@/services/tasks/ticketSetting'
import type { CreateFacts } from './createRights'
import { type Actor, type Candidate, idsIn, infoOf } from './records'
import { isFnish, logsOf, Status } from './statuses'

type Roles = { adminRoles: string[] }
type Placed = Pick<CampaignTicket, 'ref_To_Entity'>

/** Whole texts are compared: "ta_scm_admin" is no "admin". */
export const isAdministrator = ({ adminRoles }: Roles, { role }: Pick<Actor, 'role'>) =>
  [role ?? []].flat().some(held => adminRoles.includes(held))

const lists = (handler: TicketAssigner, key: string, unit: TicketEntity | null | undefined) =>
  idsIn(infoOf(handler, key)).some(id => isSameId(id, unit?.department_Id))

/** Those who serve the ticket's unit or are in general charge; where nobody is, all handlers of the type. */
export function candidatesOf({ ref_To_Entity }: Placed, handlers: TicketAssigner[]): Candidate[] {
  const serving = handlers.filter(one => one.isGeneralInCharge || lists(one, 'Departments', ref_To_Entity))
  return (serving.length ? serving : handlers)
    .filter((one, place, all) => all.findIndex(other => isSameId(other.user_Id, one.user_Id)) === place)
    .map(one => ({
      zeniId: one.user_Id,
      fullName: one.user_Name,
      user_Hr_Id: one.user_Hr_Id,
      phone: one.user_Phone,
      jobtitleName: one.job_Title_Name,
      departmentName: one.department_Name,
      additionalInfo: one.additionalInfo,
    }))
}

/** Who usually takes a unit's tickets. Only for showing: it is never sent. */
export const defaultHandler = (
  unit: TicketEntity | null | undefined,
  handlers: TicketAssigner[],
  fallbackId?: number | null,
) =>
  handlers.find(one => lists(one, 'Default_Departments', unit)) ??
  handlers.find(one => isSameId(one.user_Id, fallbackId))

/** An administrator, the ticket's handler, or somebody who could be. */
export const mayHandle = (
  profile: Roles,
  me: Actor,
  ticket: Pick<CampaignTicket, 'assignTo'>,
  candidates: Candidate[],
) =>
  isAdministrator(profile, me) ||
  isSameId(ticket.assignTo?.id, me.zeniId) ||
  candidates.some(({ zeniId }) => isSameId(zeniId, me.zeniId))

/** Opens tickets for the ticket's unit, by job title and by name. A receiver never counts as one. */
export const isUnitRequester = (
  { ref_To_Entity }: Placed,
  { me, units, setting }: Omit<CreateFacts, 'isAdministrator'>,
) =>
  !checkAssignId(setting?.assigner_Ids, me.zeniId) &&
  getListPosition(me, setting?.jobtitleIds ?? []).length > 0 &&
  checkAssignId(units.find(unit => isSameId(unit.department_Id, ref_To_Entity?.department_Id))?.user_Ids, me.zeniId)

/** The one who opened the ticket, or who could have. */
export const isRequester = (
  ticket: Placed & Pick<CampaignTicket, 'created_By'>,
  facts: Omit<CreateFacts, 'isAdministrator'>,
) => isSameId(ticket.created_By?.id, facts.me.zeniId) || isUnitRequester(ticket, facts)

/** A requester may cancel until the work has begun. */
export const isCancellable = (status: number) => !isFnish(status) && status !== Status.inProgress

/** Counts from the first completion, also after a reopening. A history without one leaves the window open. */
export function isRatingExpired(ticket: Pick<CampaignTicket, 'logs' | 'ticket_Status'>, now = Date.now()) {
  const [first] = logsOf(ticket, Status.completed)
  return (
    ticket.ticket_Status === Status.completed && !!first && now - readUtc(first.created_At).valueOf() > 72 * 3_600_000
  )
}

/** What hasn't loaded counts as empty. */
export type RatingFacts = {
  me: Actor
  isRequester?: boolean
  positions?: JobPositionsSetting
  unitSettings?: UnitSetting[]
  managed?: { id: number }[]
}

/** In a store the main job title decides, with the store's list or its management; another unit has one representative. */
function ratesFor(
  { ref_To_Entity: unit }: Placed,
  { me, unitSettings, managed }: RatingFacts,
  jobtitleIds?: number[] | null,
) {
  if (!unit) return false
  const isUnit = (id: number) => isSameId(id, unit.department_Id)
  if (unit.type !== EnumEntityType.Department)
    return isSameId(unitSettings?.find(one => isUnit(one.departmentId))?.personRepresentId, me.zeniId)
  return (
    !!jobtitleIds?.some(id => isSameId(id, me.mainPosition?.jobtitleId)) &&
    (checkAssignId(unit.user_Ids, me.zeniId) || !!managed?.some(({ id }) => isUnit(id)))
  )
}

export function isMaintenanceRater(ticket: Placed, facts: RatingFacts) {
  const { evaluateInStore, jobtitleIds } = facts.positions ?? {}
  return (
    !!evaluateInStore && ratesFor(ticket, facts, evaluateInStore.type === 2 ? evaluateInStore.jobtitleIds : jobtitleIds)
  )
}
export const isScmRater = (ticket: Placed, facts: RatingFacts) =>
  !!facts.positions && ratesFor(ticket, facts, facts.positions.jobtitleIds)

export const mayRate = (
  profile: { isRater: (ticket: Placed, facts: RatingFacts) => boolean },
  ticket: CampaignTicket,
  facts: RatingFacts,
) => ticket.ticket_Status === Status.completed && !isRatingExpired(ticket) && profile.isRater(ticket, facts)

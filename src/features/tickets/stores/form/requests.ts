import { allOf, dataIfAny, dataOf, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { readUtc } from '@/core/time/formatTime'
import type { MediaItem } from '@/kit/media/mediaItem'
import { uploadOrFail } from '@/services/files/upload'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { VelmoraTask } from '@/services/tasks'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import type { NewTicket } from '@/services/tasks/campaignTicket'
import { EnumEntityType, type TicketEntity } from '@/services/tasks/ticketDepartment'
import { GraphqlFailure } from '@/services/transport/graphql'
import { rootOf } from '@/services/transport/graphqlResult'
import { offeredStores } from '../shared/createRights'
import { requesterStatuses } from '../shared/listRules'
import { holds, plainFiles } from '../shared/payload'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import type { Actor, Follower, FormParams } from '../shared/records'
import { settingIfAny } from '../shared/settingIfAny'
import { isAdministrator } from '../shared/ticketRights'
import type { FormVariant } from './variants'

/** All that a new ticket's form needs, in one round. */
export async function loadFirst({ profile, asks }: FormVariant, me: Actor, params: FormParams) {
  const { type, unitType } = profile
  const { formList, formRights } = profile.units
  const listed = rootOf(VelmoraTask.getTicketDepart(...formList))
  const { data } = await allOf({
    listed,
    units: String(formRights) === String(formList) ? listed : rootOf(VelmoraTask.getTicketDepart(...formRights)),
    own: settingIfAny(type),
    handlers: rootOf(VelmoraTask.getTicketAssigners(type)),
    fields: rootOf(VelmoraTask.getFromCreate(type)),
  })
  const { units, handlers } = data
  const { setting } = data.own
  const facts = { me, units, setting, isAdministrator: isAdministrator(profile, me) }
  const rights = profile.formRights(facts, params)
  const stores = offeredStores({ me, units: data.listed, setting }, { ...rights, unitType, handlers })
  if (!stores.length && !rights.mayCreate) throw new ServiceFailure('Bạn không có quyền tạo phiếu', 403)
  return { data: { stores, setting, handlers, fields: data.fields.filter(asks) } }
}

/** A setting that can't be read keeps nobody from completing a ticket. */
export async function needsResultPicture({ profile, asksResultPicture }: FormVariant) {
  const setting = asksResultPicture ? await dataIfAny(rootOf(VelmoraTask.getStatusTicket(profile.type))) : undefined
  return { data: !!setting?.isRequiredPicture }
}

const unitManagers = new Map<number, typeof ticketUnitOperations.getManagersOfMTUnit>([
  [EnumEntityType.DepartmentMT, ticketUnitOperations.getManagersOfMTUnit],
  [EnumEntityType.DepartmentSCM, ticketUnitOperations.getManagersOfSCMUnit],
  [EnumEntityType.DepartmentIOT, ticketUnitOperations.getManagersOfIOTUnit],
])

/** The unit's managers with an account; nobody when they can't be looked up. */
export async function getDefaultFollowers({ id, type, department_Id }: TicketEntity): Promise<Follower[]> {
  if (type === EnumEntityType.Department && department_Id) {
    const department = await dataIfAny(departmentStaffOperations.getApiDepartmentDetail(department_Id))
    return (department?.managers ?? []).flatMap(({ zeniId, ...manager }) => (zeniId ? { ...manager, zeniId } : []))
  }
  const ask = unitManagers.get(type)
  const managers = (ask && (await dataIfAny(ask(id)))) ?? []
  return managers.flatMap(({ zeniId, name, userDepartmentName }) =>
    zeniId ? { zeniId, fullName: name, departmentName: userDepartmentName } : [],
  )
}

/** `isConfig` marks the pictures of a result. */
export const uploadPictures = async (files: MediaItem[], isConfig: boolean) =>
  plainFiles((await uploadOrFail(files)).map(file => ({ ...file, isConfig })))

type Entered = Pick<NewTicket, 'idUser' | 'name' | 'follower_Ids' | 'priority'> &
  Required<Pick<NewTicket, 'additionalInfo' | 'ref_To_Entity_Id'>>

/** The rule groups are read afresh: they may have changed while the form was open. */
async function handlerFor({ type, assign }: TicketTypeProfile, ticket: Entered) {
  if (!assign) return null
  const { setting } = dataOf(await settingIfAny(type).catch(stopAtFailure))
  const found = assign(setting?.assignSettings, ticket.additionalInfo, ticket.ref_To_Entity_Id)
  if (found.error) throw new ServiceFailure(found.message)
  return found.assignTo_Id
}

/** When somebody began to send a ticket, and whether an answer to that got lost. */
export type Try = { since: number; isLost?: boolean }

/** The tickets whose opening the user has been told of: whoever says the same once more means it. */
const known = new Set<string>()

/**
 * The ticket that an earlier try has opened. The clocks of phone and service differ a little; whoever has left a form and
 * fills in the same once more takes longer.
 */
async function openedSince(since: number, { type, idUser, name, ...ticket }: NewTicket) {
  const conditions = { task_Type: type!, owner_Id: idUser, name, campaign_Filter_Status: requesterStatuses.open }
  const { data } = dataOf(await rootOf(VelmoraTask.campaignTasks(1, conditions)).catch(stopAtFailure))
  return data.find(
    one =>
      !known.has(one.id) &&
      one.name === name &&
      one.ref_To_Entity?.id === ticket.ref_To_Entity_Id &&
      holds(one, ticket.additionalInfo, ticket.attachments) &&
      readUtc(one.created_At).valueOf() > since - 30_000,
  )
}

async function send(ticket: NewTicket) {
  const sent = VelmoraTask.createTast(ticket)
  const created = await dataIfAny(rootOf(sent))
  if (created) return created
  const answer = await sent
  const refusal = answer instanceof GraphqlFailure ? answer.graphQLErrors[0]?.message : undefined
  throw new ServiceFailure(refusal || 'Lỗi hệ thống, vui lòng thử lại sau.')
}

export async function createTask(profile: TicketTypeProfile, entered: Entered, files: MediaItem[], tried: Try) {
  const assignTo_Id = await handlerFor(profile, entered)
  const attachments = await uploadPictures(files, false)
  const ticket = { ...entered, type: profile.type, assignTo_Id, attachments }
  const opened = (tried.isLost && (await openedSince(tried.since, ticket))) || (await send(ticket))
  known.add(opened.id)
  return opened
}

import { isSameId } from '@/core/isSameId'
import { allOf, dataIfAny, dataOf } from '@/core/load/result'
import { isInCharge } from '@/navigation/menuRights'
import { VelmoraTask } from '@/services/tasks'
import { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import type { TicketIncharge } from '@/services/tasks/ticketSetting'
import { rootOf } from '@/services/transport/graphqlResult'
import { answerIfAny } from '../shared/answerIfAny'
import { departmentFilter, inChargeScope } from '../shared/listRules'
import type { Actor } from '../shared/records'
import { settingIfAny } from '../shared/settingIfAny'
import { isAdministrator } from '../shared/ticketRights'
import type { ListManner } from './manners'

const unasked = Promise.resolve({ data: false as const })

/** Without them the lists ask for the usual statuses. */
const statusesOf = (type: number) => dataIfAny(ticketUnitOperations.getTicketStatus(type))

/** A failed read fails the list: without a scope it would show every store's tickets. */
async function scopeOf(me: Actor, type: number, { jobInChargeScope }: TicketIncharge) {
  const level = (depth: number) => rootOf(VelmoraTask.getTicketDepart(depth, type, true))
  const { data } = await allOf({ stores: level(1), zones: jobInChargeScope === 1 ? level(2) : unasked })
  return inChargeScope(me, jobInChargeScope, data.stores, data.zones || [])
}

/** What a handler's list must know before it asks for rows. */
export async function handlerSetup({ profile, hasViewSetting, hasInCharge }: ListManner, me: Actor) {
  const { type } = profile
  const isAdmin = isAdministrator(profile, me)
  const statuses = statusesOf(type)
  const inCharge = hasInCharge && !isAdmin ? answerIfAny(VelmoraTask.getTicketSettingIncharge()) : undefined
  // Its failure matters only to those who are no handlers.
  inCharge?.catch(() => {})
  const { data } = await allOf({
    handlers: rootOf(VelmoraTask.getTicketAssigners(type)),
    setting: hasViewSetting ? rootOf(VelmoraTask.getTicketSetting(type)) : unasked,
  })
  const { handlers, setting } = data
  const isRoleAdminOrAssigner = isAdmin || handlers.some(({ user_Id }) => isSameId(user_Id, me.zeniId))
  const settingInchargeIOT = isRoleAdminOrAssigner ? undefined : await inCharge
  const isScoped = !!settingInchargeIOT && isInCharge(settingInchargeIOT, me)
  return {
    data: {
      handlers,
      hasRight: isRoleAdminOrAssigner || isScoped,
      seesOnlyOwn: !isAdmin && !!setting && setting.permissionViewTicketOfMaintainer === 1,
      scope: isScoped ? await scopeOf(me, type, settingInchargeIOT) : undefined,
      statuses: await statuses,
    },
  }
}
export type HandlerSetup = Awaited<ReturnType<typeof handlerSetup>>['data']

/** What a requester's list must know before it asks for rows. */
export async function requesterSetup({ profile, hasRoleView }: ListManner, me: Actor) {
  const { listRights, ownStore } = profile.units
  const isAdmin = isAdministrator(profile, me)
  const statuses = statusesOf(profile.type)
  const visible = hasRoleView && !isAdmin ? dataIfAny(ticketUnitOperations.iotGetDepartmentByRoleView()) : undefined
  const asked = rootOf(VelmoraTask.getTicketDepart(...listRights))
  const { units, stores, own } = dataOf(
    await allOf({
      units: asked,
      stores: String(ownStore) === String(listRights) ? asked : rootOf(VelmoraTask.getTicketDepart(...ownStore)),
      own: settingIfAny(profile.type),
    }),
  )
  return {
    data: {
      ...profile.listRights({ me, isAdministrator: isAdmin, units, setting: own.setting }),
      hasUnits: units.length > 0,
      storeId: profile.ownStore(stores, me)?.id ?? null,
      defaultDepartmentFilter: departmentFilter(units, await visible),
      statuses: await statuses,
    },
  }
}
export type RequesterSetup = Awaited<ReturnType<typeof requesterSetup>>['data']

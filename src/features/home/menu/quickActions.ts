import { onPersonChange } from '@/core/forget'
import { dataOf, failureTexts } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from '@/navigation/menuRights'
import { mayOpenTickets } from '@/navigation/ticketRights'
import type { Id } from '@/services/hr/employee'
import { filterMenuByUserPermission } from '@/services/permissions'
import { VelmoraTask } from '@/services/tasks'
import { EHomepageKind } from '@/services/tasks/homepage'
import type { GraphqlResult } from '@/services/transport/graphql'
import { boundActions, store, useAppState } from '@/store'

/** Something to create, by its key; the organisation may give it a name of its own. */
export type QuickAction = { key: string; name?: string }

export const DEFAULT_QUICK_ACTIONS: QuickAction[] = [{ key: 'checkin' }, { key: 'leaves' }]

/** These need a right to open tickets of the type: one of the roles, or what the type's settings say. */
const TICKET_QUICK_CREATE = [
  { key: 'maintenance', type: TYPE_MAINTENANCE, listRole: ['admin', 'ta_ticket_admin'] },
  { key: 'iot', type: TYPE_IOT, listRole: ['admin', 'ta_iot_admin'] },
  { key: 'scm', type: TYPE_SCM, listRole: ['admin', 'ta_scm_admin'] },
]

async function configList(orgId: Id) {
  const entries = dataOf(await VelmoraTask.get_homepage(orgId, EHomepageKind.quickAction))
  return entries.flatMap(({ key, ...entry }) => (key ? [{ ...entry, key }] : []))
}

/** Only a refusal is an answer to remember: a lost connection or a broken service ends the build. */
async function mayGrade() {
  const result = await VelmoraTask.getTemplateCreate()
  const refusal = typeof result === 'object' && result.error ? result : undefined
  if (!refusal || (refusal.status ?? 0) >= 500) return dataOf(result).length > 0
  ToastShow('error', refusal.message || failureTexts.usual)
  return false
}

/** Failures are thrown; a company that has no tickets of a type gives nothing for it. */
const given = <Answer>(result: GraphqlResult<string, Answer>) =>
  result && !result.error ? Object.values(result.data)[0] : undefined

async function mayCreateTicket(type: number) {
  const isIOT = type === TYPE_IOT
  const [setting, units, zones] = await Promise.all([
    VelmoraTask.getStatusTicket(type).then(given),
    VelmoraTask.getTicketDepart(1, type, isIOT).then(given),
    isIOT ? undefined : VelmoraTask.getTicketDepart(2, type).then(given),
  ])
  return mayOpenTickets(store.getState().app.colleague, { type, setting, units, zones })
}

async function isAllowed(key: string, roles: string[]) {
  if (key === 'service_point') return mayGrade()
  const ticket = TICKET_QUICK_CREATE.find(one => one.key === key)
  return !ticket || ticket.listRole.some(role => roles.includes(role)) || mayCreateTicket(ticket.type)
}

let person = 0
onPersonChange(() => {
  person++
  boundActions.getListQuickAction([])
})

/** Built once for a person in a company. */
async function loadQuickActions(): Promise<QuickAction[]> {
  const { quickActions, colleague, authVelmora, userPermission } = store.getState().app
  if (quickActions.length) return quickActions as QuickAction[]
  const own = person
  const configured = filterMenuByUserPermission(await configList(colleague?.orgId ?? ''), userPermission)
  const offered = [...DEFAULT_QUICK_ACTIONS, ...configured].filter(
    ({ key }, index, all) => all.findIndex(other => other.key === key) === index,
  )
  const roles = [...(userPermission ?? []), ...(authVelmora?.userInfo?.role ?? [])]
  const answers = await Promise.all(offered.map(({ key }) => isAllowed(key, roles)))
  const allowed = offered.filter((_, index) => answers[index]).map(({ key, name }) => ({ key, name }))
  if (userPermission && own === person) boundActions.getListQuickAction(allowed)
  return allowed
}

/** What the signed-in person may create. Two things can be created by everybody, whatever the services say. */
export function useCheckQuickService() {
  const isWaiting = useAppState(state => state.app.isLoadingUserPermission)
  const known = useAppState(state => state.app.quickActions) as QuickAction[]
  const load = useLoad(async () => ({ data: isWaiting ? [] : await loadQuickActions() }), [isWaiting])
  const quickActions = [known, load.value ?? []].find(list => list.length) ?? DEFAULT_QUICK_ACTIONS
  return { ...load, quickActions, isLoading: !known.length && (isWaiting || load.isLoading) }
}

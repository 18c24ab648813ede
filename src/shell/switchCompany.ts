import { forgetPerson, onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { answerOf } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { leaveBegun, startWith } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import type { RouteName } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { GetAuthInfo, StoreNewSubCompanyId } from '@/services/identity/session'
import { actions, store } from '@/store'
import { applyCompanyInfo, companyInfoOf } from './launchCheck'

const { dispatch } = store

/** Whether the HR service has this company for the user's current one by now. */
async function isCurrent(companyId: Id) {
  const info = await VelmoraHr.getCompanyInfo().catch(() => undefined)
  return isSameId(companyInfoOf(info).selectingCompanyId, companyId)
}

async function loadRights() {
  const info = await VelmoraHr.getCompanyInfo().catch(() => undefined)
  const record = await GetAuthInfo()
  if (record) applyCompanyInfo(record, info)
}

/** The HR service has made it the current one. */
async function enter(companyId: Id) {
  await StoreNewSubCompanyId(companyId)
  forgetPerson()
  const { companies } = store.getState().app
  dispatch(actions.setCompanyInfo(companies.find(({ id }) => isSameId(id, companyId))))
  dispatch(actions.setUserPermission(null))
  dispatch(actions.setIsLoadingUserPermission(true))
  await loadRights()
  // Going back may not lead to screens of the other company.
  startWith('TabStack')
}

async function change(companyId: Id, routerSub?: string) {
  try {
    answerOf(await VelmoraHr.getTransferCompany(companyId))
  } catch (caught) {
    // Where only the answer got lost, everything that is sent from now on belongs to the new company.
    if (!(await isCurrent(companyId))) throw caught
  }
  await enter(companyId)
  if (!routerSub) return
  const params = routerSub === 'FormListScreen' ? { keyApp: 'kwf_handled_list' } : undefined
  // It came through the store, which knows no routes.
  setTimeout(() => openPlace({ route: routerSub as RouteName, params }), 300)
}

let last: Promise<void> = Promise.resolve()
let isTelling = false
// What was under way for somebody else never ends.
onPersonChange(() => {
  last = Promise.resolve()
  isTelling = false
})

const inTurn = (step: () => Promise<void>) => {
  last = last.then(step, step)
  return last
}

/**
 * Makes a company the user's current one and opens its home, then the screen that the user was on the way to. Throws
 * when the HR service doesn't agree: everything is as it was then. Who goes back meanwhile and chooses another company
 * ends there, in the service too.
 */
export const switchCompany = (companyId: Id, routerSub?: string) => inTurn(() => change(companyId, routerSub))

/**
 * The HR service knows one company per person: when they choose another on a second device, this one's lists and
 * whatever it sends belong to that too. For those who come back to the application.
 */
export async function followCompany() {
  if (isTelling || store.getState().app.companies.length < 2) return
  const before = last
  await before.catch(() => {})
  const { selectingCompanyId: id, companies } = companyInfoOf(await VelmoraHr.getCompanyInfo().catch(() => undefined))
  const { companyInfo } = store.getState().app
  if (isTelling || last !== before || !id || !companyInfo || isSameId(id, companyInfo.id)) return
  isTelling = true
  const goOn = () => {
    isTelling = false
    leaveBegun(() => inTurn(() => enter(id)))
  }
  const name = companies?.find(one => isSameId(one.id, id))?.name ?? 'công ty khác'
  showAlert(`Bạn đã chuyển sang ${name} trên một thiết bị khác.`, [{ text: 'Đồng ý', onPress: goOn }], 'Chuyển công ty')
}

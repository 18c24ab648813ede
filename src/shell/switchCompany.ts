import { forgetPerson, onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { answerOf } from '@/core/load/result'
import { startWith } from '@/navigation/navigate'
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

async function change(companyId: Id, routerSub?: string) {
  try {
    answerOf(await VelmoraHr.getTransferCompany(companyId))
  } catch (caught) {
    // Where only the answer got lost, everything that is sent from now on belongs to the new company.
    if (!(await isCurrent(companyId))) throw caught
  }
  // The HR service remembers the choice as well.
  await StoreNewSubCompanyId(companyId)
  forgetPerson()
  const { companies } = store.getState().app
  dispatch(actions.setCompanyInfo(companies.find(({ id }) => isSameId(id, companyId))))
  dispatch(actions.setUserPermission(null))
  dispatch(actions.setIsLoadingUserPermission(true))
  await loadRights()
  // Going back may not lead to screens of the other company.
  startWith('TabStack')
  if (!routerSub) return
  const params = routerSub === 'FormListScreen' ? { keyApp: 'kwf_handled_list' } : undefined
  // It came through the store, which knows no routes.
  setTimeout(() => openPlace({ route: routerSub as RouteName, params }), 300)
}

let last: Promise<void> = Promise.resolve()
// What was under way for somebody else never ends.
onPersonChange(() => {
  last = Promise.resolve()
})

/**
 * Makes a company the user's current one and opens its home, then the screen that the user was on the way to. Throws
 * when the HR service doesn't agree: everything is as it was then. Who goes back meanwhile and chooses another company
 * ends there, in the service too.
 */
export function switchCompany(companyId: Id, routerSub?: string) {
  const begin = () => change(companyId, routerSub)
  last = last.then(begin, begin)
  return last
}

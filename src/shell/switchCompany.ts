import { forgetPerson } from '../core/forget'
import { answerOf } from '../core/result'
import { open, startWith } from '../navigation/navigate'
import { root } from '../navigation/root'
import type { RouteName } from '../navigation/routes'
import { VelmoraHr } from '../services/hr'
import type { Id } from '../services/hr/employee'
import { GetAuthInfo, StoreNewSubCompanyId } from '../services/session'
import { actions, store } from '../store'
import { applyCompanyInfo } from './launchCheck'

const { dispatch } = store

/** Name and rights of the company that the HR service now answers for. */
async function enterCompany(companyId: Id) {
  await StoreNewSubCompanyId(companyId)
  const info = answerOf(await VelmoraHr.getCompanyInfo())
  const record = await GetAuthInfo()
  if (!record) throw new Error('signed out meanwhile')
  const { companies } = store.getState().app
  dispatch(actions.setCompanyInfo(companies.find(({ id }) => String(id) === String(companyId))))
  applyCompanyInfo(record, info)
}

/**
 * Makes a company the user's current one and opens its home, then the screen that the user was on the way to. Throws
 * when the HR service doesn't agree: everything is as it was then.
 */
export async function switchCompany(companyId: Id, routerSub?: string) {
  answerOf(await VelmoraHr.getTransferCompany(companyId))
  forgetPerson()
  dispatch(actions.setUserPermission(null))
  dispatch(actions.setIsLoadingUserPermission(true))
  try {
    await enterCompany(companyId)
  } catch {
    // The services have changed the company already, so the old screens won't do: the launch check tries on.
    root.close()
    return
  }
  // Going back may not lead to screens of the other company.
  startWith('TabStack')
  if (!routerSub) return
  const params = routerSub === 'FormListScreen' ? { keyApp: 'kwf_handled_list' } : undefined
  setTimeout(() => open(routerSub as RouteName, params as undefined), 300)
}

import { Platform } from 'react-native'
import { analytics } from '@/core/device/analytics'
import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataIfAny, failureText, noRecord, type Refusal } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { settings } from '@/core/settings'
import { keyStore, Storage } from '@/core/storage'
import type { Colleague, CompanyInfo } from '@/services/hr/employee'
import { launchOperations } from '@/services/hr/launch'
import type { AuthInfo } from '@/services/identity/authInfo'
import { GetAuthInfo, StoreNewSubCompanyId } from '@/services/identity/session'
import { asksForTerms, isProductTeam } from '@/services/orgs'
import { actions, store } from '@/store'
import { checkLockScreen } from './lock/checkLockScreen'

/** How the check ended: the application may open, the account may not use it, or a text says what went wrong. */
type LaunchOutcome =
  | { type: 'ready' }
  | { type: 'wrongAccount' }
  /** The user has forgotten the code of the app lock and begins anew. */
  | { type: 'signedOut' }
  /** `canRetry`: the sign-in record is good, the same check may work in a moment. */
  | { type: 'failed'; message: string; canRetry: boolean }

const signInAgain = 'Không lấy được thông tin người dùng. Vui lòng đăng nhập lại'
const failed = (message: string, canRetry = false): LaunchOutcome => ({ type: 'failed', message, canRetry })

const { dispatch } = store

/** Services give a single role as a text. */
const rolesIn = (value: string[] | string | null | undefined) => [value || []].flat().filter(Boolean)

/** Its fields stand in the answer itself or, as those of other operations, in `data`. */
export function companyInfoOf(info: ApiResult<CompanyInfo & { data?: CompanyInfo | null }>): CompanyInfo {
  if (!info || info.error) return {}
  const { data, ...own } = info as CompanyInfo & { data?: CompanyInfo | null }
  return data ?? own
}

/**
 * Puts company and rights into the store. The stored record keeps the identity service's own roles; without an answer
 * these are all that the user has.
 */
export function applyCompanyInfo(record: AuthInfo, info: ApiResult<CompanyInfo>) {
  if (!info || info.error) ToastShow('error', 'Lỗi không lấy được thông tin công ty')
  const { selectingCompanyId, ...given } = companyInfoOf(info)
  const companies = Array.isArray(given.companies) ? given.companies : []
  if (companies.length) {
    const selected = companies.find(({ id }) => isSameId(id, selectingCompanyId))
    dispatch(actions.setCompanyInfo(selected))
    dispatch(actions.setCompanies(companies))
  }
  const { userInfo } = record
  const own = rolesIn(userInfo?.role)
  const role = own.length ? [...own, ...rolesIn(given.roles)] : own
  dispatch(actions.authVelmora({ ...record, userInfo: userInfo && { ...userInfo, role } }))
}

function reportSignIn({ userInfo }: AuthInfo) {
  if (!settings.isProduction || !userInfo) return
  const { orgid, orgname, sub } = userInfo
  analytics
    .start({ org_id: String(orgid), org_name: orgname ?? '', zeni_id: sub })
    .then(() => analytics.log('login_android'))
    .catch(() => {})
}

/** The terms are asked for once per person on a device. */
async function askForTerms({ orgId, zeniId }: Colleague) {
  if (Platform.OS !== 'ios' || !asksForTerms(orgId)) return
  const accepted = await Storage.load<{ zeniId: unknown }>(keyStore.isLogined)
  if (!isSameId(accepted?.zeniId, zeniId)) dispatch(actions.showPrivacyInfo(true))
}

/** The HR service knows which company is in use, the identity service may not; what the device keeps goes by it. */
async function withCompany(record: AuthInfo, info: ApiResult<CompanyInfo>): Promise<AuthInfo> {
  const { selectingCompanyId: id } = companyInfoOf(info)
  if (!id || !record.userInfo || isSameId(id, record.userInfo.subCompanyId)) return record
  await StoreNewSubCompanyId(id)
  return { ...record, userInfo: { ...record.userInfo, subCompanyId: id } }
}

/** Everything between a sign-in record and the first screen. */
export async function checkLoginInfo(record: AuthInfo | null | undefined): Promise<LaunchOutcome> {
  const userInfo = record?.userInfo
  if (!record || !userInfo?.sub) return failed(`${signInAgain}!`)

  const account = await dataIfAny(launchOperations.getCheckAccount(userInfo.orgid))
  if (account?.isAcceptable === false) return { type: 'wrongAccount' }

  let employee: ApiResult<{ data: Colleague }>
  let company: ApiResult<CompanyInfo>
  try {
    ;[employee, company] = await Promise.all([
      launchOperations.getColleague(userInfo.sub),
      launchOperations.getCompanyInfo().catch(() => undefined),
    ])
  } catch (lost) {
    return failed(failureText(lost), true)
  }
  // Whichever ended the session: before anybody is in, nobody is asked to sign in again.
  const latest = await GetAuthInfo()
  if (!latest) return failed(`${signInAgain}.`)
  const colleague = employee && !employee.error ? employee.data : undefined
  if (!colleague?.zeniId) {
    const refusal = employee ? (employee as Refusal) : undefined
    const isOwnError = !!refusal?.error && !refusal.status && refusal.message !== noRecord.message
    const advice = isOwnError ? 'Không lấy được thông tin người dùng. Vui lòng thử lại.' : `${signInAgain}.`
    return failed(advice, isOwnError || employee === false)
  }

  reportSignIn(latest)
  if (isProductTeam(colleague)) {
    dispatch(actions.setIsCheckInFace(true))
    dispatch(actions.setIsQuorvaneTeam(true))
  }
  dispatch(actions.getColleague(colleague))
  // These calls may have renewed the tokens.
  applyCompanyInfo(await withCompany(latest, company), company)
  await checkLockScreen()
  if (!store.getState().app.colleague) return { type: 'signedOut' }
  await askForTerms(colleague)
  return { type: 'ready' }
}

import { getName } from '@/services/hr/profileRights'
import { isMainCompany } from '@/services/orgs'
import { boundActions, store } from '@/store'

/** The profile is kept by the employee's own company: from any other, the way to it leads through a switch. */
export function inOwnCompany(go: () => unknown) {
  const { colleague, companies, companyInfo } = store.getState().app
  if (isMainCompany(companyInfo, colleague)) return void go()
  const own = getName(companies, colleague?.subCompanyId)
  boundActions.setModalGoBack({
    title: 'Chuyển công ty',
    content: `Bạn đang ở công ty ${companyInfo?.name ?? ''} và xem thông tin cá nhân tại công ty ${own}. Bạn cần chuyển sang công ty ${own} để xem thông tin này.`,
    routerSub: 'ProfileV2',
    subCompanyId: colleague?.subCompanyId,
  })
}

import { openLink } from '@/core/device/links'
import { webAddress } from '@/core/text/webAddress'
import { openPlace } from '@/navigation/openPlace'
import { payslip } from '@/services/askedAhead'
import { orgOf } from '@/services/orgs'
import { store } from '@/store'

/** Some organisations show the income on a page of their own. */
export async function openSalary() {
  const { hasOwnSalaryScreen } = orgOf(store.getState().app.colleague?.orgId)
  const link = hasOwnSalaryScreen ? undefined : payslip.get()?.link
  if (link && (await openLink(webAddress(link) ?? link))) return
  openPlace({ route: 'MeSalaryScreen', params: { type: 'salary' } })
}

import { feature } from '@/navigation/routes'
import type { DepartmentParams } from './department/params'

declare module '@/navigation/routes' {
  interface Routes {
    DetailTicketDepart: DepartmentParams
    DetailTicketKorvoDepart: DepartmentParams
    DetailTicketDepart_PXD: DepartmentParams
  }
}

/** One department's part in a customer ticket: what the customer reported, and what the department did about it. */
export const externalResults = feature({
  routes: ['DetailTicketDepart', 'DetailTicketKorvoDepart', 'DetailTicketDepart_PXD'],
  screens: () => import('./screens'),
})

import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { RMExplanation, RMHandleableDepartment } from '@/services/tasks/risk/records'

declare module '@/navigation/routes' {
  interface Routes {
    RMFormExplain: {
      handleableDepartment: RMHandleableDepartment
      /** The order's explanation. Without it the department explains the ticket as a whole. */
      explanationId?: Id
      /** One of `groupIncident`. */
      groupIncidentType?: number
      /** One explanation covers all orders. */
      isPeculiarity?: boolean
      /** The department has agreed with the fault already. */
      isConfirmResponsibility?: boolean
    }
    RMDetailExplain: { handleableDepartment: RMHandleableDepartment; explanation: RMExplanation }
    RMExplainOther: { departmentName?: string; explanation: RMExplanation }
  }
}

/** What the departments of a risk ticket say about its incident. */
export const riskExplaining = feature({
  routes: ['RMFormExplain', 'RMDetailExplain', 'RMExplainOther'],
  screens: () => import('./screens'),
})

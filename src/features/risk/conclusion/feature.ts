import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { RMConclusion } from '@/services/tasks/risk/records'

/** A row that stands for a group holds the group's rows, itself first. They are never sent back. */
export type ConclusionRow = RMConclusion & { child?: RMConclusion[] }

declare module '@/navigation/routes' {
  interface Routes {
    RMFormAdditionalLiability: {
      /** The ticket's. */
      id: Id
      conclusion: ConclusionRow
      /** One of `groupIncident`. */
      groupIncidentType?: number
      /** One answer covers all orders. */
      isPeculiarity?: boolean
      departmentName?: string
      titleName?: string
    }
    /** `typeConfirmation`: one of `EConfirmation`. */
    RMDetailResponsibility: { conclusion: ConclusionRow; typeConfirmation?: number }
  }
}

/** Who is responsible for an incident, and what they pay. */
export const riskConclusion = feature({
  routes: ['RMFormAdditionalLiability', 'RMDetailResponsibility'],
  screens: () => import('./screens'),
})

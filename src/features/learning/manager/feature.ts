/*
 * Registers the manager routes and declares the params each one takes. The screens load through a
 * dynamic import.
 */
import { feature } from '@/navigation/routes'
import type { Learner } from '@/services/ic/learning/learner'

/**
 * Merges into the Routes interface, so these names and params are type-checked; undefined marks a
 * route without params.
 */
declare module '@/navigation/routes' {
  interface Routes {
    ManagerDirectly: undefined
    ClassManagerDirectly: undefined
    ReportManagerDirectly: undefined
    EmployeeReportScreen: { employee: Learner }
    StudentManagerDirectly: { class_id: string }
  }
}

/** The tools of a direct manager. */
export const learningManager = feature({
  routes: [
    'ManagerDirectly',
    'ClassManagerDirectly',
    'StudentManagerDirectly',
    'ReportManagerDirectly',
    'EmployeeReportScreen',
  ],
  screens: () => import('./screens'),
})

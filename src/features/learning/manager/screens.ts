/*
 * Maps each manager route to the import of its screen, so a screen's code is requested only when
 * its function runs.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ManagerDirectly: () => import('./ManagerDirectly'),
  ClassManagerDirectly: () => import('./ClassManagerDirectly'),
  StudentManagerDirectly: () => import('./StudentManagerDirectly'),
  ReportManagerDirectly: () => import('./ReportManagerDirectly'),
  EmployeeReportScreen: () => import('./EmployeeReportScreen'),
} satisfies Screens

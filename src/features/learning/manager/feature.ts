import { feature } from '@/navigation/routes'

/** The tools of a direct manager. The parameters of its routes stand in `../routes.ts`. */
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

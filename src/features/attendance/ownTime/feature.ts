import { feature } from '@/navigation/routes'
import type { Named } from '@/services/hr/attendance/shift'

declare module '@/navigation/routes' {
  interface Routes {
    /** The period of a day "YYYY-MM-DD", if it isn't long ago; today's without one. */
    Timesheet: { day?: string } | undefined
    TimeWorkingCalendar: undefined
    RegisterWorks: undefined
    CreateWork: undefined
    SearchAllDepartment: { title: string; value?: number; onChoose?: (department: Named | null) => void }
  }
}

export const ownTime = feature({
  routes: ['Timesheet', 'TimeWorkingCalendar', 'RegisterWorks', 'CreateWork', 'SearchAllDepartment'],
  rising: ['CreateWork', 'SearchAllDepartment'],
  screens: () => import('./screens'),
})

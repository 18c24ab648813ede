/*
 * Maps each route name to a function that imports its screen when called, so reading the map loads
 * no screen.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  Timesheet: () => import('./timesheet/Timesheet'),
  TimeWorkingCalendar: () => import('./calendar/TimeWorkingCalendar'),
  RegisterWorks: () => import('./registration/RegisterWorks'),
  CreateWork: () => import('./createWork/CreateWork'),
  SearchAllDepartment: () => import('./createWork/SearchAllDepartment'),
} satisfies Screens

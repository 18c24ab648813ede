import type { Screens } from '@/navigation/routes'

export const screens = {
  FilterCheckPoint: () => import('./FilterCheckPoint'),
  FilterContent: () => import('./FilterContent'),
  EmployeeFilter: () => import('./EmployeeFilter'),
  ListCheckPoint: () => import('./ListCheckPoint'),
} satisfies Screens

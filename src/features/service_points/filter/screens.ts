import type { Screens } from '@/navigation/routes'
import { withLastChoice } from '../shared/lastChoice'

export const screens = {
  FilterCheckPoint: () => import('./FilterCheckPoint'),
  FilterContent: () => import('./FilterContent'),
  EmployeeFilter: () => import('./EmployeeFilter'),
  ListCheckPoint: withLastChoice(() => import('./ListCheckPoint')),
} satisfies Screens

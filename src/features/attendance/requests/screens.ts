/*
 * Pairs each request route with a function whose call imports the screen, so loading can wait
 * until then.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  EmployeeRequest: () => import('./EmployeeRequest'),
  FilterScreenRequest: () => import('./FilterScreenRequest'),
  ModalScreenRequest: () => import('./ModalScreenRequest'),
  DetailScreenRequest: () => import('./DetailScreenRequest'),
} satisfies Screens

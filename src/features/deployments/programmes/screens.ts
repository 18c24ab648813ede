/*
 * Maps screen names to import functions; calling one loads that screen, and `satisfies` checks the
 * map against Screens.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  Deployment: () => import('./Deployment'),
  FilterDeployList: () => import('./FilterProgrammes'),
  Detail_Deploy_New: () => import('./detail/Programme'),
  DeploymentWork: () => import('./MyWorks'),
  ProgramMe: () => import('./ProgramMe'),
} satisfies Screens

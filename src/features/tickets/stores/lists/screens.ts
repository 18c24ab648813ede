import type { Screens } from '@/navigation/routes'

export const screens = {
  MaintenManager: () => import('./MaintenManager'),
  MaintenManagerSCM: () => import('./MaintenManagerSCM'),
  MaintenManagerIOT: () => import('./MaintenManagerIOT'),
  MaintenCreate: () => import('./MaintenCreate'),
  MaintenCreateSCM: () => import('./MaintenCreateSCM'),
  MaintenCreateIOT: () => import('./MaintenCreateIOT'),
} satisfies Screens

import type { Screens } from '@/navigation/routes'

export const screens = {
  FollowerScreen: () => import('./FollowerScreen'),
  FollowerByTypeScreen: () => import('./FollowerByTypeScreen'),
  QRScannerScreen: () => import('./QRScannerScreen'),
} satisfies Screens

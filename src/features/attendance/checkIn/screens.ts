import type { Screens } from '@/navigation/routes'

export const screens = {
  CheckInV2: () => import('./CheckInScreen'),
  MapView: () => import('./MapView'),
} satisfies Screens

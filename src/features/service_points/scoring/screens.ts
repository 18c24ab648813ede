import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailCheckPoint: () => import('./DetailCheckPoint'),
  DetailTarget: () => import('./DetailTarget'),
} satisfies Screens

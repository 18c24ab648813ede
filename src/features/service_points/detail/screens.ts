import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailPoint: () => import('./DetailPoint'),
  CheckListHistory: () => import('./CheckListHistory'),
} satisfies Screens

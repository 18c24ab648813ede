import type { Screens } from '@/navigation/routes'

export const screens = {
  ActiveGrading: () => import('./ActiveGrading'),
  ListPointDepart: () => import('./ListPointDepart'),
} satisfies Screens

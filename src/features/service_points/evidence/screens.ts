import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailMarkTarget: () => import('./ModalView'),
  ServicePointTimeLine: () => import('./TimeLine'),
} satisfies Screens

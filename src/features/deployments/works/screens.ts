import type { Screens } from '@/navigation/routes'

export const screens = { DetailWork_Deploy: () => import('./DetailWork') } satisfies Screens

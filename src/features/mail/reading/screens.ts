import type { Screens } from '@/navigation/routes'

export const screens = { DetailMail: () => import('./DetailMail') } satisfies Screens

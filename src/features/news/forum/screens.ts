import type { Screens } from '@/navigation/routes'

export const screens = { Discuss: () => import('./Discuss') } satisfies Screens

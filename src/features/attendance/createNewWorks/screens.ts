import type { Screens } from '@/navigation/routes'

export const screens = { rpzk_createNewWorks: () => import('./CreateNewWorks') } satisfies Screens

import type { Screens } from '@/navigation/routes'

export const screens = { rpzkStoreSchedule: () => import('./StoreSchedule') } satisfies Screens

import { feature } from '@/navigation/routes'

export const storeSchedule = feature({ routes: [], screens: () => import('./screens') })

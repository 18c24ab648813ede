import { feature } from '@/navigation/routes'

export const shiftRegistration = feature({ routes: [], screens: () => import('./screens') })

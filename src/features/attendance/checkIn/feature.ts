import { feature } from '@/navigation/routes'

export const checkIn = feature({ routes: [], screens: () => import('./screens') })

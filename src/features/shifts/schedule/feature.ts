import { feature } from '@/navigation/routes'

export const schedule = feature({ routes: [], screens: () => import('./screens') })

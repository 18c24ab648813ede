import { feature } from '@/navigation/routes'

export const groups = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const forum = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const workList = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const ownTime = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const createWork = feature({ routes: [], screens: () => import('./screens') })

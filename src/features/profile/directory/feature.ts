import { feature } from '@/navigation/routes'

export const directory = feature({ routes: [], screens: () => import('./screens') })

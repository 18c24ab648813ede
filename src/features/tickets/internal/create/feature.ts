import { feature } from '@/navigation/routes'

export const requestCreation = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const requestLists = feature({ routes: [], screens: () => import('./screens') })

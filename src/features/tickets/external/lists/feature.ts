import { feature } from '@/navigation/routes'

export const externalLists = feature({ routes: [], screens: () => import('./screens') })

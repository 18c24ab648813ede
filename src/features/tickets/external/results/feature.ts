import { feature } from '@/navigation/routes'

export const externalResults = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const requestDetail = feature({ routes: [], screens: () => import('./screens') })

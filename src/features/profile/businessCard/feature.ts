import { feature } from '@/navigation/routes'

export const businessCard = feature({ routes: [], screens: () => import('./screens') })

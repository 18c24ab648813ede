import { feature } from '@/navigation/routes'

export const threads = feature({ routes: [], screens: () => import('./screens') })

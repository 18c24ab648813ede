import { feature } from '@/navigation/routes'

export const mailLists = feature({ routes: [], screens: () => import('./screens') })

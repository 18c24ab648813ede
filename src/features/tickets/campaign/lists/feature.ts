import { feature } from '@/navigation/routes'

export const campaignLists = feature({ routes: [], screens: () => import('./screens') })

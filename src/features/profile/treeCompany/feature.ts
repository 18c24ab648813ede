import { feature } from '@/navigation/routes'

export const treeCompany = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const profileSections = feature({ routes: [], screens: () => import('./screens') })

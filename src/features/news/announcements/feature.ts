import { feature } from '@/navigation/routes'

export const announcements = feature({ routes: [], screens: () => import('./screens') })

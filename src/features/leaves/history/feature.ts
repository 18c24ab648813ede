import { feature } from '@/navigation/routes'

export const leaveHistory = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const leaveForm = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const leaveApproval = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const workApproval = feature({ routes: [], screens: () => import('./screens') })

import { feature } from '@/navigation/routes'

export const mailReading = feature({ routes: [], screens: () => import('./screens') })

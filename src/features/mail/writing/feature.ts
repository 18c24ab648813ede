import { feature } from '@/navigation/routes'

export const mailWriting = feature({ routes: [], screens: () => import('./screens') })

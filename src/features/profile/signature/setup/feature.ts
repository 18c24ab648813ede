import { feature } from '@/navigation/routes'

export const signatureSetup = feature({ routes: [], screens: () => import('./screens') })

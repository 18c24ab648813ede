import { feature } from '@/navigation/routes'

export const signatureDocuments = feature({ routes: [], screens: () => import('./screens') })

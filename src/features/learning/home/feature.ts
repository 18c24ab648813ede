import { feature } from '@/navigation/routes'

/** The dashboard and its lists. The parameters of its routes stand in `../routes.ts`. */
export const learningHome = feature({ routes: [], screens: () => import('./screens') })

/*
 * Declares no routes and imports its screens only when asked for.
 */
import { feature } from '@/navigation/routes'

export const requestHandling = feature({ routes: [], screens: () => import('./screens') })

/*
 * Registers the comment screens without routes, loading them on demand.
 */
import { feature } from '@/navigation/routes'

export const comments = feature({ routes: [], screens: () => import('./screens') })

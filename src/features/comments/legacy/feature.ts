/*
 * Registers the legacy comment screens without routes, loading them on demand.
 */
import { feature } from '@/navigation/routes'

export const legacyComments = feature({ routes: [], screens: () => import('./screens') })

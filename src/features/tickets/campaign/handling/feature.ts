/*
 * Contributes the handling screens on demand and lists no routes.
 */
import { feature } from '@/navigation/routes'

export const campaignHandling = feature({ routes: [], screens: () => import('./screens') })

/*
 * Contributes the requester's screens on demand and lists no routes.
 */
import { feature } from '@/navigation/routes'

export const campaignRequester = feature({ routes: [], screens: () => import('./screens') })

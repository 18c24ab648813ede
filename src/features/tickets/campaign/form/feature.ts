/*
 * Contributes screens without listing routes, and imports them on demand.
 */
import { feature } from '@/navigation/routes'

export const campaignForm = feature({ routes: [], screens: () => import('./screens') })

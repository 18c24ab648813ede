/*
 * Registers a feature with no routes listed and screens imported on demand.
 */
import { feature } from '@/navigation/routes'

export const employeeRequests = feature({ routes: [], screens: () => import('./screens') })

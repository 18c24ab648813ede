/*
 * Ties the route to a dynamic import, which loads the screen on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = { HistoryLeaves: () => import('./HistoryLeaves') } satisfies Screens

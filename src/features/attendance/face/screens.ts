/*
 * Maps `FaceIdInfo` to a screen module that loads on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = { FaceIdInfo: () => import('./FaceIdSetting') } satisfies Screens

/*
 * Maps LessonScreen to a dynamic import that loads it on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = { LessonScreen: () => import('./LessonScreen') } satisfies Screens

/*
 * Maps the directory's route to a lazy import of its screen.
 */
import type { Screens } from '@/navigation/routes'

export const screens = { ContactList: () => import('./ContactList') } satisfies Screens

import type { Screens } from '@/navigation/routes'

export const screens = {} satisfies Screens

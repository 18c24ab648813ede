import type { Screens } from '@/navigation/routes'

export const screens = { GalleryFormControls: () => import('./GalleryFormControls') } satisfies Screens

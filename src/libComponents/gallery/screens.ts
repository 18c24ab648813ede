import type { libraryPages } from './pages'

export const screens = {
  GalleryScanners: () => import('./ScannersPage'),
} satisfies Record<(typeof libraryPages)[number]['name'], unknown>

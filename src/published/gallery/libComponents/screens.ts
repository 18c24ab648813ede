import type { libraryPages } from './pages'

export const screens = {
  GalleryScanners: () => import('./ScannersPage'),
  GalleryLibraryControls: () => import('./ControlsPage'),
  GalleryLibraryCards: () => import('./CardsPage'),
} satisfies Record<(typeof libraryPages)[number]['name'], unknown>

import type { publishedPages } from './pages'

export const screens = {
  GalleryOldIcons: () => import('./OldIconsPage'),
  GalleryOldHeaders: () => import('./OldHeadersPage'),
  GalleryOldStates: () => import('./OldStatesPage'),
  GalleryOldSheets: () => import('./OldSheetsPage'),
  GalleryOldDates: () => import('./OldDatesPage'),
  GalleryOldPieces: () => import('./OldPiecesPage'),
  GalleryOldPeople: () => import('./OldPeoplePage'),
  GalleryHtml: () => import('./HtmlPage'),
  GalleryOldMedia: () => import('./OldMediaPage'),
  GalleryEditor: () => import('./EditorPage'),
  GalleryOddValues: () => import('./OddValuesPage'),
  GalleryScanners: () => import('./ScannersPage'),
  GalleryLibraryControls: () => import('./ControlsPage'),
  GalleryLibraryCards: () => import('./CardsPage'),
} satisfies Record<(typeof publishedPages)[number]['name'], unknown>

import type { widgetPages } from './pages'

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
} satisfies Record<(typeof widgetPages)[number]['name'], unknown>

/** The older widgets' part of the showcase. */
export const widgetPages = [
  { name: 'GalleryOldIcons', title: 'Biểu tượng của màn hình cũ', load: () => import('./OldIconsPage') },
  { name: 'GalleryOldHeaders', title: 'Đầu trang của màn hình cũ', load: () => import('./OldHeadersPage') },
  { name: 'GalleryOldStates', title: 'Trạng thái của màn hình cũ', load: () => import('./OldStatesPage') },
  { name: 'GalleryOldSheets', title: 'Tấm trượt của màn hình cũ', load: () => import('./OldSheetsPage') },
  { name: 'GalleryOldDates', title: 'Ngày giờ của màn hình cũ', load: () => import('./OldDatesPage') },
  { name: 'GalleryOldPieces', title: 'Mảnh nhỏ của màn hình cũ', load: () => import('./OldPiecesPage') },
  { name: 'GalleryOldPeople', title: 'Người trên màn hình cũ', load: () => import('./OldPeoplePage') },
  { name: 'GalleryHtml', title: 'Văn bản có định dạng', load: () => import('./HtmlPage') },
  { name: 'GalleryOldMedia', title: 'Ảnh và file của màn hình cũ', load: () => import('./OldMediaPage') },
  { name: 'GalleryEditor', title: 'Soạn văn bản', load: () => import('./EditorPage') },
  { name: 'GalleryOddValues', title: 'Giá trị lạ', load: () => import('./OddValuesPage') },
] as const

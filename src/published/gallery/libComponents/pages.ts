/** The component library's part of the showcase. */
export const libraryPages = [
  { name: 'GalleryScanners', title: 'Quét mã và đếm ngược' },
  { name: 'GalleryLibraryControls', title: 'Ô nhập của thư viện' },
  { name: 'GalleryLibraryCards', title: 'Thẻ và tấm trượt của thư viện' },
] as const

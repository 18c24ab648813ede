/** What is published has its part in the showcase. */
export const publishedPages = [
  { name: 'GalleryOldIcons', title: 'Biểu tượng của màn hình cũ' },
  { name: 'GalleryOldHeaders', title: 'Đầu trang của màn hình cũ' },
  { name: 'GalleryOldStates', title: 'Trạng thái của màn hình cũ' },
  { name: 'GalleryOldSheets', title: 'Tấm trượt của màn hình cũ' },
  { name: 'GalleryOldDates', title: 'Ngày giờ của màn hình cũ' },
  { name: 'GalleryOldPieces', title: 'Mảnh nhỏ của màn hình cũ' },
  { name: 'GalleryOldPeople', title: 'Người trên màn hình cũ' },
  { name: 'GalleryHtml', title: 'Văn bản có định dạng' },
  { name: 'GalleryOldMedia', title: 'Ảnh và file của màn hình cũ' },
  { name: 'GalleryEditor', title: 'Soạn văn bản' },
  { name: 'GalleryOddValues', title: 'Giá trị lạ' },
  { name: 'GalleryScanners', title: 'Quét mã và đếm ngược' },
  { name: 'GalleryLibraryControls', title: 'Ô nhập của thư viện' },
  { name: 'GalleryLibraryCards', title: 'Thẻ và tấm trượt của thư viện' },
] as const

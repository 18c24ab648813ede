/** The older widgets' part of the showcase. */
export const widgetPages = [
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
] as const

/** The kit's showcase: a page for each group of pieces, with their states. Whatever the kit gains gets a place here. */
export const galleryPages = [
  { name: 'GalleryText', title: 'Chữ và màu', load: () => import('./TextPage') },
  { name: 'GalleryButtons', title: 'Nút bấm', load: () => import('./ButtonsPage') },
  { name: 'GalleryChoices', title: 'Chọn và bật tắt', load: () => import('./ChoicesPage') },
  { name: 'GalleryInputs', title: 'Ô nhập', load: () => import('./InputsPage') },
  { name: 'GallerySheets', title: 'Tấm trượt và hộp thoại', load: () => import('./SheetsPage') },
  { name: 'GalleryCards', title: 'Thẻ, thông báo, ảnh đại diện', load: () => import('./CardsPage') },
  { name: 'GalleryTags', title: 'Nhãn và trang trống', load: () => import('./TagsPage') },
  { name: 'GalleryStates', title: 'Khi chưa có gì để xem', load: () => import('./StatesPage') },
  { name: 'GalleryHeaders', title: 'Đầu trang', load: () => import('./HeadersPage') },
  { name: 'GalleryMessages', title: 'Thông báo ngắn', load: () => import('./MessagesPage') },
  { name: 'GalleryMedia', title: 'Ảnh, video và file', load: () => import('./MediaPage') },
  { name: 'GalleryIcons', title: 'Biểu tượng', load: () => import('./IconsPage') },
] as const

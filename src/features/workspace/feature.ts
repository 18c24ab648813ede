import { feature } from '@/navigation/routes'

/** What people share at work: rooms, cars and documents. */
export const workspace = feature({
  menu: [
    { group: 'booking', key: 'booking', title: 'Đặt tài nguyên', icon: 'Icons.calendar_date', route: 'Booking' },
    { group: 'folders', key: 'documents', title: 'Thư viện tài liệu', icon: 'Icons.folder', route: 'DocumentLibrary' },
    {
      group: 'folders',
      key: 'createFolder',
      title: 'Tạo thư mục',
      icon: 'Icons.folder_plus',
      route: 'DocumentLibrary',
      needs: 'hasPermissionLibrary',
    },
  ],
  links: { 13: () => ({ route: 'Booking' }), 32: () => ({ route: 'DocumentLibrary' }) },
})

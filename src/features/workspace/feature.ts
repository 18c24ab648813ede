import { open } from '@/navigation/navigate'
import { feature, type ItemLink } from '@/navigation/routes'
import { booking } from './booking/feature'
import { documents } from './documents/feature'

/** Over the library, where the new folder will stand. */
function createFolder() {
  open('DocumentLibrary')
  open('ModalScreenDocument', { typeModal: 0, parentId: 'main' })
}

/** "folder/d26?fileId=d28" is the folder of a file, as its menu copies it. */
const folderIn = ({ path, query }: ItemLink) => ({
  dataId: /^folder\/([^/]+)$/.exec(path)?.[1],
  fileId: query.get('fileId') ?? undefined,
})

/** "bookings?resourceId=102&date=2031-03-05", as an invitation has it. */
const bookingIn = (query: URLSearchParams) => ({
  resourceId: query.get('resourceId') ?? undefined,
  date: /^\d{4}-\d\d-\d\d$/.exec(query.get('date') ?? '')?.[0],
})

/** What people share at work: rooms, cars and documents. */
export const workspace = feature({
  parts: [booking, documents],
  menu: [
    { group: 'booking', key: 'booking', title: 'Đặt tài nguyên', icon: 'Icons.calendar_date', route: 'Booking' },
    { group: 'folders', key: 'documents', title: 'Thư viện tài liệu', icon: 'Icons.folder', route: 'DocumentLibrary' },
    {
      group: 'folders',
      key: 'createFolder',
      title: 'Tạo thư mục',
      icon: 'Icons.folder_plus',
      open: createFolder,
      needs: 'hasPermissionLibrary',
    },
  ],
  links: {
    13: ({ query }) => ({ route: 'Booking', params: bookingIn(query) }),
    32: link => ({ route: 'DocumentLibrary', params: folderIn(link) }),
  },
})

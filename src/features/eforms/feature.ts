import { feature } from '@/navigation/routes'

/** The older request forms. */
export const eforms = feature({
  menu: [
    { group: 'eform', key: 'eformWait', title: 'Chờ duyệt', icon: 'Icons.file_check', route: 'EformWaitApprove' },
    { group: 'eform', key: 'eformMe', title: 'Phiếu của tôi', icon: 'Icons.file', route: 'EformOfMe' },
  ],
  links: {
    4: ({ path }) => {
      const [, id] = /\bdetail\/([^/]+)/.exec(path) ?? []
      return id ? { route: 'EformDetail', params: { row: { id } } } : { route: 'EformOfMe' }
    },
  },
})

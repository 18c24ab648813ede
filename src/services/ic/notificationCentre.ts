import { type Done, get, gives, post } from '../transport/operation.ts'

/** Something the system says about itself, such as what a new version brings. */
export type ChangeLogEntry = { id: string; title: string; content: string }

export type NotificationEntry = {
  id: number
  title: string
  content: string
  createdAt: string
  isRead: boolean
  /** `false` when it asks for an approval that somebody else has to give. */
  canApprove?: boolean
  data: { link?: string; module: number } | null
}

const byId = (id: string | number) => ({ id })

export const notificationCentreOperations = {
  /** `link`: the numbers of some modules, "4,30"; without it everything comes. An empty page is the end. */
  getListNotiCenter: get(
    'ic',
    '/notification/getListNotiCenter',
    (page: number, link = '', filler = '') => ({ page, link, filler }),
    gives<{ data: { data: NotificationEntry[] } }>,
  ),
  /** How many notices came since the person last looked. */
  LastSeen: get('ic', '/notification/LastSeen', () => ({}), gives<{ data: { totalCount: number } }>),
  updateCountNotiCenter: post('ic', '/notification/updateCountNotiCenter', () => ({}), gives<Done>),
  get_app_send_notification: get(
    'ic',
    '/notification/get_app_send_notification',
    byId,
    gives<{ data: ChangeLogEntry }>,
  ),
  /** An entry of the notification centre has been read. */
  read_notify_center: post('ic', '/notification/read_notify_center', byId, gives<Done>),
  /** A notification that came to the device has been read. */
  read_app_notification: post('ic', '/notification/read_app_notification', byId, gives<Done>),
}

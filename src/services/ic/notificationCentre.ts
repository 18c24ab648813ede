import { type Done, get, gives, post } from '../operation.ts'

/** Something the system says about itself, such as what a new version brings. */
export type ChangeLogEntry = { id: string; title: string; content: string }

const byId = (id: string | number) => ({ id })

export const notificationCentreOperations = {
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

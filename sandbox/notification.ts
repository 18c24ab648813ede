/*
 * Records each notice that somebody sends in a collection held in memory, under a new id, with its
 * sender and time.
 */
import { type NotificationRequest, notificationOperations } from '../src/services/ic/notification.ts'
import { collection, newId } from './collection.ts'
import { answer } from './service.ts'
import { now } from './time.ts'

/** What people were told by others, the newest first. */
export const notices = collection<NotificationRequest & { id: number; from: number; at: string }>(() => [])

answer(notificationOperations.sentNotiTicket)((request, me) => {
  // These fields follow the spread, so a request can't choose its own sender or id.
  notices.add({ ...request, id: newId(), from: me.zeniId, at: now() })
  return { data: true }
})

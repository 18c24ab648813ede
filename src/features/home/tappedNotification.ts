import { useEffect } from 'react'
import { onNotificationTapped } from '@/core/device/push'
import { keyStore, Storage } from '@/core/storage'
import { changeLog } from '@/navigation/changeLog'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraIc } from '@/services/ic'

/** What a notification on the device carries. */
type NotificationRecord = { id?: string | number; module?: number | string; link?: string }

/** Opens the item of the stored notification, if there is one, and never twice. */
async function goToNotificationDetail() {
  const record = await Storage.load<NotificationRecord>(keyStore.notificationRedirect)
  if (!record) return
  await Storage.remove(keyStore.notificationRedirect)
  const { id, link } = record
  const module = record.module === undefined ? undefined : Number(record.module)
  // The change log is marked when it has been shown.
  if (id !== undefined && module !== changeLog) VelmoraIc.read_app_notification(id).catch(() => {})
  await openPlace({ link, module })
}

/**
 * Leads from a notification that somebody tapped to its item. The tap may have started the application, or come while
 * nobody was signed in: it waits on the device until the home stands.
 */
export function useTappedNotification() {
  useEffect(() => {
    goToNotificationDetail()
    return onNotificationTapped(async record => {
      await Storage.save(keyStore.notificationRedirect, record)
      await goToNotificationDetail()
    })
  }, [])
}

import { VelmoraIc } from '../services/ic'
import { boundActions } from '../store'

/**
 * Shows what the system says about itself, which has no screen, and marks it as read. `appNotificationId`: of the
 * notification that led here from the device.
 */
export async function openChangeLog(id: string, appNotificationId?: string | number) {
  const answer = await VelmoraIc.get_app_send_notification(id)
  if (!answer || answer.error || !answer.data) return
  boundActions.setDataTKVModal({ ...answer.data, isload_detail: 1 })
  await VelmoraIc.read_notify_center(id)
  if (appNotificationId) await VelmoraIc.read_app_notification(appNotificationId)
}

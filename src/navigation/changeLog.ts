import { dataOf, failureText } from '../core/result'
import { ToastShow } from '../core/toast'
import { VelmoraIc } from '../services/ic'
import { boundActions } from '../store'

/**
 * Shows what the system says about itself, which has no screen, and marks it as read. `appNotificationId`: of the
 * notification on the device that led here.
 */
export async function openChangeLog(id: string, appNotificationId?: string | number | null) {
  try {
    const entry = dataOf(await VelmoraIc.get_app_send_notification(id))
    boundActions.setDataTKVModal({ ...entry, isload_detail: 1 })
  } catch (caught) {
    ToastShow('error', failureText(caught))
    return
  }
  const read = [VelmoraIc.read_notify_center(id)]
  if (appNotificationId) read.push(VelmoraIc.read_app_notification(appNotificationId))
  await Promise.allSettled(read)
}

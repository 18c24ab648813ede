import { dataOf, failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraIc } from '@/services/ic'
import { boundActions } from '@/store'

/** The number of its module. */
export const changeLog = 11

/** Shows what the system says about itself, which has no screen, and marks the notice of it as read. */
export async function openChangeLog(id: string) {
  try {
    const entry = dataOf(await VelmoraIc.get_app_send_notification(id))
    boundActions.setDataTKVModal({ ...entry, isload_detail: 1 })
  } catch (caught) {
    ToastShow('error', failureText(caught))
    return
  }
  VelmoraIc.read_notify_center(id).catch(() => {})
}

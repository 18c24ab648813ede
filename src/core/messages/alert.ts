import { listeners } from '../listeners'
import { failureTexts } from '../load/result'
import { signInQuestion } from './signInQuestion'

export type AlertButton = { text: string; isDestructive?: boolean; onPress?: () => void }
export type Alert = { title: string; message?: string; buttons: AlertButton[]; isDismissible?: boolean }

/** The kit draws alerts; the toolkit's own does nothing in a browser. */
export const alerts = listeners<[Alert]>()

/**
 * A message that the user has to answer. Of two buttons the first declines: a browser's back and Escape press it.
 * `isDismissible`: a tap beside it closes it without an answer, except on iOS, whose dialogs never allow that.
 */
export const showAlert = (
  message: string,
  buttons: AlertButton[] = [{ text: 'Đồng ý' }],
  title = 'Thông báo',
  { isDismissible = false } = {},
) => {
  if (message === failureTexts.signedOut && signInQuestion.isOpen()) return
  alerts.tell({ title, message, buttons, isDismissible })
}

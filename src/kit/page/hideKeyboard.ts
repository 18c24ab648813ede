import { Keyboard } from 'react-native'
import { listeners } from '@/core/listeners'

/** The toolkit knows only its own fields. An editor in a web view hears of it here. */
export const keyboardHiding = listeners<[]>()

export function hideKeyboard() {
  Keyboard.dismiss()
  keyboardHiding.tell()
}

import { openSettings } from '../device/links'
import { showAlert } from './alert'
import { ToastShow } from './toast'

export const showWarning = (message: string) => showAlert(message)

/** For a permission that only the system settings can give back. */
export const warningAndOpenSetting = (message: string) =>
  showAlert(message, [{ text: 'Đóng' }, { text: 'Mở cài đặt', onPress: openSettings }])

/** How many entries of a list are chosen. */
export const showToastChosen = (text: string) => ToastShow('info', text)

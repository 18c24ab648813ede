import { showAlert } from '../messages/alert'
import { repeats } from '../repeats'

/** A quick second tap opens nothing more. */
const isOpenedAgain = repeats()

/** A new tab. Script addresses would run within our own page, so only these kinds open. */
export const openLink = async (address: string) => {
  const opens = /^(https?|tel|sms|mailto):/i.test(address)
  if (opens && !isOpenedAgain(address)) window.open(address, '_blank', 'noopener')
  return opens
}

/** A page can't open the browser's settings, so it says where they are. */
export const openSettings = async () => {
  showAlert('Bấm vào biểu tượng bên trái thanh địa chỉ của trình duyệt, cho phép quyền này rồi thử lại.')
}

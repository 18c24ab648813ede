import { showAlert } from '@/core/messages/alert'
import { finish } from '@/navigation/navigate'

/** How the forum's forms ask before they close. */
export const askToLeave = () =>
  showAlert('Bạn có chắc chắn rời khỏi trang này?', [{ text: 'Hủy' }, { text: 'Xác nhận', onPress: finish }])

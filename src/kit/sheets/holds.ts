import { createContext, useState } from 'react'
import { isSaving, useScreenKey } from '@/core/load/underway'
import { showAlert } from '@/core/messages/alert'

/** What was typed into a sheet or dialog, each by a mark of its own. */
export const Holds = createContext(new Set<object>())

const question = 'Nếu bạn thoát bây giờ, hệ thống sẽ không lưu các thay đổi. Bạn có chắc chắn muốn thoát không?'

/** A swipe, a tap outside, the back button and Escape close through `letGo`. The buttons inside don't. */
export function useHolds() {
  const [holds] = useState(() => new Set<object>())
  const screen = useScreenKey()
  const letGo = (close: () => void) => {
    if (!holds.size) close()
    else if (!isSaving(screen))
      showAlert(question, [{ text: 'Hủy' }, { text: 'Thoát', onPress: close }], 'Xác nhận thoát')
  }
  return { holds, letGo }
}

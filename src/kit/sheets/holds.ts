import { createContext, useState } from 'react'
import { showAlert } from '@/core/messages/alert'

/** What keeps a sheet or dialog from closing by the way: something typed, or its save. */
export type Hold = { isSaving: boolean }

export const Holds = createContext(new Set<Hold>())

const question = 'Nếu bạn thoát bây giờ, hệ thống sẽ không lưu các thay đổi. Bạn có chắc chắn muốn thoát không?'

/** A swipe, a tap outside, the back button and Escape close through `letGo`. The buttons inside don't. */
export function useHolds() {
  const [holds] = useState(() => new Set<Hold>())
  const letGo = (close: () => void) => {
    if ([...holds].some(({ isSaving }) => isSaving)) return
    if (holds.size) showAlert(question, [{ text: 'Hủy' }, { text: 'Thoát', onPress: close }], 'Xác nhận thoát')
    else close()
  }
  return { holds, letGo }
}

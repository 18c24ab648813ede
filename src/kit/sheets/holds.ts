import { createContext, useContext, useState } from 'react'
import { isSaving, useScreenKey } from '@/core/load/underway'
import { showAlert } from '@/core/messages/alert'

/** What was typed into a sheet or dialog, each by a mark of its own. */
export const Holds = createContext(new Set<object>())

export const leaveQuestion =
  'Nếu bạn thoát bây giờ, hệ thống sẽ không lưu các thay đổi. Bạn có chắc chắn muốn thoát không?'

export const askToLeave = (goOn: () => void) =>
  showAlert(leaveQuestion, [{ text: 'Hủy' }, { text: 'Thoát', onPress: goOn }], 'Xác nhận thoát')

/** A swipe, a tap outside, the back button and Escape close through `letGo`. Of the buttons inside, only a cross does. */
export function useHolds() {
  const [holds] = useState(() => new Set<object>())
  return { holds, letGo: useLetGo(holds) }
}

/** Without an argument for the sheet round the component: `letGo(onClose)` asks as a swipe does. */
export function useLetGo(own?: Set<object>) {
  const around = useContext(Holds)
  const holds = own ?? around
  const screen = useScreenKey()
  return (close: () => void) => {
    if (!holds.size) close()
    else if (!isSaving(screen)) askToLeave(close)
  }
}

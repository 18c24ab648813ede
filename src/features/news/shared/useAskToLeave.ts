import { useNavigation } from '@react-navigation/native'
import { isSaving, useScreenKey } from '@/core/load/underway'
import { showAlert } from '@/core/messages/alert'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { finish } from '@/navigation/navigate'

/** The forum's forms ask before they close once something `isChanged`. Gives what their cross does: it always asks. */
export function useAskToLeave(isChanged: boolean) {
  const navigation = useNavigation()
  const screen = useScreenKey()
  // A slow save may have closed the form before the answer comes.
  const leave = () => navigation.isFocused() && finish()
  const ask = () => {
    if (isSaving(screen)) return
    showAlert('Bạn có chắc chắn rời khỏi trang này?', [{ text: 'Hủy' }, { text: 'Xác nhận', onPress: leave }])
  }
  useBeforeLeaving(isChanged, ask)
  return ask
}

import { View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'

/** As high as the keyboard while it is there. */
export function KeyboardSpace({ extraHeight = 0 }: { extraHeight?: number }) {
  const { keyboardHeight, keyboardShown } = useKeyboard()
  return keyboardShown && <View style={{ width: '100%', height: keyboardHeight + extraHeight }} />
}

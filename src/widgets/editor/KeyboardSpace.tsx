import { View } from 'react-native'
import { useKeyboard } from '../../kit/useKeyboard'

/** As high as the keyboard while it is there. */
export function KeyboardSpace({ extraHeight = 0 }: { extraHeight?: number }) {
  const { height, isShown } = useKeyboard()
  return isShown && <View style={{ width: '100%', height: height + extraHeight }} />
}

import { useEffect, useState } from 'react'
import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native'
import { navigationHeight } from '../screenSize'

const [showing, hiding] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * How much of the screen the keyboard covers, from the very bottom. A browser never reports one. `floating` is the
 * small one of tablets.
 */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState({ keyboardShown: false, floating: false, keyboardHeight: 0 })
  useEffect(() => {
    const move = (event: KeyboardEvent, keyboardHeight: number) => {
      Keyboard.scheduleLayoutAnimation(event)
      setKeyboard(({ floating }) => ({ keyboardShown: keyboardHeight > 0, floating, keyboardHeight }))
    }
    const subscriptions = [
      // Android leaves its own bar, which lies under the keyboard, out of the height.
      Keyboard.addListener(showing, event => move(event, event.endCoordinates.height + navigationHeight)),
      Keyboard.addListener(hiding, event => move(event, 0)),
      Keyboard.addListener('keyboardWillChangeFrame', ({ endCoordinates }) => {
        const floating = endCoordinates.width !== Dimensions.get('window').width
        setKeyboard(old => (old.floating === floating ? old : { ...old, floating }))
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return keyboard
}

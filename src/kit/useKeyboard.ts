import { useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { navigationHeight } from '../core/screenSize'

const [showing, hiding] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** How much of the screen the keyboard covers, from the very bottom. */
export function useKeyboard() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(showing, event => {
        Keyboard.scheduleLayoutAnimation(event)
        // Android leaves its own bar, which lies under the keyboard, out of the height.
        setHeight(event.endCoordinates.height + navigationHeight)
      }),
      Keyboard.addListener(hiding, event => {
        Keyboard.scheduleLayoutAnimation(event)
        setHeight(0)
      }),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return { height, isShown: height > 0 }
}

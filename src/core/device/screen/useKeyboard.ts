import { useEffect, useState } from 'react'
import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native'
import { navigationHeight } from './screenSize'

const [showing, hiding] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * How much of the screen the keyboard covers, from the very bottom. `floating` is the small one of tablets.
 */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState(() => {
    // A sheet may open while somebody types: no event comes then.
    const keyboardHeight = Keyboard.isVisible() ? Keyboard.metrics()!.height + navigationHeight : 0
    return { keyboardShown: keyboardHeight > 0, floating: false, keyboardHeight }
  })
  useEffect(() => {
    let hasMoved = false
    const move = (event: KeyboardEvent, keyboardHeight: number) => {
      hasMoved = true
      Keyboard.scheduleLayoutAnimation(event)
      setKeyboard(({ floating }) => ({ keyboardShown: keyboardHeight > 0, floating, keyboardHeight }))
    }
    const subscriptions = [
      // Android leaves its own bar, which lies under the keyboard, out of the height.
      Keyboard.addListener(showing, event => move(event, event.endCoordinates.height + navigationHeight)),
      Keyboard.addListener(hiding, event => move(event, 0)),
      // What is first drawn while an iPhone's keyboard goes down hears no more than this.
      Keyboard.addListener('keyboardDidHide', event => hasMoved || move(event, 0)),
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

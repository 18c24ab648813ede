import { useEffect, useState } from 'react'
import { Dimensions, Keyboard } from 'react-native'

/** The on-screen keyboard; a browser never reports one. `floating` is the small one of tablets. */
export function useKeyboard() {
  const [keyboard, setKeyboard] = useState({ keyboardShown: false, floating: false, keyboardHeight: 0 })
  useEffect(() => {
    const change = (news: Partial<typeof keyboard>) => setKeyboard(old => ({ ...old, ...news }))
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        change({ keyboardShown: true, keyboardHeight: endCoordinates.height }),
      ),
      Keyboard.addListener('keyboardDidHide', () => change({ keyboardShown: false, keyboardHeight: 0 })),
      Keyboard.addListener('keyboardWillChangeFrame', ({ endCoordinates }) =>
        change({ floating: endCoordinates.width !== Dimensions.get('window').width }),
      ),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return keyboard
}

import { createContext } from 'react'
import { type GestureResponderEvent, Platform, type PressableProps } from 'react-native'
import { ignoreWaitingTaps } from '@/core/device/screen/secondTap'
import { useOnceDrawn } from '../fields/useOnceDrawn'

/** Stands round the buttons under a choice or a form. */
export const IsInFooter = createContext(false)

type Press = PressableProps['onPress']

/** "Chọn 2 mục" is the same button with another number. */
const wordsOf = (text = '') => text.replace(/\d+/g, '')

/**
 * What ends a choice or a form takes all that was tapped and typed before it. A busy phone tells of that and of the press
 * in one go, before anything is drawn, and `onPress` itself would still see what was there before.
 */
export const useLastPress = Platform.OS === 'web' ? (onPress?: Press) => onPress : useLastPressOnPhone

function useLastPressOnPhone(onPress: Press, isLast: boolean | undefined, isOff?: boolean | null, text?: string) {
  const pressOnceDrawn = useOnceDrawn((event: GestureResponderEvent, read: typeof text, meant: Press) => {
    // An answer that has just come may make "Bỏ theo dõi" of "Bắt đầu theo dõi".
    const press = wordsOf(read) === wordsOf(text) ? onPress : meant
    if (!isOff) press?.(event)
  })
  if (!isLast || !onPress) return onPress
  return (event: GestureResponderEvent) => {
    // Those that follow were meant for what it ends.
    ignoreWaitingTaps()
    pressOnceDrawn(event, text, onPress)
  }
}

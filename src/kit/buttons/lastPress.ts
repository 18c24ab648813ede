import { createContext } from 'react'
import { type GestureResponderEvent, Platform, type PressableProps } from 'react-native'
import { ignoreWaitingTaps } from '@/core/device/screen/secondTap'
import { useOnceDrawn } from '../fields/useOnceDrawn'

/** Stands round the buttons under a choice or a form. */
export const IsInFooter = createContext(false)

type Press = PressableProps['onPress']

/**
 * What ends a choice or a form takes all that was tapped and typed before it. A busy phone tells of that and of the press
 * in one go, before anything is drawn, and `onPress` itself would still see what was there before.
 */
export const useLastPress = Platform.OS === 'web' ? (onPress?: Press) => onPress : useLastPressOnPhone

function useLastPressOnPhone(onPress: Press, isLast: boolean | undefined, isOff?: boolean | null) {
  const pressOnceDrawn = useOnceDrawn((event: GestureResponderEvent) => !isOff && onPress?.(event))
  if (!isLast || !onPress) return onPress
  return (event: GestureResponderEvent) => {
    // Those that follow were meant for what it ends.
    ignoreWaitingTaps()
    pressOnceDrawn(event)
  }
}

import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { keepToastsOver } from '../messages/shownToast'

/** A bar at the lower edge of a page, or on the keyboard. While its screen is in front, toasts stand above it. */
export function Footer(props: Omit<ViewProps, 'onLayout'>) {
  const screen = useContext(NavigationContext)
  const [height, setHeight] = useState(0)
  useEffect(() => {
    let release: (() => void) | undefined
    const follow = () => {
      release?.()
      release = !screen || screen.isFocused() ? keepToastsOver(height) : undefined
    }
    follow()
    const stops = [screen?.addListener('focus', follow), screen?.addListener('blur', follow)]
    return () => {
      for (const stop of [release, ...stops]) stop?.()
    }
  }, [screen, height])
  return <View {...props} onLayout={({ nativeEvent }) => setHeight(old => nativeEvent.layout.height || old)} />
}

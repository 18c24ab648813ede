import { useEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { IsInFooter } from '../buttons/lastPress'
import { keepToastsOver } from '../messages/shownToast'
import { useIsInFront } from './useIsInFront'

/** A bar at the lower edge of a page, or on the keyboard. While its screen is in front, toasts stand above it. */
export function Footer(props: Omit<ViewProps, 'onLayout'>) {
  const isInFront = useIsInFront()
  const [height, setHeight] = useState(0)
  useEffect(() => (isInFront ? keepToastsOver(height) : undefined), [isInFront, height])
  return (
    <IsInFooter value>
      <View {...props} onLayout={({ nativeEvent }) => setHeight(old => nativeEvent.layout.height || old)} />
    </IsInFooter>
  )
}

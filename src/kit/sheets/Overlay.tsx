import { type ComponentProps, type ReactNode, useContext, useLayoutEffect, useRef } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { mayPress } from '@/core/device/screen/secondTap'
import { useHeldStill } from '@/core/load/useRenewal'
import { LockContext, useIsLockedOut } from '@/navigation/locked'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import ToastHost from '../messages/ToastHost'
import { hideKeyboard } from '../page/hideKeyboard'
import { useIsInFront } from '../page/useIsInFront'
import { commonStyle } from '../tokens'
import { Layer, type LayerProps } from './Layer'

type OverlayProps = Omit<LayerProps, 'isAside'> & {
  onPressOutside?: () => void
  /** What is different about the shade over the page. */
  shade?: ComponentProps<typeof Animated.View>['style']
  /** How much of the bottom is its own: toasts stand above that. */
  toastsOver?: number
  /** It is on its way out, and goes on moving when its last press has opened another screen. */
  isLeaving?: boolean
  children: ReactNode
}

/**
 * Something over the whole page: dialogs, sheets, viewers. The back button and Escape ask to close it. Toasts show
 * above it. How it moves in is up to its content. It steps aside while a notification or link has opened another screen,
 * and while the application is locked.
 */
export function Overlay({ onPressOutside, shade, toastsOver, isLeaving, children, ...layer }: OverlayProps) {
  useNoSecondTap()
  useHeldStill()
  const isInFront = useIsInFront()
  // One that is closed while it stands aside goes unseen.
  const wasAside = useRef(false)
  const isLockedOut = useIsLockedOut()
  const isWithinLock = useContext(LockContext)
  const isAside = isLockedOut || (!isInFront && (wasAside.current || !isLeaving))
  wasAside.current = isAside
  // A browser does it by itself. An iPhone leaves the keyboard to the field beneath. A field in here has no focus yet.
  useLayoutEffect(() => {
    if (!isAside && Platform.OS !== 'web') hideKeyboard()
  }, [isAside])
  return (
    <Layer {...layer} isAside={isAside}>
      <Animated.View
        onStartShouldSetResponder={mayPress}
        onResponderRelease={onPressOutside}
        style={[StyleSheet.absoluteFill, styles.shade, shade]}
      />
      <View style={[commonStyle.phoneFrame, styles.frame]}>
        {children}
        {/* A toast may bring a button of the page beneath. */}
        {!isWithinLock && <ToastHost over={toastsOver} isAside={isAside} />}
      </View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(16, 24, 41, 0.6)' },
  frame: { pointerEvents: 'box-none' },
})

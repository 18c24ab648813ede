import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { useRenewal } from '@/core/load/useRenewal'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { colors, commonStyle, topShadow } from '../tokens'

type RefreshProps = {
  refreshing: boolean
  onRefresh?: () => void
  /** It sees to coming back by itself. */
  renewsItself?: boolean
  /** Of the spinner on a phone. */
  tintColor?: string
  /** The scroll view puts itself here. */
  children?: ReactNode
}

/** How far the button comes down from behind the upper edge. A finger goes twice as far. */
const way = 52

/**
 * The toolkit's own does nothing in a browser. A finger pulls this one down; the keyboard finds it as a button, and
 * so does a mouse that has wheeled up past the top.
 */
export function Refresh({ refreshing: isLoading, onRefresh, renewsItself, children }: RefreshProps) {
  const [isUnseen, setIsUnseen] = useRenewal(renewsItself ? undefined : onRefresh)
  const refreshing = isLoading && !isUnseen
  const frame = useRef<HTMLDivElement>(null)
  const [pulled, setPulled] = useState(0)
  const [isOffered, setIsOffered] = useState(false)
  const refresh = () => {
    setIsOffered(false)
    setIsUnseen(false)
    if (!refreshing) onRefresh?.()
  }
  const onPulled = useEffectEvent(refresh)
  useEffect(() => followPulls(frame.current!, setPulled, onPulled, setIsOffered), [])
  const shown = refreshing || isOffered ? way : pulled
  return (
    <div ref={frame} style={frameStyle}>
      <Pressable
        aria-label="Làm mới"
        aria-busy={refreshing}
        reach={0}
        onPress={refresh}
        onFocus={() => setIsOffered(true)}
        onBlur={() => setIsOffered(false)}
        style={[styles.button, shown > 0 && topShadow.sm, { top: shown - 44 }]}
      >
        {refreshing ? (
          <ActivityIndicator size={20} color={colors.blue} />
        ) : (
          shown > 0 && <Icon name="refresh_cw_01" size={20} color={shown < way ? colors.gray40 : colors.blue} />
        )}
      </Pressable>
      {children}
    </div>
  )
}

/** With the browser's own events: React would also tell those of a sheet that lies over the page. */
function followPulls(
  frame: HTMLElement,
  onPull: (distance: number) => void,
  onPulled: () => void,
  onOffer: (isOffered: boolean) => void,
) {
  let start: Touch | undefined
  let distance = 0
  let offer: ReturnType<typeof setTimeout>
  const isAtTop = (event: Event) => event.composedPath().every(box => !((box as Element).scrollTop > 0))
  const pull = (to: number) => {
    distance = Math.max(0, Math.min(way, to))
    onPull(distance)
  }
  const end = ({ type }: Event) => {
    if (type === 'touchend' && distance === way) onPulled()
    start = undefined
    pull(0)
  }
  const listeners = Object.entries({
    touchstart(event: TouchEvent) {
      start = event.touches.length === 1 && isAtTop(event) ? event.touches[0] : undefined
    },
    touchmove({ touches: [finger] }: TouchEvent) {
      if (!start || !finger) return
      const down = finger.clientY - start.clientY
      // A finger that sets out upwards or sideways scrolls.
      if (!distance && down < Math.abs(finger.clientX - start.clientX)) start = undefined
      else pull(down / 2)
    },
    touchend: end,
    touchcancel: end,
    wheel(event: WheelEvent) {
      onOffer(event.deltaY < 0 && isAtTop(event))
      clearTimeout(offer)
      offer = setTimeout(() => onOffer(false), 3000)
    },
  }) as [string, EventListener][]
  for (const [name, listener] of listeners)
    frame.addEventListener(name, listener, { passive: true })
    // Or the browser of a phone would reload the whole page on the same pull.
  ;(frame.lastElementChild as HTMLElement).style.overscrollBehaviorY = 'contain'
  return () => {
    clearTimeout(offer)
    for (const [name, listener] of listeners) frame.removeEventListener(name, listener)
  }
}

const frameStyle = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  overflow: 'clip',
} as const

const styles = StyleSheet.create({
  button: {
    ...commonStyle.center,
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
    backgroundColor: colors.background.primary,
  },
})

import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Platform, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { dimensions } from '@/kit/tokens'
import { gridWidth } from './GridRows'
import type { Grid } from './gridModel'
import { MovedBy } from './Pinned'

type GridPageProps = { grid: Grid; label?: string; startsAt?: number; children: ReactNode }

/** A grid that fills its page and scrolls sideways as one: a header, a list of lines, perhaps totals under it. */
export function GridPage({ grid, label, startsAt = 0, children }: GridPageProps) {
  const sideways = useRef<ScrollViewInstance>(null)
  // A phone begins there: its pinned column may not hear of a scroll before the first finger.
  const [start] = useState(() =>
    Platform.OS === 'web' ? 0 : Math.max(0, Math.min(startsAt, gridWidth(grid) - dimensions.windowWidth)),
  )
  const [moved] = useState(() => new Animated.Value(start))
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x: moved } } }], { useNativeDriver: Platform.OS !== 'web' }),
  )
  useEffect(() => {
    if (startsAt) sideways.current?.scrollTo({ x: startsAt, animated: false })
  }, [])
  return (
    <Animated.ScrollView
      ref={sideways}
      horizontal
      contentOffset={{ x: start, y: 0 }}
      onScroll={onScroll}
      scrollEventThrottle={16}
      role="group"
      aria-label={label}
      tabIndex={0}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grow}
    >
      <View style={[styles.grow, { width: gridWidth(grid) }]}>
        <MovedBy value={moved}>{children}</MovedBy>
      </View>
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({ grow: { flexGrow: 1 } })

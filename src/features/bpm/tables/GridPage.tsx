import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Platform, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { gridWidth } from './GridRows'
import type { Grid } from './gridModel'
import { MovedBy } from './Pinned'

type GridPageProps = { grid: Grid; label?: string; startsAt?: number; children: ReactNode }

/** A grid that fills its page and scrolls sideways as one: a header, a list of lines, perhaps totals under it. */
export function GridPage({ grid, label, startsAt = 0, children }: GridPageProps) {
  const sideways = useRef<ScrollViewInstance>(null)
  const [moved] = useState(() => new Animated.Value(0))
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

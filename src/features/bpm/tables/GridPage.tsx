import { type ReactNode, useEffect, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { gridWidth } from './GridRows'
import type { Grid } from './gridModel'

type GridPageProps = { grid: Grid; label?: string; startsAt?: number; children: ReactNode }

/** A grid that fills its page and scrolls sideways as one: a header, a list of lines, perhaps totals under it. */
export function GridPage({ grid, label, startsAt = 0, children }: GridPageProps) {
  const sideways = useRef<ScrollViewInstance>(null)
  useEffect(() => {
    if (startsAt) sideways.current?.scrollTo({ x: startsAt, animated: false })
  }, [])
  return (
    <ScrollView
      ref={sideways}
      horizontal
      role="group"
      aria-label={label}
      tabIndex={0}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grow}
    >
      <View style={[styles.grow, { width: gridWidth(grid) }]}>{children}</View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ grow: { flexGrow: 1 } })

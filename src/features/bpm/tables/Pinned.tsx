import { createContext, type ReactNode, useContext } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

const Moved = createContext<Animated.Value | undefined>(undefined)
/** How far the page around has been moved sideways. */
export const MovedBy = Moved

/** Keeps its place at the left edge while the page moves. It needs a background: the others pass under it. */
export function Pinned({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const moved = useContext(Moved)
  return (
    <Animated.View style={[style, moved && styles.above, moved && { transform: [{ translateX: moved }] }]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ above: { zIndex: 1 } })

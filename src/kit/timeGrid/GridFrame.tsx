import type { ReactNode, Ref } from 'react'
import {
  Animated,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { colors, commonStyle, topShadow } from '../tokens'
import { useInsets } from '../useInsets'
import { CONTAINER_WIDTH, RULE_COLOR, SIDE_WIDTH } from './geometry'
import type { Paging } from './PageBar'
import { usePageSwipe } from './usePageSwipe'

/** What the owner of any grid may add. */
export type FrameExtras = Pick<ScrollViewProps, 'refreshControl'> & {
  /** Brings a round button that asks what the colours mean. */
  onHelp?: () => void
}

type GridFrameProps = FrameExtras &
  Pick<ScrollViewProps, 'onScroll' | 'onContentSizeChange'> & {
    paging: Paging
    /** One for each column. They stay while the grid scrolls. */
    heads: ReactNode
    /** Left of the heads. */
    corner?: ReactNode
    /** Left of the page. It stays while pages turn. */
    side: ReactNode
    scrollRef?: Ref<ScrollViewInstance>
    children: ReactNode
  }

/** What all grids share: heads above, labels at the left, and a page that scrolls down and turns sideways. */
export function GridFrame({ paging, heads, corner, side, scrollRef, onHelp, children, ...scrolling }: GridFrameProps) {
  const { handlers, slide, isHeld } = usePageSwipe(paging)
  const { bottom } = useInsets()
  // A mouse that lets go of the page must not press the box under it.
  const moving = [slide, isHeld && styles.held]
  return (
    <View {...handlers} style={styles.frame}>
      <View style={styles.header}>
        <View style={styles.side}>{corner}</View>
        <View style={styles.window}>
          <Animated.View style={[styles.row, moving]}>{heads}</Animated.View>
        </View>
      </View>
      <ScrollView
        ref={scrollRef}
        {...scrolling}
        {...(Platform.OS === 'web' && { tabIndex: 0 })}
        scrollEventThrottle={100}
        style={styles.upAndDown}
        // The last row can be scrolled out from under the help button.
        contentContainerStyle={[styles.row, { paddingBottom: onHelp ? 84 : bottom }]}
      >
        <View style={styles.side}>{side}</View>
        <View style={styles.window}>
          <Animated.View style={moving}>{children}</Animated.View>
        </View>
      </ScrollView>
      {onHelp && (
        <Pressable aria-label="Xem chú thích" onPress={onHelp} style={styles.help}>
          <Icon name="help_circle" size={22} color={colors.blue} />
        </Pressable>
      )}
    </View>
  )
}

/** Or a browser would take a sideways finger for itself. */
const upAndDown = Platform.OS === 'web' ? ({ touchAction: 'pan-y pinch-zoom' } as object) : {}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors.background.primary, userSelect: 'none', ...upAndDown },
  upAndDown,
  header: {
    ...topShadow.sm,
    flexDirection: 'row',
    zIndex: 1,
    backgroundColor: colors.background.primary,
    borderBottomWidth: 1,
    borderBottomColor: RULE_COLOR,
  },
  row: { flexDirection: 'row' },
  side: { width: SIDE_WIDTH },
  window: { width: CONTAINER_WIDTH, overflow: 'hidden' },
  help: {
    ...commonStyle.center,
    ...topShadow.xxl,
    position: 'absolute',
    right: 10,
    bottom: 40,
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.background.primary,
  },
  held: { pointerEvents: 'none' },
})

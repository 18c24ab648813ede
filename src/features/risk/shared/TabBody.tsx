import { createContext, type ReactNode, type RefObject, useCallback, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewInstance } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Refresh } from '@/kit/lists/Refresh'
import { ScreenFooter } from '@/kit/page/ScreenFooter'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'
import { CommentBar } from '@/record/comments/CommentBar'
import type { Thread } from '@/record/comments/useComments'

type TabBodyProps = {
  /** A tab behind another keeps its place, but not the input or the buttons. */
  isInFront: boolean
  onRefresh: () => unknown
  /** While its input is open, it stands in place of the `footer`. */
  thread?: Thread
  /** `Button`s for the bottom. */
  footer?: ReactNode
  /** There is nothing but a `StateView`. */
  isEmpty?: boolean
  children: ReactNode
}

/** For what has just changed within a tab: when its top has scrolled away, it comes back. */
export const ShowTop = createContext<(view: ViewInstance | null) => void>(() => {})

/** Scrolls until the end of something stands just above the bottom of the page. */
export function showEnd(page: ScrollViewInstance | null, end: ViewInstance | null) {
  if (!page || !end) return
  const distance = end.getBoundingClientRect().bottom - page.getBoundingClientRect().bottom
  page.scrollTo({ y: page.scrollTop + distance + 24, animated: true })
}

/** A tab of the ticket: its blocks, the way back to their top, and the input of its comments. */
export function TabBody({ isInFront, onRefresh, thread, footer, isEmpty, children }: TabBodyProps) {
  const ownRef = useRef<ScrollViewInstance>(null)
  const scrollRef: RefObject<ScrollViewInstance | null> = thread?.scrollRef ?? ownRef
  const [isRefreshing, setIsRefreshing] = useState(false)
  const [isFarDown, setIsFarDown] = useState(false)
  const refresh = async () => {
    setIsRefreshing(true)
    await Promise.all([onRefresh(), thread?.reload()])
    setIsRefreshing(false)
  }
  const showTop = useCallback(
    (view: ViewInstance | null) =>
      requestAnimationFrame(() => {
        const page = scrollRef.current
        if (!page || !view) return
        const distance = view.getBoundingClientRect().top - page.getBoundingClientRect().top
        if (distance < 0) page.scrollTo({ y: page.scrollTop + distance - 12, animated: false })
      }),
    [scrollRef],
  )
  const bottom = thread?.hasBar ? <CommentBar thread={thread} /> : footer
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <ScrollView
          ref={scrollRef}
          refreshControl={<Refresh refreshing={isRefreshing} onRefresh={refresh} />}
          keyboardShouldPersistTaps="handled"
          scrollsChildToFocus={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setIsFarDown(nativeEvent.contentOffset.y > dimensions.width)}
          contentContainerStyle={isEmpty ? styles.empty : styles.content}
        >
          <ShowTop value={showTop}>{children}</ShowTop>
        </ScrollView>
        {isFarDown && (
          <Pressable
            aria-label="Về đầu trang"
            onPress={() => scrollRef.current?.scrollTo({ y: 0, animated: true })}
            style={styles.toTop}
          >
            <Icon name="chevron_up" size={24} color={colors.blue} />
          </Pressable>
        )}
      </View>
      {isInFront && !!bottom && <ScreenFooter>{bottom}</ScreenFooter>}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Room under the last comment, so that the button doesn't cover it.
  content: { flexGrow: 1, paddingTop: 12, paddingBottom: 120 },
  empty: { flexGrow: 1 },
  toTop: {
    ...commonStyle.center,
    position: 'absolute',
    right: 24,
    bottom: 70,
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: colors.background.primary,
    ...topShadow.lg,
  },
})

import { type ReactNode, type Ref, useState } from 'react'
import { Platform, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { goBack } from '@/navigation/navigate'
import { Refresh } from '../lists/Refresh'
import { colors } from '../tokens'
import { useInsets } from '../useInsets'
import { ScreenFooter } from './ScreenFooter'
import { BackButton, TopBar } from './TopBar'

type ScreenProps = {
  title?: ReactNode
  /** In place of the back button. */
  left?: ReactNode
  /** Beside the title: one or two `BarButton`s, or a `BarText`. */
  right?: ReactNode
  /** In place of the whole top bar, with a way back of its own: a search field with "Hủy". */
  bar?: ReactNode
  /** On the white header, under the title: search, tabs. */
  tools?: ReactNode
  /** Buttons that stay at the bottom, over the keyboard. They share the width. */
  footer?: ReactNode
  /** The page scrolls as a whole. Leave it out where a list does that. */
  scrolls?: boolean
  /** With `scrolls`: to bring a new comment or a faulty field into sight. */
  scrollRef?: Ref<ScrollViewInstance>
  /**
   * With `scrolls`: the user has pulled the page down. The spinner stays until the promise ends. It also runs, unseen,
   * when people come back to the application.
   */
  onRefresh?: () => unknown
  /** It sees to coming back by itself. */
  renewsItself?: boolean
  /** For reading, for short forms and for empty lists; other pages are grey behind white cards. */
  isWhite?: boolean
  /** A form closes with a cross; other pages go back. */
  backIcon?: 'chevron_left' | 'x_close'
  onBack?: () => void
  children?: ReactNode
}

/** A page: `<Screen title="Đồ thất lạc">…</Screen>`. */
export function Screen({
  title,
  left,
  right,
  bar,
  tools,
  footer,
  scrolls,
  scrollRef,
  onRefresh,
  renewsItself,
  isWhite,
  backIcon,
  onBack = goBack,
  children,
}: ScreenProps) {
  const insets = useInsets()
  const { keyboardHeight } = useKeyboard()
  const [isRefreshing, setIsRefreshing] = useState(false)
  const refresh = async () => {
    setIsRefreshing(true)
    try {
      await onRefresh?.()
    } finally {
      setIsRefreshing(false)
    }
  }
  // On a phone that lies on its side its bar, or its camera, covers one of them.
  const sides = { paddingLeft: insets.left, paddingRight: insets.right }
  return (
    <View role="main" style={[styles.page, isWhite && styles.white, sides, { paddingBottom: keyboardHeight }]}>
      <View style={[styles.white, { paddingTop: insets.top }]}>
        {bar ?? <TopBar left={left ?? <BackButton icon={backIcon} onPress={onBack} />} title={title} right={right} />}
        {tools}
      </View>
      {scrolls ? (
        <ScrollView
          ref={scrollRef}
          // Text without anything to press has to scroll by keyboard too.
          {...(Platform.OS === 'web' && { tabIndex: 0 })}
          refreshControl={
            onRefresh && <Refresh refreshing={isRefreshing} onRefresh={refresh} renewsItself={renewsItself} />
          }
          keyboardShouldPersistTaps="handled"
          // On Android a tapped text takes the focus as a field does, but nobody wants the page to move for it.
          scrollsChildToFocus={!!keyboardHeight}
          style={styles.body}
          contentContainerStyle={[styles.scrolled, { paddingBottom: footer ? 12 : Math.max(12, insets.bottom) }]}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={styles.body}>{children}</View>
      )}
      {footer && <ScreenFooter>{footer}</ScreenFooter>}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.secondary },
  white: { backgroundColor: colors.background.primary },
  body: { flex: 1 },
  scrolled: { flexGrow: 1, paddingTop: 12 },
})

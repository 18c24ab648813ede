import { type ReactNode, startTransition, useEffect, useRef, useState } from 'react'
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { hideKeyboard } from '../page/hideKeyboard'
import { Text } from '../text/Text'
import { borderRadius, colors } from '../tokens'
import { usePhoneInsets } from '../useInsets'
import { Holds, useHolds } from './holds'
import { Overlay } from './Overlay'
import { type Pull, useSheetMotion } from './useSheetMotion'

export type SheetProps = {
  isOpen: boolean
  /**
   * A swipe, a tap outside, the back button or Escape asks for it. The sheet goes when `isOpen` does. With something to
   * type inside, `AskBeforeClosing` stands there.
   */
  onClose: () => void
  /** It has left the screen. */
  onClosed?: () => void
  onPressOutside?: () => void
  title?: ReactNode
  /** What a screen reader calls it when `title` is no text. */
  label?: string
  /** In points from the bottom of the screen. Otherwise the sheet is as high as its content and the screen allow. */
  height?: number
  /** Where a finger can pull it. Lists inside keep scrolling either way. */
  pull?: 'anywhere' | 'top' | 'nowhere'
  canRise?: boolean
  /** Instead of closing it after a long or quick pull. */
  onPull?: (pull: Pull) => void
  hasHandle?: boolean
  /** Drawn over the page, with its lower edge on the sheet. */
  above?: ReactNode
  shadeColor?: string
  style?: StyleProp<ViewStyle>
  /** What is typed into stands in a `ScrollView`, so that the buttons under it stay over the keyboard. */
  children?: ReactNode
}

/**
 * Whatever comes up from the bottom: `<Sheet isOpen={isOpen} onClose={close} title="Bộ lọc">…</Sheet>`. Its content
 * exists from opening until it has left the screen, and stays as it was while it leaves.
 */
export function Sheet({ onClosed, ...props }: SheetProps) {
  const { isOpen } = props
  const [isShown, setIsShown] = useState(isOpen)
  if (isOpen && !isShown) setIsShown(true)
  const last = useRef(props)
  if (isOpen) last.current = props
  const leave = () => {
    setIsShown(false)
    onClosed?.()
  }
  return isShown && <ShownSheet {...last.current} isOpen={isOpen} onClosed={leave} />
}

function ShownSheet({
  isOpen,
  onClose,
  onClosed = () => {},
  onPressOutside,
  title,
  label = typeof title === 'string' ? title : 'Hộp thoại',
  height,
  pull = 'anywhere',
  canRise,
  onPull,
  hasHandle = true,
  above,
  shadeColor,
  style,
  children,
}: SheetProps) {
  const insets = usePhoneInsets()
  const { keyboardHeight, keyboardShown } = useKeyboard()
  /** The first tap or pull while somebody types only takes the keyboard away. */
  const ask = (act: () => void) => (keyboardShown ? hideKeyboard() : isOpen && act())
  const { holds, letGo } = useHolds()
  const close = () => letGo(onClose)
  const closeByPull = ({ moved, speed }: Pull) => (moved > 100 || speed > 0.5) && close()
  const motion = useSheetMotion({
    isOpen,
    canRise,
    onPulled: pulled => ask(() => (onPull ?? closeByPull)(pulled)),
    onGone: onClosed,
  })
  // A sheet that knows its height is on its way while a long list is still being drawn.
  const [isFilled, setIsFilled] = useState(!height)
  useEffect(() => startTransition(() => setIsFilled(true)), [])
  useNoSecondTap(isOpen)
  const [panelHeight, setPanelHeight] = useState(0)
  const topHandlers = pull === 'top' && motion.handlers
  const fill = { backgroundColor: StyleSheet.flatten(style)?.backgroundColor ?? colors.background.primary }
  const paddingBottom = keyboardShown ? 0 : Math.max(insets.bottom, height ? 0 : 16)
  return (
    <Overlay
      label={label}
      onClose={() => isOpen && close()}
      onPressOutside={() => ask(onPressOutside ?? close)}
      toastsOver={isOpen ? panelHeight : undefined}
      isLeaving={!isOpen}
      shade={[motion.shadeStyle, !!shadeColor && { backgroundColor: shadeColor }]}
    >
      <View style={[styles.room, { ...insets, bottom: keyboardHeight }]}>
        <Animated.View
          ref={motion.panel}
          onLayout={({ nativeEvent }) => {
            motion.onLayout()
            startTransition(() => setPanelHeight(nativeEvent.layout.height))
          }}
          {...(pull === 'anywhere' && motion.handlers)}
          tabIndex={-1}
          style={[styles.panel, height ? { height } : styles.growing, motion.panelStyle]}
        >
          <View {...motion.touched} style={[styles.content, fill, !!height && styles.filled, { paddingBottom }, style]}>
            {(hasHandle || title) && (
              <View {...topHandlers} style={styles.top}>
                <View {...motion.touched}>
                  {hasHandle && <View style={styles.handle} />}
                  {typeof title === 'string' ? (
                    <Text role="heading" preset="App/Heading/H2" style={styles.title} text={title} />
                  ) : (
                    <Holds value={holds}>{title}</Holds>
                  )}
                </View>
              </View>
            )}
            {isFilled && <Holds value={holds}>{children}</Holds>}
          </View>
          <View style={[styles.below, fill]} />
          {above && (
            <View {...topHandlers} style={styles.above}>
              <View {...motion.touched} style={styles.over}>
                {above}
              </View>
            </View>
          )}
        </Animated.View>
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  room: { position: 'absolute', pointerEvents: 'box-none' },
  panel: { position: 'absolute', top: '100%', left: 0, right: 0, maxHeight: '100%' },
  growing: { maxHeight: '92%' },
  content: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: borderRadius.modal,
    borderTopRightRadius: borderRadius.modal,
  },
  filled: { flexGrow: 1 },
  /** Seen only while the sheet stands higher than it is. */
  below: { position: 'absolute', top: '100%', left: 0, right: 0, height: 1000 },
  above: { position: 'absolute', bottom: '100%', left: 0, right: 0, pointerEvents: 'box-none' },
  over: { pointerEvents: 'box-none' },
  // Browsers would scroll the page or mark the title.
  top: (Platform.OS === 'web' && { touchAction: 'none', userSelect: 'none' }) as object,
  handle: {
    width: 32,
    height: 4,
    borderRadius: 30,
    marginTop: 10,
    alignSelf: 'center',
    backgroundColor: colors.gray40,
  },
  title: { textAlign: 'center', marginTop: 14, marginBottom: 10, marginHorizontal: 24 },
})

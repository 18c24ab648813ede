/*
 * Shows an explanation under a help icon when the icon is pressed. A press starts a short timer,
 * the timer measures where the icon is in the window, and the measured place both opens the bubble
 * and positions it. A press on the bubble or outside it clears the place, which closes it.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, dimensions } from '@/kit/tokens'

/** A help icon at the right edge of a card, and its bubble under it. */
export function TooltipCustom({ text }: { text: string }) {
  // Points at the wrapping View, which sets collapsable to false: Android may otherwise drop a
  // plain wrapper from the native tree, leaving nothing to measure.
  const icon = useRef<ComponentRef<typeof View>>(null)
  const wait = useRef<ReturnType<typeof setTimeout>>(undefined)
  // The bubble's distance from the window's top, or undefined while closed. As 0 is a valid place,
  // the check below is against undefined.
  const [top, setTop] = useState<number>()
  useEffect(() => () => clearTimeout(wait.current), [])
  // A second press within 200 ms restarts the wait. An icon at y 300 with a height of 22 puts the
  // bubble at 300 + 22 + 6 = 328.
  const show = () => {
    clearTimeout(wait.current)
    wait.current = setTimeout(
      () => icon.current?.measureInWindow((_x, y, _width, height) => setTop(y + height + 6)),
      200,
    )
  }
  const close = () => setTop(undefined)
  // The bubble starts at least 100 above the window's bottom: in a window 800 high, a measured 760
  // becomes 700.
  return (
    <View ref={icon} collapsable={false}>
      <Icon name="info_circle" size={22} color={colors.labels.warning} aria-label="Giải thích" onPress={show} />
      {top !== undefined && (
        <Overlay label="Giải thích" onClose={close} onPressOutside={close} shade={styles.shade}>
          <Pressable onPress={close} style={[styles.bubble, { top: Math.min(top, dimensions.windowHeight - 100) }]}>
            <Text color={colors.baseWhite} style={styles.text} text={text} />
          </Pressable>
        </Overlay>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'transparent' },
  bubble: {
    position: 'absolute',
    right: 24,
    maxWidth: 240,
    padding: 16,
    borderRadius: borderRadius.element,
    backgroundColor: '#021337',
  },
  text: { fontWeight: '500' },
})

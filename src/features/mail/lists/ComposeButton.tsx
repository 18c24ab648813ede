/*
 * A compose button whose word narrows and fades while a list scrolls, until only the icon is left.
 * `useScrolled` gives a pair: `follow` takes the scroll offset, and `value` goes to the button.
 * The offset moves the animation directly, without rendering the button again.
 */
import { memo, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Footer } from '@/kit/page/Footer'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { open } from '@/navigation/navigate'

/** Within so many points of scrolling the button shrinks to its icon. */
const way = 120

export function useScrolled() {
  // Made once, so value and `follow` stay the same across renders and `memo` can spare the button.
  const [scrolled] = useState(() => {
    const value = new Animated.Value(0)
    let last = 0
    const follow = (top: number) => {
      // Keeps the offset within 0 and 120: a pull to -30 counts as 0, and 500 counts as 120.
      // Further down the number stays the same, and the value is not set again.
      const next = Math.min(Math.max(top, 0), way)
      if (next !== last) value.setValue(next)
      last = next
    }
    return { value, follow }
  })
  return scrolled
}

export const ComposeButton = memo(({ scrolled }: { scrolled: Animated.Value }) => {
  const insets = useInsets()
  // The word gets a computed width, since the interpolation needs a number to start from. It grows
  // with the font: a scale of 1.5 gives 120.
  const width = 80 * useFontScale()
  // Halfway, at 60 points and a font scale of 1, the word is 40 wide with an opacity of 0.5.
  const between = (...outputRange: number[]) => scrolled.interpolate({ inputRange: [0, way], outputRange })
  return (
    <Footer style={[styles.corner, { paddingBottom: Math.max(16, insets.bottom) }]}>
      <Pressable aria-label="Soạn thư" onPress={() => open('EditorMail')} style={styles.button}>
        <Icon name="pencil_02" size={22} color={colors.baseWhite} />
        <Animated.View style={[styles.word, { width: between(width, 0), opacity: between(1, 0) }]}>
          <Text
            preset="App/Body/14 - Semi Bold"
            color={colors.baseWhite}
            numberOfLines={1}
            style={{ width, maxWidth: width, textAlign: 'center' }}
            text="Soạn thư"
          />
        </Animated.View>
      </Pressable>
    </Footer>
  )
})

/**
 * The icon of 22 and twice the padding of 15 come to 52, the least height, so with a radius of 26
 * the shrunken button is a circle. `box-none` lets touches beside the button reach the list
 * beneath.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16, bottom: 0, pointerEvents: 'box-none' },
  button: {
    ...commonStyle.rowCenter,
    minHeight: 52,
    paddingHorizontal: 15,
    borderRadius: 26,
    backgroundColor: colors.text.accent,
    boxShadow: '0 2px 8px rgba(16, 24, 41, 0.25)',
  },
  word: { overflow: 'hidden' },
})

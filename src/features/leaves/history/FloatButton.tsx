/*
 * A round button that slides into place when it is mounted and calls the `onPress` it is given.
 * The parent shows and hides it by mounting and unmounting, so it rises anew each time and leaves
 * without an animation.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

const size = dimensions.scale(50)

/** Rises from the lower edge, and leads back to the top of the list. */
export function FloatButton({ onPress }: { onPress: () => void }) {
  const insets = useInsets()
  const [bottom] = useState(() => new Animated.Value(0))
  useEffect(() => {
    // `bottom` is a layout property, which the native driver can't animate. With an inset of 34
    // the button comes to rest at 58.
    const rise = Animated.timing(bottom, { toValue: 24 + insets.bottom, duration: 200, useNativeDriver: false })
    rise.start()
    // When the inset changes, the running rise is halted before the next one starts from wherever
    // the value stands.
    return rise.stop
  }, [bottom, insets.bottom])
  return (
    <Animated.View style={[styles.place, { bottom }]}>
      <Pressable aria-label="Lên đầu trang" onPress={onPress} style={styles.button}>
        <SvgCP.icon_row_up />
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 24 },
  button: {
    ...commonStyle.center,
    ...topShadow.xxl,
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: colors.baseWhite,
  },
})

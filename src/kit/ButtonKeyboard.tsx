/*
 * Pins a button to the bottom of its container; the outer box's padding lifts it by the keyboard's
 * height, and the inner padding sets the gap below it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from './Button'
import { dimensions } from './tokens'
import { useKeyboard } from './useKeyboard'

/** A button at the bottom of its page that rises with the keyboard. */
export function ButtonKeyboard({ containerStyle, ...rest }: ButtonProps & { containerStyle?: StyleProp<ViewStyle> }) {
  const keyboard = useKeyboard()
  // With a keyboard 300 high the button ends 300 + 12 = 312 above the bottom. Without one the gap
  // also makes room for the Android navigation bar.
  const paddingBottom = keyboard.isShown ? 12 : dimensions.androidNavigationHeight + 30
  return (
    <View style={[styles.box, { paddingBottom: keyboard.height }, containerStyle]}>
      <View style={[styles.inner, { paddingBottom }]}>
        <Button {...rest} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { position: 'absolute', bottom: 0, left: 0, width: dimensions.width },
  inner: { paddingTop: 12, paddingHorizontal: 16 },
})

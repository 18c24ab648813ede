import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { Button, type ButtonProps } from '@/kit/buttons/Button'
import { dimensions } from '@/kit/tokens'

/** A button at the bottom of its page that rises with the keyboard. */
export function ButtonKeyboard({ containerStyle, ...rest }: ButtonProps & { containerStyle?: StyleProp<ViewStyle> }) {
  const { keyboardHeight, keyboardShown } = useKeyboard()
  const paddingBottom = keyboardShown ? 12 : dimensions.androidNavigationHeight + 30
  return (
    <View style={[styles.box, { paddingBottom: keyboardHeight }, containerStyle]}>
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

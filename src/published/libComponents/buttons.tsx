import { KeyboardAvoidingView, type StyleProp, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from '@/kit/buttons/Button'
import { dimensions } from '@/kit/people/card/theme'
import { useInsets } from '@/kit/useInsets'

export { Button } from '@/kit/buttons/Button'
export { ButtonAction } from '../kit/buttons/ButtonAction'
export { Container } from '../kit/page/Container'

/** Unlike the kit's, it takes up room at the end of its page instead of lying over it. */
export function ButtonKeyboard({ containerStyle, ...button }: ButtonProps & { containerStyle?: StyleProp<ViewStyle> }) {
  const { top, bottom } = useInsets()
  return (
    <KeyboardAvoidingView behavior="padding">
      <View style={[{ width: dimensions.width }, containerStyle]}>
        <View style={{ paddingHorizontal: 16, paddingTop: 12, paddingBottom: bottom + top }}>
          <Button {...button} />
        </View>
      </View>
    </KeyboardAvoidingView>
  )
}

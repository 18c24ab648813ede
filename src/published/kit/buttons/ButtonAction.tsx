import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from '@/kit/buttons/Button'
import { colors, dimensions } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

type ButtonActionProps = ButtonProps & {
  backgroundColor?: string
  containerStyle?: StyleProp<ViewStyle>
  /** In place of the button. */
  children?: ReactNode
}

/** The place for the button at the bottom of a page. */
export function ButtonAction({
  backgroundColor = colors.baseWhite,
  containerStyle,
  children,
  ...button
}: ButtonActionProps) {
  const { bottom } = useInsets()
  return (
    <View style={[{ width: dimensions.width, backgroundColor, paddingBottom: bottom }, containerStyle]}>
      <View style={{ padding: 16 }}>{children || <Button {...button} />}</View>
    </View>
  )
}

import { Text, type TextProps } from 'react-native'
import { largestScale } from './fontScale'

export const TextBox = (props: TextProps) => <Text maxFontSizeMultiplier={largestScale} {...props} />

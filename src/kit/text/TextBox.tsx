import { Text, type TextProps } from 'react-native'
import { useLetters } from './fontScale'

export const TextBox = (props: TextProps) => <Text {...props} {...useLetters(props)} />

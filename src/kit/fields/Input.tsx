import type { Ref } from 'react'
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native'
import { largestScale } from '../text/fontScale'
import { colors, commonStyle } from '../tokens'

export type InputProps = TextInputProps

/** The platform's text input with our letters and no frame of its own. With `multiline` it grows with its text. */
export const Input = ({ style, ...rest }: InputProps & { ref?: Ref<TextInputInstance> }) => (
  <TextInput
    maxFontSizeMultiplier={largestScale}
    placeholderTextColor={colors.labels.placeholder}
    selectionColor={colors.blue}
    {...rest}
    style={[styles.input, rest.multiline && styles.growing, style]}
  />
)

const styles = StyleSheet.create({
  input: {
    ...commonStyle.body_14_Regular,
    padding: 0,
    paddingVertical: 2,
    ...(Platform.OS === 'web' && { outlineStyle: 'none' as 'solid', width: '100%' }),
  },
  growing: { textAlignVertical: 'top', ...(Platform.OS === 'web' && { fieldSizing: 'content' }) },
})

import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native'
import { largestScale } from '../text/fontScale'
import { colors, commonStyle } from '../tokens'

export type InputProps = TextInputProps

/** The platform's text input with our letters and no frame of its own. With `multiline` it grows with its text. */
export function Input({ style, autoFocus, maxLength, ref, ...rest }: InputProps & { ref?: Ref<TextInputInstance> }) {
  const field = useRef<TextInputInstance>(null)
  useImperativeHandle(ref, () => field.current!, [rest.multiline])
  // Android brings no keyboard for a field in a sheet whose window is still opening.
  const isLate = useRef(!!autoFocus && Platform.OS === 'android')
  useEffect(() => {
    if (!isLate.current) return
    const timer = setTimeout(() => {
      isLate.current = false
      field.current?.focus()
    }, 300)
    return () => clearTimeout(timer)
  }, [])
  return (
    <TextInput
      ref={field}
      maxFontSizeMultiplier={largestScale}
      placeholderTextColor={colors.labels.placeholder}
      selectionColor={colors.blue}
      autoFocus={autoFocus && Platform.OS !== 'android'}
      {...rest}
      // Android would also cut what is there already, as a number with its commas.
      maxLength={maxLength && Math.max(maxLength, (rest.value ?? rest.defaultValue ?? '').length)}
      style={[styles.input, rest.multiline && styles.growing, style]}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    ...commonStyle.body_14_Regular,
    padding: 0,
    paddingVertical: 2,
    ...(Platform.OS === 'web' && { outlineStyle: 'none' as 'solid', width: '100%' }),
  },
  growing: { textAlignVertical: 'top', ...(Platform.OS === 'web' && { fieldSizing: 'content' }) },
})

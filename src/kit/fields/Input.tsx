import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native'
import { useGrowth } from '@/core/device/screen/fieldInSight'
import { useLetters } from '../text/fontScale'
import { colors, commonStyle } from '../tokens'
import { useOnceDrawn } from './useOnceDrawn'

export type InputProps = TextInputProps & {
  /** One line of text, such as a title, which may wrap: the return key ends it, and pasted line breaks become blanks. */
  wraps?: boolean
}

const asOneLine = ({ onChangeText, onSubmitEditing = () => {} }: InputProps): TextInputProps => ({
  // Browsers know no `submitBehavior`, and without somebody to tell they would add the line break.
  blurOnSubmit: true,
  onSubmitEditing,
  returnKeyType: 'done',
  onChangeText: text => onChangeText?.(text.replace(/\s*[\r\n]\s*/g, ' ')),
})

/** Android paints what is marked with the colour as it is; an iPhone makes it pale by itself. */
const caret =
  Platform.OS === 'android'
    ? { selectionColor: colors.blue20, cursorColor: colors.blue, selectionHandleColor: colors.blue }
    : { selectionColor: colors.blue }

/** The platform's text input with our letters and no frame of its own. With `multiline` it grows with its text. */
export function Input(props: InputProps & { ref?: Ref<TextInputInstance> }) {
  const { style, autoFocus, maxLength, ref, wraps, multiline = wraps, onSubmitEditing, ...others } = props
  const submit = useOnceDrawn<Parameters<NonNullable<typeof onSubmitEditing>>>(event => onSubmitEditing?.(event))
  const rest = { ...others, ...(onSubmitEditing && { onSubmitEditing: submit }) }
  const field = useRef<TextInputInstance>(null)
  useImperativeHandle(ref, () => field.current!, [multiline])
  const growth = useGrowth(field)
  const letters = useLetters({ ...rest, style: [styles.input, multiline && styles.growing, style] })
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
      placeholderTextColor={colors.labels.placeholder}
      {...caret}
      autoFocus={autoFocus && Platform.OS !== 'android'}
      multiline={multiline}
      {...(multiline && growth)}
      {...rest}
      {...(wraps && asOneLine(rest))}
      // Android would also cut what is there already, as a number with its commas.
      maxLength={maxLength && Math.max(maxLength, (rest.value ?? rest.defaultValue ?? '').length)}
      {...letters}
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

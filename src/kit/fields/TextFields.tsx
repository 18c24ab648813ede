import { memo, type Ref, useState } from 'react'
import { StyleSheet, type TextInputInstance, View } from 'react-native'
import { Icon } from '../icons/Icon'
import { colors, commonStyle } from '../tokens'
import { type FieldPosition, FormField } from './FormField'
import { Input, type InputProps } from './Input'
import { useTypedText } from './useTypedText'

type TextFieldsProps = Omit<InputProps, 'style'> & {
  /** To bring the writer back to it. */
  ref?: Ref<TextInputInstance>
  /** Milliseconds that a text stands still before `onChangeText` gets it. */
  debounceTime?: number
  position?: FieldPosition
  isRequired?: boolean
  error?: string
}

/** One line of text as a row of a form; its name, the placeholder, moves over the text. */
export const TextFields = memo(function TextFields({
  value,
  onChangeText,
  debounceTime,
  placeholder,
  position,
  isRequired,
  error,
  ...rest
}: TextFieldsProps) {
  const [isFocused, setIsFocused] = useState(false)
  const { text, type, flush } = useTypedText(value, onChangeText, debounceTime)
  return (
    <FormField
      position={position}
      label={text ? placeholder : undefined}
      isRequired={isRequired}
      isFocused={isFocused}
      error={error}
      contentStyle={styles.field}
    >
      <View style={styles.line}>
        <Input
          aria-label={placeholder}
          {...rest}
          value={text}
          onChangeText={type}
          placeholder={isRequired ? `${placeholder} *` : placeholder}
          onFocus={event => {
            setIsFocused(true)
            rest.onFocus?.(event)
          }}
          onBlur={event => {
            setIsFocused(false)
            flush()
            rest.onBlur?.(event)
          }}
          style={styles.input}
        />
        {!!text && rest.editable !== false && (
          <Icon name="x_circle" size={20} color={colors.labels.tertiary} aria-label="Xoá" onPress={() => type('')} />
        )}
      </View>
    </FormField>
  )
})

const styles = StyleSheet.create({
  field: { paddingVertical: 14 },
  line: { ...commonStyle.rowCenter, gap: 12, minHeight: 30 },
  // It fills the height of the field, so that a tap anywhere there begins to write.
  input: { ...commonStyle.body_16_Regular, flex: 1, paddingVertical: 10, marginVertical: -8 },
})

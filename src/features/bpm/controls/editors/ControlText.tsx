import { Platform, StyleSheet, View } from 'react-native'
import { Input, type InputProps } from '@/kit/fields/Input'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { commonStyle } from '@/kit/tokens'
import { EControlType } from '@/services/tavro/enums'
import type { Field, FieldProps } from '../field'

/** What the inputs of texts and numbers share. */
export const inputProps = ({ name, control, inTable, setIsFocus }: Field, placeholder: string) => ({
  'aria-label': name,
  placeholder: control.placeHolder || placeholder,
  onFocus: () => setIsFocus(true),
  onBlur: () => setIsFocus(false),
  style: inTable ? styles.cell : styles.line,
})

/** In a box of its own size: a browser would lay the whole form out anew for every letter, three times. */
export const LineInput = ({ style, ...rest }: InputProps) => (
  <View style={commonStyle.apart}>
    <Input {...rest} style={[style, styles.sized]} />
  </View>
)

export function ControlText({ field }: FieldProps) {
  const props = { ...inputProps(field, 'Nhập nội dung'), value: field.data, onChangeText: field.onType }
  if (field.control.type === EControlType.textBox) return <LineInput {...props} />
  return <TextInputGrowing {...props} minHeight={field.inTable ? undefined : 56} maxLines={field.inTable ? 3 : 10} />
}

const styles = StyleSheet.create({
  line: { ...commonStyle.body_16_Regular, minHeight: 32 },
  cell: { minHeight: 32 },
  sized: (Platform.OS === 'web' ? { display: 'block', height: 32, contain: 'strict' } : {}) as object,
})

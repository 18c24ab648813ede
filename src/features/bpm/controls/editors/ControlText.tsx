import { StyleSheet } from 'react-native'
import { Input } from '@/kit/fields/Input'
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

export function ControlText({ field }: FieldProps) {
  const props = { ...inputProps(field, 'Nhập nội dung'), value: field.data, onChangeText: field.onChangeValue }
  if (field.control.type === EControlType.textBox) return <Input {...props} />
  return <TextInputGrowing {...props} minHeight={field.inTable ? undefined : 56} maxLines={field.inTable ? 3 : 10} />
}

const styles = StyleSheet.create({
  line: { ...commonStyle.body_16_Regular, minHeight: 32 },
  cell: { minHeight: 32 },
})

import { useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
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
  // A cell stores no emoji. A browser takes the caret to the end of a text that is changed under it.
  const [typed, setTyped] = useState<string>()
  const usual = inputProps(field, 'Nhập nội dung')
  const props = {
    ...usual,
    value: typed ?? field.data,
    onChangeText(text: string) {
      setTyped(text)
      field.onType(text)
    },
    onBlur() {
      setTyped(undefined)
      usual.onBlur()
    },
  }
  if (field.control.type === EControlType.textBox) {
    return (
      <View style={commonStyle.apart}>
        <Input {...props} style={[props.style, lineSize]} />
      </View>
    )
  }
  return <TextInputGrowing {...props} minHeight={field.inTable ? undefined : 56} maxLines={field.inTable ? 3 : 10} />
}

/** Within `commonStyle.apart`: a browser would lay the whole form out anew for every letter, three times. */
export const lineSize = (Platform.OS === 'web' ? { display: 'block', height: 32, contain: 'strict' } : {}) as object

const styles = StyleSheet.create({
  line: { ...commonStyle.body_16_Regular, minHeight: 32 },
  cell: { minHeight: 32 },
})

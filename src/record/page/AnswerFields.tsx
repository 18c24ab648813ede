import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { FormField } from '@/kit/fields/FormField'
import { Input, type InputProps } from '@/kit/fields/Input'
import { Icon } from '@/kit/icons/Icon'
import { AddMedia, type AddMediaProps } from '@/kit/media/AddMedia'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Answer } from './answer'

/** Room for a few sentences. */
export const LongText = ({ label, isRequired, ...input }: InputProps & { label?: string; isRequired?: boolean }) => (
  <FormField label={label} isRequired={isRequired}>
    <Input aria-label={label ?? input.placeholder} multiline style={styles.text} {...input} />
  </FormField>
)

type AttachFieldProps = AddMediaProps & {
  /** Over the files, once there are some. */
  label?: string
  addText: string
}

/** The files of a form over a link that adds more. */
export function AttachField({ label, addText, ...media }: AttachFieldProps) {
  const { value, onChange } = media
  return (
    <FormField label={value.length > 0 && label} contentStyle={styles.files}>
      {value.length > 0 && <MediaStrip wraps items={value} onChange={onChange} />}
      <AddMedia {...media}>
        {open => (
          <Pressable onPress={open} style={styles.add}>
            {media.withFiles && <Icon name="paperclip" size={20} color={colors.blue} />}
            <Text color={colors.text.accent} style={styles.addText} text={addText} />
          </Pressable>
        )}
      </AddMedia>
    </FormField>
  )
}

type AnswerFieldsProps = {
  label: string
  value: Answer
  onChange: (answer: Answer) => void
  addText?: string
  /** What the menu calls the photo library. */
  libraryText?: string
  selectTextOnFocus?: boolean
}

/** A required text with photos, videos and files. `uploadAnswer` makes it ready to send. */
export function AnswerFields({
  label,
  value,
  onChange,
  addText = 'Thêm ảnh hoặc file đính kèm',
  libraryText = 'Đính kèm ảnh, video',
  selectTextOnFocus,
}: AnswerFieldsProps) {
  // Android marks the text once more when the field next grows, which is at the fifth line that somebody writes.
  const [isFocused, setIsFocused] = useState(false)
  return (
    <>
      <LongText
        isRequired
        label={label}
        placeholder="Nhập nội dung"
        selectTextOnFocus={selectTextOnFocus && !isFocused}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        value={value.text}
        onChangeText={text => onChange({ ...value, text })}
      />
      <AttachField
        withFiles
        label="Ảnh - File đính kèm"
        addText={addText}
        titles={{ library: libraryText, files: 'Đính kèm file' }}
        value={value.files}
        onChange={files => onChange({ ...value, files })}
      />
    </>
  )
}

const styles = StyleSheet.create({
  text: { minHeight: 92 },
  files: { gap: 10 },
  add: { ...commonStyle.rowCenter, gap: 8, minHeight: 24 },
  addText: { flex: 1, fontWeight: '500' },
})

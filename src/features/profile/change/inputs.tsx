/*
 * Draws the inputs for items with a single value: typed text, an option, a day and a switch. They
 * share InputProps, show value.shown and answer an edit with a complete NewValue that holds both
 * the readable text and what HR gets. The small helpers for document numbers, choices and today's
 * date serve the larger forms too.
 */
import { useState } from 'react'
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native'
import { typedNumbers } from '@/core/text/typedNumber'
import { dayjs } from '@/core/time/day'
import { DateField } from '@/kit/dates/DateField'
import { FormField } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { Toggles } from '@/kit/fields/Toggles'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { enumViewSetting, listGender, listMarital } from '@/services/hr/profileItems'
import { asksForDocumentNumber, isAbout, isDocumentNumber, itemOf, type NewValue, readable } from './changeRules'
import type { FieldChange } from './fieldChange'

export type InputProps = { change: FieldChange; label: string; value: NewValue; onChange: (value: NewValue) => void }

/**
 * Only a company's own field can be a number here; for other items customData is absent.
 */
const isNumber = ({ customData }: FieldChange) => customData?.customField?.fieldType === 'number'

function keyboardOf(change: FieldChange): KeyboardTypeOptions | undefined {
  const field = itemOf(change)?.dataField ?? ''
  // The document number is tested first, so its digits-only keyboard wins over the field's name.
  if (asksForDocumentNumber(change)) return 'number-pad'
  if (isNumber(change)) return 'numeric'
  return field === 'phone' ? 'phone-pad' : /email$/i.test(field) ? 'email-address' : undefined
}

/**
 * An empty text gives no error, so the field does not complain before anything is typed.
 */
export const documentNumberError = (text: string | null | undefined) =>
  text && !isDocumentNumber(text) ? 'Số giấy tờ gồm 9 hoặc 12 chữ số' : undefined

export function ViewInput({ change, label, value, onChange }: InputProps) {
  const keyboard = keyboardOf(change)
  // The reader is made once, from the value at the first render, and stays the same while the
  // person types; a later defaultValue does not reach it.
  const [read] = useState(() => typedNumbers(change.defaultValue ?? ''))
  const write = (text: string) => {
    // The field keeps the text as typed, while HR and the approver get the number read from it.
    const dataValue = isNumber(change) ? read(text) : text
    onChange({ shown: text, dataValue, nameValue: dataValue })
  }
  // A special keyboard also turns capitals off; with none, the field's default applies.
  return (
    <TextFields
      multiline
      autoFocus
      placeholder={label}
      keyboardType={keyboard}
      autoCapitalize={keyboard && 'none'}
      value={value.shown}
      error={asksForDocumentNumber(change) ? documentNumberError(value.shown.trim()) : undefined}
      onChangeText={write}
    />
  )
}

export const asChoices = (list: typeof listGender) => list.map(({ value, name }) => ({ id: value, name }))

export function ViewOption({ change, label, value, onChange }: InputProps) {
  const [isOpen, setIsOpen] = useState(false)
  const { Gender, MaritalStatus } = enumViewSetting
  // Items other than gender and marital status get an empty list.
  const options = asChoices(isAbout(change, Gender) ? listGender : isAbout(change, MaritalStatus) ? listMarital : [])
  // The value holds a name rather than an id, so the chosen option is found by name, ignoring
  // case.
  return (
    <>
      <PickField label={label} text={value.shown} icon="chevron_down" onPress={() => setIsOpen(true)} />
      <ChoiceSheet
        title={label}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={options}
        chosen={options.find(({ name }) => name.toLowerCase() === value.shown.toLowerCase())}
        onChoose={({ id, name }) => onChange({ shown: name, dataValue: String(id) })}
      />
    </>
  )
}

/**
 * Worked out at each call, so a screen left open past midnight gets the new day when it next
 * renders.
 */
export const today = () => dayjs().format('YYYY-MM-DD')

/**
 * People see "05/03/2024" while HR and the picker use "2024-03-05"; reversing the parts converts
 * either way. A cleared day is ignored, so the last one stays. A birthday cannot lie in the
 * future.
 */
export const ViewDate = ({ change, label, value, onChange }: InputProps) => (
  <DateField
    label={label}
    isRequired
    max={isAbout(change, enumViewSetting.Birthday) ? today() : undefined}
    value={value.shown.split('/').reverse().join('-')}
    onChange={day => day && onChange({ shown: day.split('-').reverse().join('/'), dataValue: day })}
  />
)

export function ViewCheckBox({ label, value, onChange }: InputProps) {
  // shown stays "true" or "false", the form that defaultValue has, so canSend can tell a change;
  // the approver reads "Có" or "Không".
  const turn = (text: string) => onChange({ shown: text, dataValue: text, nameValue: readable(text) })
  return (
    <FormField>
      <View style={styles.switch}>
        <Text preset="App/Body/16 - Regular" style={styles.label} text={label} />
        <Toggles aria-label={label} active={value.shown === 'true'} onChange={isOn => turn(String(isOn))} />
      </View>
    </FormField>
  )
}

const styles = StyleSheet.create({
  switch: { ...commonStyle.rowCenter, gap: 12, minHeight: 36 },
  label: { flex: 1 },
})

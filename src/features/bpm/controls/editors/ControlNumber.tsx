import { useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { formatCompositeNumber, numberWithCommas } from '../../values/numbers'
import type { FieldProps } from '../field'
import { useSheet } from '../sheets/useSheet'
import { inputProps, LineInput } from './ControlText'

const CurrencySheet = lazily(() => import('../sheets/CurrencySheet'))

/** What stays of a typed text: a sign, digits and one point, also while they are no number yet. */
function numberSoFar(text: string) {
  const [whole = '', ...decimals] = text.replace(/[^\d.]/g, '').split('.')
  const sign = text.trim().startsWith('-') ? '-' : ''
  return sign + whole.replace(/^0+(?=\d)/, '') + (decimals.length ? `.${decimals.join('')}` : '')
}

export function ControlNumber({ field }: FieldProps) {
  // "5." and "-" are stored as "5" and nothing, but must stand until the next key.
  const [typed, setTyped] = useState('')
  const text = formatCompositeNumber(typed) === field.data ? typed : field.data
  const { style, onBlur, ...props } = inputProps(field, 'Nhập số')
  return (
    <LineInput
      {...props}
      value={text && numberWithCommas(text)}
      onChangeText={next => {
        setTyped(numberSoFar(next))
        field.onType(formatCompositeNumber(next))
      }}
      onBlur={() => {
        setTyped('')
        onBlur()
      }}
      // A Vietnamese iPhone's number pad has no minus, and a comma where the point belongs.
      keyboardType={Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric'}
      maxLength={19}
      style={[style, field.inTable && styles.right]}
    />
  )
}

export function ControlCurrency({ field }: FieldProps) {
  const { currency, hasCurrencyError: isMixed } = field
  const sheet = useSheet(field)
  // A column's unit is chosen in its header.
  if (field.inTable) return <ControlNumber field={field} />
  const unit = currency?.name || currency?.code || 'Đơn vị'
  return (
    <View style={styles.row}>
      <View style={styles.amount}>
        <ControlNumber field={field} />
      </View>
      <Pressable aria-label={`Đơn vị tiền của ${field.name}: ${unit}`} onPress={sheet.open} style={styles.unit}>
        <Text color={isMixed ? colors.text.negative : undefined} text={unit} />
        <Icon name="chevron_down" size={20} color={isMixed ? colors.text.negative : colors.text.secondary} />
      </Pressable>
      {sheet.props && <CurrencySheet {...sheet.props} />}
    </View>
  )
}

const styles = StyleSheet.create({
  right: { textAlign: 'right' },
  row: { ...commonStyle.rowCenter, gap: 8 },
  amount: { flex: 1 },
  unit: { ...commonStyle.rowCenter, gap: 2 },
})

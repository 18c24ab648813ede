import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { NumberInput } from '@/kit/fields/NumberInput'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { linesOf, storedData } from '../../engine/controls'
import type { FieldProps } from '../field'
import { useSheet } from '../sheets/useSheet'
import { inputProps, lineSize } from './ControlText'

const CurrencySheet = lazily(() => import('../sheets/CurrencySheet'))

export function ControlNumber({ field }: FieldProps) {
  const { style, ...props } = inputProps(field, 'Nhập số')
  return (
    <View style={commonStyle.apart}>
      <NumberInput
        {...props}
        value={field.data}
        onChangeNumber={field.onType}
        maxLength={19}
        style={[style, field.inTable && styles.right, lineSize]}
      />
    </View>
  )
}

export function ControlCurrency({ field }: FieldProps) {
  const { control, lineId, currency, hasCurrencyError: isMixed } = field
  const sheet = useSheet(field)
  // A column's unit is chosen in its header.
  if (field.inTable) return <ControlNumber field={field} />
  const unit = currency?.name || currency?.code || 'Đơn vị'
  /** Also where one line stands alone, the unit is the whole column's. */
  const choose = () => {
    const others = linesOf(control).filter(line => line !== lineId && storedData(control, line))
    if (!others.length) return sheet.open()
    showAlert(
      `Cả cột dùng chung một đơn vị tiền. Số tiền ở ${others.length} dòng khác cũng sẽ đổi đơn vị.`,
      [{ text: 'Đóng' }, { text: 'Đổi đơn vị', onPress: sheet.open }],
      field.name,
    )
  }
  return (
    <View style={styles.row}>
      <View style={styles.amount}>
        <ControlNumber field={field} />
      </View>
      <Pressable aria-label={`Đơn vị tiền của ${field.name}: ${unit}`} onPress={choose} style={styles.unit}>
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

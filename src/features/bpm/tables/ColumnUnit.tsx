/*
 * Shows the unit of a table column in its header and, where the column is editable, lets the user
 * choose another in a sheet. The unit is the column's own currency or else the default from the
 * settings, and a choice goes back to the session through setCurrency.
 */
import { useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraTavro } from '@/services/tavro'
import { defaultCurrencyOf, type SystemSetting } from '@/services/tavro/form'
import type { FormSession } from '../engine/session'
import { useCell } from '../engine/useForm'

const UnitSheet = lazily(() => import('./UnitSheet'))

/** The currency of a column, in its header. That of a computed column follows its operands. */
export function ColumnUnit({ session, id }: { session: FormSession; id: string }) {
  // Stays true until the sheet reports onClosed, not just until a unit is chosen, so the sheet
  // remains mounted while it closes.
  const [isChoosing, setIsChoosing] = useState(false)
  const { control, currency, isEditable } = useCell(session, id)
  // A column with its own currency needs no default, so an empty setting stands in and no request
  // is made.
  const setting = useLoad<SystemSetting>(async () => (currency ? { data: {} } : VelmoraTavro.getSetting()), [])
  const unit = currency ?? defaultCurrencyOf(setting.value)
  // With || an empty name also falls through to the code, which ?? would not do.
  const unitName = unit?.name || unit?.code || 'Đơn vị'
  const label = <Text preset="App/Body/16 - Regular" numberOfLines={1} style={styles.text} text={`( ${unitName} )`} />
  // A read-only column without a known unit shows nothing; an editable one keeps the placeholder,
  // so that there is something to press.
  if (!isEditable) return unit ? label : null
  const choose = () => {
    Keyboard.dismiss()
    setIsChoosing(true)
  }
  return (
    <>
      <Pressable
        aria-label={`Đơn vị tiền của ${control.name || 'cột'}: ${unitName}`}
        onPress={choose}
        reach={32}
        style={styles.unit}
      >
        {label}
        <Icon name="chevron_down" size={16} color={colors.text.accent} />
      </Pressable>
      {isChoosing && (
        <UnitSheet
          unit={unit}
          onChoose={chosen => session.setCurrency(id, chosen)}
          onClosed={() => setIsChoosing(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  unit: { ...commonStyle.rowCenter, gap: 2, maxWidth: '100%' },
  text: { flexShrink: 1, maxWidth: '100%' },
})

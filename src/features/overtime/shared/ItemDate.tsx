import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { timeOn } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { clockText, dayOf } from './period'

type ItemDateProps = {
  label: string
  position: FieldPosition
  value: string | null
  onChange: (time: string) => void
  /** The day on which a time of the day most likely lies. It holds until the user chooses another one. */
  dayFor?: (time?: string) => string
  /** While there is no value: the time at which its wheels begin. */
  begin?: string
}

/** A day and a time in one row. */
export function ItemDate({ label, position, value, onChange, dayFor, begin }: ItemDateProps) {
  const [pickedDay, setPickedDay] = useState<string>()
  const time = clockText(value, 'HH:mm')
  const dayAt = (at = time) => {
    if (value && dayOf(value) !== dayFor?.(time)) return dayOf(value)
    return (!value && pickedDay) || (dayFor?.(at) ?? '')
  }
  const part = (name: string, text: string, icon: IconName, open: () => void) => (
    <Pressable aria-label={`${label}, ${name}: ${text || `Chọn ${name}`}`} onPress={open} style={styles.part}>
      <Icon name={icon} size={20} color={colors.labels.tertiary} />
      <Text
        preset="App/Body/16 - Regular"
        color={text ? undefined : colors.text.accent}
        text={text || `Chọn ${name}`}
      />
    </Pressable>
  )
  return (
    <FormField label={label} isRequired position={position}>
      <View style={commonStyle.rowCenter}>
        <View style={styles.day}>
          <DateField
            label={label}
            isRequired
            value={dayAt()}
            onChange={day => (day && value ? onChange(timeOn(day, time)) : setPickedDay(day))}
            renderRow={open => part('ngày', dayAt().split('-').reverse().join('/'), 'calendar', open)}
          />
        </View>
        <View style={styles.time}>
          <TimeField
            label={label}
            value={time}
            begin={begin}
            onChange={picked => onChange(timeOn(dayAt(picked), picked))}
            renderRow={open => part('giờ', time, 'clock', open)}
          />
        </View>
      </View>
    </FormField>
  )
}

/** The break and what is left after it: the last row under a period. */
export const Totals = ({ relaxTime, total }: Record<'relaxTime' | 'total', string>) => (
  <FormField position="last">
    <View aria-live="polite" style={styles.totals}>
      <View style={commonStyle.flexRowCenterBetween}>
        <Text color={colors.text.secondary} text="Trừ TG nghỉ giữa ca" />
        <Text text={relaxTime} />
      </View>
      <View style={commonStyle.flexRowCenterBetween}>
        <Text color={colors.text.secondary} text="Tổng TG làm thêm giờ" />
        <Text preset="App/Body/16 - Semi Bold" text={total} />
      </View>
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  part: { ...commonStyle.rowCenter, gap: 8, minHeight: 32 },
  day: { flex: 1 },
  time: { minWidth: 120 },
  totals: { gap: 6, paddingVertical: 4 },
})

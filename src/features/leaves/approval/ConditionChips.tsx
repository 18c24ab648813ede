import { StyleSheet, View } from 'react-native'
import { Chip } from '@/kit/labels/Chip'
import type { Condition } from './condition'

type ConditionChipsProps = { condition: Condition; onChange: (condition?: Condition) => void; onEdit: () => void }

const dayText = (day: string) => day.split('/').reverse().join('/')

/** Every condition has its days, so those can be removed only last. */
export function ConditionChips({ condition, onChange, onEdit }: ConditionChipsProps) {
  const { valueFromDate, valueToDate, leaveType, departments, jobPosition } = condition
  const others = [
    { item: leaveType, without: { leaveType: undefined } },
    ...departments.map(item => ({ item, without: { departments: departments.filter(one => one !== item) } })),
    { item: jobPosition, without: { jobPosition: undefined } },
  ].filter(({ item }) => item)
  const look = { state: 'active', longest: 30, isSuffix: true, iconSuffix: 'x_close' } as const
  return (
    <View style={styles.chips}>
      <Chip
        {...look}
        text={`${dayText(valueFromDate)} – ${dayText(valueToDate)}`}
        iconSuffix={others.length ? 'chevron_down' : 'x_close'}
        onPress={others.length ? onEdit : () => onChange()}
      />
      {others.map(({ item, without }, index) => (
        <Chip key={index} {...look} text={item?.name} onPress={() => onChange({ ...condition, ...without })} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
})

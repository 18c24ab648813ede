/*
 * Shows the narrowing condition of a leave list as a row of removable chips. The condition is
 * turned into a filter, and each chip carries the patch that takes its own part out. A press
 * merges that patch into the filter and hands the parent a new condition. Nothing is kept here, so
 * the chips change when the parent passes the new condition back.
 */
import { StyleSheet, View } from 'react-native'
import { Chip } from '@/kit/labels/Chip'
import { countOfFilter, summaryOf } from '@/kit/lists/filterLines'
import { type Condition, conditionOf, filterOf, lines } from './condition'

type ConditionChipsProps = { condition: Condition; onChange: (condition?: Condition) => void }

/** What the lists are narrowed to. A press takes one of it away. */
export function ConditionChips({ condition, onChange }: ConditionChipsProps) {
  const filter = filterOf(condition)
  // An emptied filter goes up as undefined, because LeaveList takes any condition object, even one
  // without values, for a narrowed list.
  const change = (next: typeof filter) => onChange(countOfFilter(lines, next) ? conditionOf(next) : undefined)
  const { departments = [], ...others } = filter
  // A department chip keeps its siblings: with 7 and 9 chosen, pressing 7 leaves [9].
  const chips = [
    { text: summaryOf(lines.days, others.days), without: { days: undefined } },
    { text: others.leaveType?.[0]?.name, without: { leaveType: undefined } },
    ...departments.map(({ id, name }) => ({
      text: name,
      without: { departments: departments.filter(one => one.id !== id) },
    })),
    { text: others.jobPosition?.[0]?.name, without: { jobPosition: undefined } },
  ]
  return (
    <View style={styles.chips}>
      {chips.map(
        ({ text, without }, index) =>
          text && (
            <Chip
              key={index}
              state="active"
              longest={30}
              isSuffix
              iconSuffix="x_close"
              text={text}
              onPress={() => change({ ...filter, ...without })}
            />
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
})

import { useState } from 'react'
import { View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { formatLocalTime } from '@/core/time/formatTime'
import { Calendar } from '@/kit/dates/ranges/Calendar'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { ChosenField } from '@/kit/fields/ChosenField'
import type { FieldPosition } from '@/kit/fields/FormField'
import { positionIn } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import type { FilterChoice } from '@/kit/lists/filterLines'
import { type Condition, type Criterion, chosenOf, countOf, withItems, withoutItem, withPeriod } from './conditions'

type ConditionFilterProps<Given> = {
  criteria: Criterion[]
  condition: Given
  /** What the list shows by itself. */
  start: Given
  onApply: (condition: Given) => void
}

/** Narrows a list of risk tickets by several criteria at once. The list hears of it only through "Áp dụng". */
export function ConditionFilter<Given extends Condition>({
  criteria,
  start,
  onApply,
  ...props
}: ConditionFilterProps<Given>) {
  const [condition, setCondition] = useState(props.condition)
  const [picked, setPicked] = useState<Record<string, FilterChoice[]>>({})
  // The condition holds only ids.
  const named = useLoad(async () => {
    const entries = criteria.map(async criterion => {
      const text = 'named' in criterion && props.condition[criterion.field]
      return text ? [criterion.title, await criterion.named(text.split(',')).catch(() => [])] : []
    })
    return { data: Object.fromEntries(await Promise.all(entries)) as Record<string, FilterChoice[]> }
  }, [])
  return (
    <FilterScreen
      onReset={() => setCondition({ ...start, query: condition.query })}
      onApply={() => onApply(condition)}
      canApply={countOf(criteria, condition) > 0}
    >
      <View>
        {criteria.map((criterion, place) => {
          const { title } = criterion
          const position = positionIn(criteria, place)
          if ('period' in criterion) {
            return (
              <PeriodCriterion
                key={title}
                {...{ title, position }}
                days={criterion.period.map(field => formatLocalTime(condition[field], 'YYYY-MM-DD'))}
                onChange={days => setCondition(old => withPeriod(old, criterion.period, days))}
              />
            )
          }
          const { field } = criterion
          const chosen = chosenOf(criterion, condition, [...(picked[title] ?? []), ...(named.value?.[title] ?? [])])
          return (
            <ChoiceField
              key={title}
              {...('items' in criterion ? { items: criterion.items } : { search: criterion.search })}
              label={title}
              isMultiple
              chosen={chosen}
              onChoose={items => {
                setPicked(old => ({ ...old, [title]: items }))
                setCondition(old => withItems(old, field, items))
              }}
              renderRow={open => (
                <ChosenField
                  {...{ title, position, chosen }}
                  onPress={open}
                  onRemove={item => setCondition(old => withoutItem(old, field, item))}
                />
              )}
            />
          )
        })}
      </View>
    </FilterScreen>
  )
}

type PeriodCriterionProps = {
  title: string
  position: FieldPosition
  /** "YYYY-MM-DD" */
  days: string[]
  onChange: (days?: { firstDate: string; secondDate: string }) => void
}

function PeriodCriterion({ title, position, days, onChange }: PeriodCriterionProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [firstDate, secondDate] = days
  const name = days.map(day => day.split('-').reverse().join('/')).join(' - ')
  return (
    <>
      <ChosenField
        {...{ title, position }}
        chosen={firstDate ? [{ id: 'days', name }] : []}
        onPress={() => setIsOpen(true)}
        onRemove={() => onChange()}
      />
      <Calendar
        visible={isOpen}
        {...{ firstDate, secondDate }}
        responseFormat="YYYY-MM-DD"
        setRangeDate={onChange}
        handleClose={() => setIsOpen(false)}
      />
    </>
  )
}

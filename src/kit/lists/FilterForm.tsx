import { Fragment, type ReactElement, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { dayText } from '@/core/time/formatTime'
import { Button } from '../buttons/Button'
import { DateField } from '../dates/DateField'
import { ChoiceField, type Choices } from '../fields/ChoiceField'
import { ChosenField } from '../fields/ChosenField'
import type { FieldPosition } from '../fields/FormField'
import { SheetFooter } from '../sheets/SheetFooter'
import { FilterRow, positionIn } from './FilterRow'
import {
  type Filter,
  type FilterChoice,
  type FilterLine,
  type FilterLines,
  type FilterPick,
  type FilterValue,
  isSet,
  type Period,
  summaryOf,
} from './filterLines'

type FilterFormProps<Lines> = {
  lines: Lines
  value: Filter<Lines>
  onApply: (filter: Filter<Lines>) => void
}

/**
 * A sheet of filters, from a table:
 *
 *     const lines = {
 *       statuses: { title: 'Trạng thái', items: statuses },
 *       departments: { title: 'Đơn vị', load: async () => dataOf(await VelmoraHr.getDepartments()) },
 *       created: { title: 'Ngày tạo', isPeriod: true },
 *     } satisfies FilterLines
 */
export function FilterForm<Lines extends FilterLines>({ lines, value, onApply }: FilterFormProps<Lines>) {
  const [filter, setFilter] = useState(value)
  return (
    <View style={styles.form}>
      {/* It is asked first when somebody has searched in one of its sheets and taps a row there. */}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.lines}>
        <FilterFields lines={lines} value={filter} onChange={setFilter} />
      </ScrollView>
      <SheetFooter>
        <Button
          text="Đặt lại"
          hierarchy="secondary-gray"
          disabled={!Object.keys(filter).length}
          onPress={() => setFilter({})}
          style={styles.button}
        />
        <Button text="Áp dụng" onPress={() => onApply(filter)} style={styles.button} />
      </SheetFooter>
    </View>
  )
}

export type FilterFieldsProps<Lines> = {
  lines: Lines
  /** Where not all of them are shown. */
  names?: (keyof Lines)[]
  value: Filter<Lines>
  /** Takes the setter of a `useState`: a picker answers long after it was opened. */
  onChange: (change: (filter: Filter<Lines>) => Filter<Lines>) => void
  /** Opens the route that draws `FilterPicker`. Without this, values are picked in sheets. */
  onPick?: (pick: FilterPick) => void
  /** The last value of a line was taken out. */
  onClearLine?: (name: keyof Lines) => void
}

/** The rows of a filter, as one card. */
export function FilterFields<Lines extends FilterLines>(props: FilterFieldsProps<Lines>) {
  const { lines, names, value: filter, onChange, onPick, onClearLine } = props
  const loaded = useRef<Record<string, FilterChoice[]>>({})
  const shown = Object.entries(lines).filter(([name]) => !names || names.includes(name))
  const rows = shown.flatMap(([name, line]): DrawRow[] => {
    const value = filter[name] as FilterValue | undefined
    const change = (chosen: FilterValue) =>
      onChange(({ [name]: _, ...others }) => (isSet(chosen) ? { ...others, [name]: chosen } : others) as Filter<Lines>)
    if (!onPick) return line.isPeriod ? endsOf(line, value as Period, change) : [choiceOf(line, value, change)]
    const pick = () =>
      onPick({
        title: line.title,
        type: line.code ?? 0,
        listData: loaded.current[name] ?? [],
        listCheck: Array.isArray(value) ? value : [],
        dataTime: Array.isArray(value) ? {} : { ...value },
        setParams({ listFill, list, dataTime }) {
          loaded.current[name] = list
          change(dataTime ?? listFill)
        },
      })
    const take = (rest: FilterValue) => {
      change(rest)
      if (!isSet(rest)) onClearLine?.(name)
    }
    return [position => <Line {...{ line, value, position }} onPress={pick} onChange={take} />]
  })
  return (
    <View>
      {rows.map((draw, index) => (
        <Fragment key={index}>{draw(positionIn(rows, index))}</Fragment>
      ))}
    </View>
  )
}

type DrawRow = (position: FieldPosition) => ReactElement
type LineProps = {
  line: FilterLine
  value: FilterValue | undefined
  position: FieldPosition
  onPress: () => void
  onChange: (value: FilterValue) => void
}

function Line({ line, value, position, onPress, onChange }: LineProps) {
  const { title, emptyText } = line
  const frame = { title, emptyText, position, onPress }
  if (!line.hasChips) return <FilterRow {...frame} text={summaryOf(line, value)} onClear={() => onChange([])} />
  const chosen = (value ?? []) as FilterChoice[]
  return (
    <ChosenField {...frame} chosen={chosen} onRemove={item => onChange(chosen.filter(({ id }) => id !== item.id))} />
  )
}

/** A period takes two rows, of which neither can pass the other. */
const endsOf = ({ title }: FilterLine, period: Period = {}, onChange: (value: Period) => void) =>
  (['from', 'to'] as const).map((end): DrawRow => {
    const label = `${title} ${end === 'from' ? 'từ' : 'đến'}`
    const day = period[end]
    const take = (next?: string) => onChange({ ...period, [end]: next })
    return position => (
      <DateField
        label={label}
        value={day}
        {...(end === 'from' ? { max: period.to } : { min: period.from })}
        onChange={take}
        renderRow={open => (
          <FilterRow
            title={label}
            text={day && dayText(day)}
            position={position}
            onPress={open}
            onClear={() => take(undefined)}
          />
        )}
      />
    )
  })

function choiceOf(
  line: Exclude<FilterLine, { isPeriod: true }>,
  value: FilterValue | undefined,
  onChange: (value: FilterValue) => void,
): DrawRow {
  const { title, items, load, search, isSingle } = line
  const choices = { items, load, search } as Choices<FilterChoice>
  const chosen = (value ?? []) as FilterChoice[]
  return position => {
    const renderRow = (open: () => void) => <Line {...{ line, value, position, onChange }} onPress={open} />
    return isSingle ? (
      <ChoiceField
        {...choices}
        label={title}
        chosen={chosen[0]}
        onChoose={item => onChange([item])}
        onClear={() => onChange([])}
        renderRow={renderRow}
      />
    ) : (
      <ChoiceField {...choices} label={title} isMultiple chosen={chosen} onChoose={onChange} renderRow={renderRow} />
    )
  }
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1 },
  lines: { padding: 16, paddingTop: 12 },
  button: { flex: 1 },
})

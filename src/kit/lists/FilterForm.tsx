import { Fragment, type ReactElement, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../buttons/Button'
import { DateField } from '../dates/DateField'
import { ChoiceField } from '../fields/ChoiceField'
import type { FieldPosition } from '../fields/FormField'
import { SheetFooter } from '../sheets/SheetFooter'
import { FilterRow } from './FilterRow'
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
      <ScrollView contentContainerStyle={styles.lines}>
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
  value: Filter<Lines>
  /** Takes the setter of a `useState`: a picker answers long after it was opened. */
  onChange: (change: (filter: Filter<Lines>) => Filter<Lines>) => void
  /** Opens the route that draws `FilterPicker`. Without this, values are picked in sheets. */
  onPick?: (pick: FilterPick) => void
  /** The cross of a row was pressed. */
  onClearLine?: (name: keyof Lines) => void
}

/** The rows of a filter, as one card. */
export function FilterFields<Lines extends FilterLines>(props: FilterFieldsProps<Lines>) {
  const { lines, value: filter, onChange, onPick, onClearLine } = props
  const loaded = useRef<Record<string, FilterChoice[]>>({})
  const fields = Object.entries(lines).flatMap(([name, line]): DrawField[] => {
    const value = filter[name] as FilterValue | undefined
    const change = (chosen: FilterValue) =>
      onChange(({ [name]: _, ...others }) => (isSet(chosen) ? { ...others, [name]: chosen } : others) as Filter<Lines>)
    if (!onPick) return fieldsOf(line, value, change)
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
    const clear = () => {
      change([])
      onClearLine?.(name)
    }
    return [
      position => (
        <FilterRow
          title={line.title}
          text={summaryOf(line, value)}
          position={position}
          onPress={pick}
          onClear={clear}
        />
      ),
    ]
  })
  return fields.map((draw, index) => <Fragment key={index}>{draw(positionIn(fields, index))}</Fragment>)
}

const positionIn = (fields: unknown[], index: number): FieldPosition =>
  fields.length === 1 ? 'single' : index === 0 ? 'first' : index === fields.length - 1 ? 'last' : 'middle'

type DrawField = (position: FieldPosition) => ReactElement

/** A period takes two fields, of which neither can pass the other. */
function fieldsOf(
  line: FilterLine,
  value: FilterValue | undefined,
  onChange: (value: FilterValue) => void,
): DrawField[] {
  const { title, ...rest } = line
  if (rest.isPeriod) {
    const { from, to } = (value ?? {}) as Period
    return [
      position => (
        <DateField
          label={`${title} từ`}
          position={position}
          value={from}
          max={to}
          onChange={day => onChange({ from: day, to })}
        />
      ),
      position => (
        <DateField
          label={`${title} đến`}
          position={position}
          value={to}
          min={from}
          onChange={day => onChange({ from, to: day })}
        />
      ),
    ]
  }
  const { isSingle, isPeriod, ...choices } = rest
  const chosen = (value ?? []) as FilterChoice[]
  return [
    position =>
      isSingle ? (
        <ChoiceField
          {...choices}
          label={title}
          position={position}
          chosen={chosen[0]}
          onChoose={item => onChange([item])}
          onClear={() => onChange([])}
        />
      ) : (
        <ChoiceField {...choices} label={title} position={position} isMultiple chosen={chosen} onChoose={onChange} />
      ),
  ]
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1 },
  lines: { padding: 16, paddingTop: 12 },
  button: { flex: 1 },
})

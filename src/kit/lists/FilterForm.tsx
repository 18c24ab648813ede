import { Fragment, type ReactElement, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../buttons/Button'
import { DateField } from '../dates/DateField'
import { ChoiceField, type Choices } from '../fields/ChoiceField'
import type { Choice } from '../fields/ChoiceRow'
import type { FieldPosition } from '../fields/FormField'
import { SheetFooter } from '../sheets/SheetFooter'

/** Two days, "YYYY-MM-DD", both included. */
export type Period = { from?: string; to?: string }

export type FilterLine = { title: string } & (
  | (Choices<Choice> & { isPeriod?: undefined; isSingle?: boolean })
  | { isPeriod: true }
)

/** What is chosen in each line; a line that filters nothing is missing. */
export type Filter<Lines> = { [Name in keyof Lines]?: Lines[Name] extends { isPeriod: true } ? Period : Choice[] }

type FilterFormProps<Lines> = {
  lines: Lines
  value: Filter<Lines>
  onApply: (filter: Filter<Lines>) => void
}

type Value = Choice[] | Period
type AnyFilter = Record<string, Value | undefined>

/**
 * A page or a sheet of filters, from a table:
 *
 *     const lines = {
 *       statuses: { title: 'Trạng thái', items: statuses },
 *       departments: { title: 'Đơn vị', load: async () => dataOf(await VelmoraHr.getDepartments()) },
 *       created: { title: 'Ngày tạo', isPeriod: true },
 *     } satisfies Record<string, FilterLine>
 */
export function FilterForm<Lines extends Record<string, FilterLine>>({
  lines,
  value,
  onApply,
}: FilterFormProps<Lines>) {
  const [filter, setFilter] = useState<AnyFilter>(value)
  const fields = Object.entries(lines).flatMap(([name, line]) =>
    fieldsOf(line, filter[name], chosen => {
      const { [name]: _, ...others } = filter
      setFilter(Object.values(chosen).some(Boolean) ? { ...others, [name]: chosen } : others)
    }),
  )
  return (
    <View style={styles.form}>
      <ScrollView contentContainerStyle={styles.lines}>
        {fields.map((draw, index) => (
          <Fragment key={index}>{draw(positionIn(fields, index))}</Fragment>
        ))}
      </ScrollView>
      <SheetFooter>
        <Button
          text="Đặt lại"
          hierarchy="secondary-gray"
          disabled={!Object.keys(filter).length}
          onPress={() => setFilter({})}
          style={styles.button}
        />
        <Button text="Áp dụng" onPress={() => onApply(filter as Filter<Lines>)} style={styles.button} />
      </SheetFooter>
    </View>
  )
}

const positionIn = (fields: unknown[], index: number): FieldPosition =>
  fields.length === 1 ? 'single' : index === 0 ? 'first' : index === fields.length - 1 ? 'last' : 'middle'

type DrawField = (position: FieldPosition) => ReactElement

/** A period takes two fields, of which neither can pass the other. */
function fieldsOf(line: FilterLine, value: Value | undefined, onChange: (value: Value) => void): DrawField[] {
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
  const chosen = (value ?? []) as Choice[]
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

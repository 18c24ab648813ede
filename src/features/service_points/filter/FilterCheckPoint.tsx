import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { PickField } from '@/kit/fields/PickField'
import { FilterRow } from '@/kit/lists/FilterRow'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ETypeApplyTo, ECheckListFilter as Kind } from '@/services/tasks/servicePoints/codes'
import type { CheckListFilter } from '../shared/filters'
import type { FilterEntry, FilterResult } from './feature'
import { closed, daysOf, timeLineOf } from './period'
import { type FilterLine, filterLines, linesIn, lockedField, textOfLine } from './selection'

/** What a list of check-lists is narrowed to, line by line. */
export default function FilterCheckPoint({ route: { params } }: ScreenProps<'FilterCheckPoint'>) {
  const { dataSubmid = {}, typeApplyTo = ETypeApplyTo.Department, typeTabFocus, getSubmit, clearFill } = params
  const [filter, setFilter] = useState<CheckListFilter>({ ...dataSubmid, timeLine: closed(dataSubmid.timeLine) })
  /** What was on offer the last time, so that a line that is opened again needn't load. */
  const offered = useRef<Record<number, FilterEntry[] | undefined>>({})
  const locked = typeApplyTo === ETypeApplyTo.Employee ? lockedField(typeTabFocus) : undefined
  const lines = filterLines.filter(({ only }) => !only || only === typeApplyTo)
  const filled = linesIn(filter)

  const change = (part: CheckListFilter) => setFilter(old => ({ ...old, ...part }))
  const reset = () => {
    setFilter(old => (locked ? { [locked]: old[locked] } : {}))
    clearFill?.()
  }
  const submit = (result: CheckListFilter | null) => {
    finish()
    getSubmit?.(result)
  }

  const pick = ({ type, field, title, counted }: FilterLine) => {
    if (type === Kind.employees) {
      return open('EmployeeFilter', {
        dataValue: filter.listPersonCheck,
        setParams: (listPersonCheck = []) => change({ listPersonCheck }),
      })
    }
    const setParams = ({ listFill, list, dataTime }: FilterResult) => {
      offered.current[type] = list
      change({ [field]: type === Kind.period ? timeLineOf(daysOf(dataTime)) : listFill })
    }
    open('FilterContent', {
      title,
      type,
      typeApplyTo,
      // The stores on offer follow the zone.
      listData: type === Kind.stores ? undefined : offered.current[type],
      listCheck: field === 'timeLine' ? [] : (filter[field] as FilterEntry[] | undefined),
      dataTime: filter.timeLine ?? undefined,
      listZone: filter.listZoneCheck,
      isMultiple: !!counted,
      setParams,
    })
  }

  return (
    <Screen
      title="Bộ lọc"
      scrolls
      right={filled.some(({ field }) => field !== locked) && <BarText text="Đặt lại" onPress={reset} />}
      footer={
        <>
          <Button text="Huỷ bộ lọc" hierarchy="secondary-gray" onPress={() => submit(null)} />
          <Button text="Áp dụng" disabled={!filled.length} onPress={() => submit(filter)} />
        </>
      }
    >
      <View style={styles.lines}>
        {lines.map((line, index) => {
          const row = {
            text: textOfLine(line, filter),
            position: index === 0 ? 'first' : index === lines.length - 1 ? 'last' : 'middle',
            onPress: () => pick(line),
          } as const
          return line.field === locked ? (
            <View key={line.type} style={styles.locked}>
              <PickField disabled label={line.title} {...row} />
            </View>
          ) : (
            <FilterRow
              key={line.type}
              title={line.title}
              {...row}
              onClear={() => change({ [line.field]: undefined })}
            />
          )
        })}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ lines: { paddingHorizontal: 16 }, locked: { opacity: 0.5 } })

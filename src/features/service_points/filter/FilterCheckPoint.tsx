import { useRef, useState } from 'react'
import { View } from 'react-native'
import { FilterRow, positionIn } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { open } from '@/navigation/navigate'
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
    <FilterScreen
      canReset={filled.some(({ field }) => field !== locked)}
      onReset={reset}
      canApply={filled.length > 0}
      onApply={() => getSubmit?.(filter)}
    >
      <View>
        {lines.map((line, index) => (
          <FilterRow
            key={line.type}
            title={line.title}
            text={textOfLine(line, filter)}
            position={positionIn(lines, index)}
            isLocked={line.field === locked}
            onPress={() => pick(line)}
            onClear={() => change({ [line.field]: undefined })}
          />
        ))}
      </View>
    </FilterScreen>
  )
}

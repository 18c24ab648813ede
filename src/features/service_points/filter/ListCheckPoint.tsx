import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Chip } from '@/kit/labels/Chip'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { Strip } from '@/kit/page/Strip'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ETabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import type { loadGrading } from '@/services/tasks/servicePoints/loading'
import { useAppState } from '@/store'
import { CheckPoint } from '../lists/CheckPoint'
import type { CheckListTab } from '../lists/tabQuery'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import type { CheckListFilter } from '../shared/filters'
import { ItemLoads } from '../shared/ItemLoad'
import type { TypeApplyTo } from '../shared/lastChoice'
import { useGrading } from '../shared/useGrading'
import { countOf, filterOfTab, isOfOthers, linesIn, lockedField, queryOf, textOfLine } from './selection'

type Grading = Awaited<ReturnType<typeof loadGrading>>['data']
type Tab = { key: CheckListTab; title: string }

const ofStores: Tab[] = [
  { key: 'nonCheck', title: 'Chưa chấm' },
  { key: 'checkPoint', title: 'Đã chấm' },
  { key: 'finishCheck', title: 'Đã hết hạn' },
]
const ofEmployees: Tab[] = [
  { key: ETabTypeEmployee.ICheckPoint, title: 'Tôi chấm' },
  { key: ETabTypeEmployee.CheckPointForMe, title: 'Được chấm' },
]
const all: Tab = { key: 'all', title: 'Tất cả' }
const results = { key: 'results' as const, title: 'Kết quả' }

/** The check-lists that concern this person, by their state, or those that a filter finds. */
export default function ListCheckPoint({ route: { params } }: ScreenProps<'ListCheckPoint'>) {
  const me = useAppState(({ app }) => app.colleague)!
  const grading = useGrading('checkLists')
  const [remembered, setRemembered] = useApplyTo()
  /** The report asks about a store. */
  const preset = params?.dataSubmid
  const typeApplyTo = preset ? ETypeApplyTo.Department : remembered
  const [applied, setApplied] = useState<CheckListFilter | undefined>(preset)
  const [chosenTab, setTab] = useState(params?.tab)
  const [text, setText] = useState('')

  const isOfStores = typeApplyTo === ETypeApplyTo.Department
  const tabs = isOfStores ? ofStores : [...ofEmployees, ...(grading.value?.seesAll ? [all] : [])]
  const tab = (tabs.find(({ key }) => key === chosenTab) ?? tabs[0]!).key
  const isGrader = !!grading.value?.isGrader
  const start = filterOfTab(tab, me, isGrader)
  const filter = applied ?? start
  const apply = (next?: CheckListFilter) => setApplied(next && countOf(next, start) ? next : undefined)
  const changeType = (next: TypeApplyTo) => {
    setApplied(undefined)
    setTab(undefined)
    setRemembered(next)
  }
  const openFilter = () =>
    open('FilterCheckPoint', {
      dataSubmid: filter,
      typeApplyTo,
      typeTabFocus: tab,
      getSubmit: apply,
      clearFill: () => apply(),
    })

  const pages = ({ scope, seesAll }: Grading, typeApplyTo: TypeApplyTo) => {
    const hasNoStore = !!scope.filter && !scope.stores.length
    const queryFor = (filter: CheckListFilter) => ({ ...queryOf(filter, typeApplyTo, scope, me), query: text })
    return (
      // The tabs keep their rows and their place behind what a filter finds.
      <TabPages
        key={typeApplyTo}
        loadsAll
        tabs={applied ? [...tabs, results] : tabs}
        value={applied ? results.key : tab}
        onChange={key => key !== 'results' && setTab(key)}
        renderBar={bar =>
          !applied && <TopTabs {...(tabs.length > 2 ? { isTight: true } : { isEven: true })} {...bar} />
        }
      >
        {(key, setCount) => {
          const shown = key === 'results' ? filter : filterOfTab(key, me, isGrader)
          return (
            <CheckPoint
              type={key === 'results' ? undefined : key}
              paramState={queryFor(shown)}
              seesAll={seesAll}
              hasNoStore={hasNoStore && isOfOthers(shown, me)}
              onCount={setCount}
            />
          )
        }}
      </TabPages>
    )
  }

  return (
    <Screen
      title="Phiếu chấm điểm"
      right={grading.value && <FilterIcon count={countOf(filter, start)} onPress={openFilter} />}
      tools={
        <>
          <SearchBox value={text} onSearch={setText} placeholder=" Tìm kiếm" />
          {!preset && <ApplyToSwitch value={remembered} onChange={changeType} />}
          {applied && <Chips filter={applied} locked={isOfStores ? undefined : lockedField(tab)} onChange={apply} />}
        </>
      }
    >
      <LoadView load={grading} waiting={<ItemLoads />}>
        {grading => (typeApplyTo ? pages(grading, typeApplyTo) : <ItemLoads />)}
      </LoadView>
    </Screen>
  )
}

type ChipsProps = {
  filter: CheckListFilter
  /** Belongs to the tab, and stays. */
  locked: keyof CheckListFilter | undefined
  /** Nothing: the filter is taken away. */
  onChange: (filter?: CheckListFilter) => void
}

/** What the list is narrowed to. A press takes one of it away, or everything. */
function Chips({ filter, locked, onChange }: ChipsProps) {
  const lines = linesIn(filter).filter(({ field }) => field !== locked)
  return (
    <Strip contentContainerStyle={styles.chips}>
      <Chip text="Huỷ bộ lọc" onPress={() => onChange()} />
      {lines.map(line => (
        <Chip
          key={line.type}
          state="active"
          longest={28}
          text={textOfLine(line, filter)}
          iconSuffix="x_close"
          onPress={() => onChange(lines.length > 1 ? { ...filter, [line.field]: undefined } : undefined)}
        />
      ))}
    </Strip>
  )
}

const styles = StyleSheet.create({ chips: { gap: 8, paddingHorizontal: 16, paddingBottom: 10 } })

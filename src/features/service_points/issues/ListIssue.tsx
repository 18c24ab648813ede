import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { CornerButton } from '@/kit/buttons/CornerButton'
import { Icon } from '@/kit/icons/Icon'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { LoadView } from '@/kit/states/LoadView'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { EIssueTabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { useAppState } from '@/store'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import type { IssueFilter } from '../shared/filters'
import { ItemLoads } from '../shared/ItemLoad'
import type { TypeApplyTo } from '../shared/lastChoice'
import { useGrading } from '../shared/useGrading'
import { countOf, fromReport, valuesOf } from './filterForm'
import { IssueList } from './IssueList'
import { type Grading, initFilter, listQuery, storesOf } from './listQuery'
import { tabsFor } from './tabSets'

const results = { key: 'results', title: 'Kết quả' }

/** The failed checks that concern this person: of stores, and of employees. */
export default function ListIssue({ route: { params } }: ScreenProps<'ListIssue'>) {
  const me = useAppState(({ app }) => app.colleague)!
  const grading = useGrading('issues')
  const mayCreate = useMayCreate()
  const preset = params?.dataFillTerIssue
  // Everybody may have issues of both kinds. Who can't choose in the other lists doesn't leave a choice behind there.
  const [remembered, remember] = useApplyTo()
  const [chosenType, chooseType] = useState<TypeApplyTo | undefined>(preset && ETypeApplyTo.Department)
  const typeApplyTo = chosenType ?? (grading.value?.hasApplyTo ? remembered : ETypeApplyTo.Department)
  const isOfStores = typeApplyTo === ETypeApplyTo.Department

  const [text, setText] = useState('')
  // Each side has a filter of its own. That of employee issues belongs to the tab in front, whose month ends today.
  const [storeFilter, setStoreFilter] = useState<IssueFilter>(() => (preset ? fromReport(preset) : {}))
  const [employeeTab, setEmployeeTab] = useState<number | undefined>(EIssueTabTypeEmployee.NeedApproval)
  const [employeeFilter, setEmployeeFilter] = useState<IssueFilter>()
  const start = isOfStores ? {} : initFilter(employeeTab, me)
  const filter = isOfStores ? storeFilter : (employeeFilter ?? start)
  const count = countOf(filter, start)
  const showEmployeeTab = (kind?: number) => {
    setText('')
    setEmployeeTab(kind)
    setEmployeeFilter(undefined)
  }
  const handleSwitchTab = (type: TypeApplyTo) => {
    setText('')
    if (type === ETypeApplyTo.Employee) showEmployeeTab(EIssueTabTypeEmployee.NeedApproval)
    chooseType(type)
    if (grading.value?.hasApplyTo) remember(type)
  }
  const openFilter = () =>
    open('FilterIssue', {
      filter,
      typeApplyTo,
      SubmitFromFillTer(form) {
        // The service takes no half of a period, so none is shown as if it counted.
        const applied = form.dateTime?.toDate ? form : { ...form, dateTime: undefined }
        if (isOfStores) setStoreFilter(applied)
        else setEmployeeFilter(countOf(applied, start) ? { ...applied, typeTabFocus: employeeTab } : undefined)
      },
    })

  function pages(grading: Grading, typeApplyTo: TypeApplyTo) {
    // The report asks about a store, whoever reads it.
    const viewer = preset
      ? { isGrader: false, hasStore: false, seesAll: grading.seesAll || grading.isGrader }
      : {
          isGrader: grading.isGrader,
          hasStore: storesOf(grading).length > 0,
          seesAll: grading.seesAll || grading.isGrader,
        }
    const tabs = tabsFor(typeApplyTo, viewer)
    const frontTab = isOfStores ? undefined : tabs.find(({ kind }) => kind === filter.typeTabFocus)
    const queryOf = (key: string) => {
      const tab = tabs.find(tab => tab.key === key)
      const isBehind = !!tab?.kind && tab.kind !== filter.typeTabFocus
      const asked = { typeApplyTo, filter: isBehind ? initFilter(tab.kind, me) : filter }
      if (tab) return listQuery({ ...asked, tab }, grading, me)
      // A search finds whatever the tabs show, but never more than the user's own issues of employees.
      return listQuery({ ...asked, text, tab: { ...results, mine: frontTab?.mine } }, grading, me)
    }
    return (
      // A search spans the tabs, which keep their rows and their place behind its results.
      <TabPages
        key={typeApplyTo}
        loadsAll
        tabs={text ? [...tabs, results] : tabs}
        value={text ? results.key : frontTab?.key}
        onChange={key => !isOfStores && showEmployeeTab(tabs.find(tab => tab.key === key)?.kind)}
        renderBar={bar => !text && <TopTabs {...(tabs.length > 2 ? { isTight: true } : { isEven: true })} {...bar} />}
      >
        {(key, setCount) => (
          <IssueList
            query={queryOf(key)}
            onCount={setCount}
            hasButton={!!mayCreate}
            emptyHint={emptyHint(text, filter, count)}
          />
        )}
      </TabPages>
    )
  }

  return (
    <Screen
      title="Phiếu không đạt"
      right={<FilterIcon count={count} onPress={openFilter} />}
      tools={
        <>
          <SearchBox value={text} onSearch={setText} placeholder="Tìm phiếu không đạt" />
          <ApplyToSwitch isForAll value={typeApplyTo} onChange={handleSwitchTab} />
        </>
      }
    >
      <LoadView load={grading} waiting={<ItemLoads />}>
        {grading => (typeApplyTo ? pages(grading, typeApplyTo) : <ItemLoads />)}
      </LoadView>
      {mayCreate && (
        <CornerButton label="Tạo phiếu không đạt" onPress={() => open('CreateIssue')}>
          <View style={styles.add}>
            <Icon name="plus" size={26} color={colors.baseWhite} />
          </View>
        </CornerButton>
      )}
    </Screen>
  )
}

function emptyHint(text: string, filter: IssueFilter, count: number) {
  if (text) return 'Hãy thử từ khoá hoặc bộ lọc khác.'
  // Lists of employee issues begin with the last month, which nobody has chosen.
  const [period] = valuesOf(filter, 'dateTime')
  if (period) return `Đang xem thời gian ${period}. Hãy đổi bộ lọc để xem thêm.`
  return count ? 'Hãy thử bộ lọc khác.' : 'Tiêu chí không đạt khi chấm điểm sẽ hiện ở đây.'
}

/** Whoever may grade by a template may also report a single failure. */
function useMayCreate() {
  const me = useAppState(({ app }) => app.colleague)
  const query = `?status=1&&allowCreatorId=${me?.zeniId}&jobtitleId=${me?.mainPosition?.jobtitleId ?? ''}`
  const { value } = useLoad(
    async () => ({ data: !!(await dataIfAny(VelmoraTask.getTemplateBy(query)))?.length }),
    [query],
  )
  return value
}

const styles = StyleSheet.create({
  add: { ...commonStyle.center, width: 60, height: 60, borderRadius: 30, backgroundColor: '#2979FF' },
})

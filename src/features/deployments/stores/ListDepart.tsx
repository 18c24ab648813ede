/*
 * Lists the stores' results for one work, in a tab with all of them and a tab with those waiting
 * for approval. The filter is part of the request, so changing it loads again, while the search
 * box only narrows what has already arrived. Both tabs draw from the same loaded results. Pressing
 * a row opens that result, and coming from a notification opens the meant store's result once,
 * after the first load. A change made on the opened page comes back through `checkGoBack`, which
 * loads the list again.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { type Load, useLoad } from '@/core/load/useLoad'
import { removeAccents } from '@/core/text/foldText'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { countOfFilter } from '@/kit/lists/filterLines'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { CardPlaceholders } from '@/record/page/TicketCard'
import { EDeployDetailStoreStatus as EStatus } from '@/services/tasks/deployments/records'
import type { StoreResult } from './feature'
import { type StoreFilter, storeFilterLines } from './filter'
import { loadStores, type Stores } from './loadStores'
import { StoreRow } from './StoreRow'

/**
 * Used for both the count in the tab title and the rows of that tab, so the two agree.
 */
const isWaiting = ({ status }: StoreResult) => status === EStatus.WaitingApprove

export default function ListDepart({ route: { params } }: ScreenProps<'ListDepart_Deploy'>) {
  const { data_params, itemCode } = params
  const { deploymentId, name, departmentId, isFormNotify } = data_params
  const [filter, setFilter] = useState<StoreFilter>({})
  const load = useLoad(() => loadStores(deploymentId, itemCode, filter), [filter])

  // `openResult` is created once and would otherwise keep the empty value of the first render. The
  // ref is set on each render, so a press reads the types of the newest load.
  const latest = useRef<Stores>(undefined)
  latest.current = load.value
  const openResult = useCallback((result: StoreResult) => {
    const { typeDeployment, deploymentTypeApplyForMe } = latest.current ?? {}
    open('DetailStoreWorkScreen', {
      data: [result],
      index: 0,
      title: name,
      typeDeployment,
      deploymentTypeApplyForMe,
      // Coming back without `isReload` leaves the list as it is and saves a request.
      checkGoBack: ({ isReload }) => isReload && load.reload(),
    })
  }, [])

  // Kept in a ref because a filter change or a reload brings a new `load.value`, which runs the
  // effect again and would reopen the result the user has just left.
  const hasArrived = useRef(false)
  useEffect(() => {
    if (!load.value || hasArrived.current) return
    // Set before the search, so the chance is used up even when the store isn't among the first
    // results. It won't open later because a filter happens to bring it in.
    hasArrived.current = true
    const meant = load.value.results.find(result => isSameId(result.departmentId, departmentId))
    if (isFormNotify && meant) openResult(meant)
  }, [load.value])

  return (
    <Screen
      title={name}
      right={
        <FilterIcon
          count={countOfFilter(storeFilterLines, filter)}
          onPress={() =>
            open('FilterDeployDetailStore', { paramsFilter: filter, submitFromFillTer: choice => setFilter(choice) })
          }
        />
      }
      isWhite={!load.value?.results.length && !load.isLoading}
    >
      <LoadView load={load} waiting={<CardPlaceholders />}>
        {({ results }) =>
          results.length ? (
            <TabPages
              loadsAll
              tabs={[
                { key: 'tabAll', title: 'Tất cả', count: results.length },
                { key: 'tabWaiting', title: 'Chờ duyệt', count: results.filter(isWaiting).length },
              ]}
            >
              {key => (
                <StoreTab load={load} results={results} isWaitingOnly={key === 'tabWaiting'} onOpen={openResult} />
              )}
            </TabPages>
          ) : (
            <StateView title="Danh sách đang trống" icon="building_07" />
          )
        }
      </LoadView>
    </Screen>
  )
}

type StoreTabProps = {
  load: Load<Stores>
  /**
   * The unfiltered results, which the tab narrows itself; `load` lends the list its loading state.
   */
  results: StoreResult[]
  isWaitingOnly: boolean
  onOpen: (result: StoreResult) => void
}

/**
 * The query lives in the tab, so a search in one doesn't narrow the other.
 */
function StoreTab({ load, results, isWaitingOnly, onOpen }: StoreTabProps) {
  const [query, setQuery] = useState('')
  // The names are folded once per set of results, not again for each change of the query.
  const all = useMemo(
    () =>
      (isWaitingOnly ? results.filter(isWaiting) : results).map(result => ({
        result,
        folded: removeAccents(result.departmentName),
      })),
    [results, isWaitingOnly],
  )
  // Both sides go through `removeAccents`, so they are compared in the same form. An empty
  // `wanted` keeps all rows, since every string includes the empty one.
  const rows = useMemo(() => {
    const wanted = removeAccents(query)
    return all.filter(({ folded }) => folded.includes(wanted)).map(({ result }) => result)
  }, [all, query])
  // The list gets everything from `load` except its value, which is replaced by the found rows.
  // This tab is drawn only when there are results, so without a query just the waiting tab can be
  // empty, which is why the other empty text speaks of approval.
  return (
    <View style={styles.tab}>
      <View style={styles.search}>
        <SearchBox value={query} onSearch={setQuery} placeholder="Tìm tên cửa hàng" />
      </View>
      <PagedList
        // What is found stands at the top, however far the list was scrolled.
        key={query}
        list={{ ...load, value: rows }}
        keyOf={({ taskId }) => taskId!}
        renderItem={result => <StoreRow result={result} onPress={() => onOpen(result)} />}
        emptyText={query ? 'Không tìm thấy cửa hàng' : 'Không có kết quả chờ duyệt'}
        emptyIcon={query ? 'search' : undefined}
      />
    </View>
  )
}

const styles = StyleSheet.create({ tab: { flex: 1 }, search: { backgroundColor: colors.background.primary } })

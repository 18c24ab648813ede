/*
 * Turns a typed keyword into a list of matches in the active tab and hands the picked one to
 * `params.onChange`. `SearchBar` sends up the keyword and the tab, `useGetData` supplies the tab
 * and its companies, and the results are worked out from these. The page shows the first state
 * that applies: a failure, the hint for an empty keyword, loading, nothing found, and last the
 * list.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { wordsFirst } from '@/core/text/foldText'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { NoData } from '@/kit/states/NoData'
import { StateView } from '@/kit/states/StateView'
import { isEmployee } from '@/kit/structure/sameNode'
import { filterCompany, prepareSearch } from '@/kit/structure/search'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { StructureNode } from '@/services/hr/structure'
import { ItemChosen } from './ItemChosen'
import { LoadingCard } from './pieces'
import { SearchBar } from './SearchBar'
import { isForOnePerson, tabsOf } from './scope'
import { useGetData } from './useGetData'

/** Finds a person or unit of one tab, and hands it to the screen beneath. */
export default function Search({ route: { params = {} } }: ScreenProps<'TreeCompanySearch'>) {
  // Worked out once and held, so that the memoised bar gets the same array on every draw.
  const [tabs] = useState(() => tabsOf(params))
  // A tab asked for in the params wins over the first of the list; with no tabs at all the value
  // is `undefined`.
  const data = useGetData(params.typeTreeCompany, params.isGetAllCompany, params.tabActiveParams || tabs[0]?.id)
  const { companies, tabActive } = data
  const [keyword, setKeyword] = useState('')
  // Done when the companies arrive or change, and not again for each keyword.
  useEffect(() => {
    if (companies) prepareSearch(companies)
  }, [companies])
  // `params` is left out of the dependencies: when none are passed, the default is a new object on
  // each draw and would start the search again every time.
  const results = useMemo(() => {
    if (!keyword || !companies) return []
    // A choice of one person leaves units out of the results, whatever the keyword matched.
    if (isForOnePerson(params)) {
      return wordsFirst(filterCompany(companies, keyword).filter(isEmployee), keyword, person => person.name)
    }
    return filterCompany(companies, keyword, params.isOnlyChooseUser ? 'All' : params.typeTreeCompany)
  }, [companies, keyword])
  // One person may be found in several departments, so a result is known by its place.
  const places = useMemo(() => results.map((_, place) => place), [results])

  // Keeps one function per tab, so a new keyword doesn't make the memoised bar draw again.
  const onTab = useCallback(data.setTabActive, [tabActive])
  // `pathNames` is taken off here: the row shows it, but the receiver gets the item without it.
  const pick = useCallback(
    ({ pathNames, ...item }: StructureNode) => {
      // First, since a single choice closes the screens beneath too.
      finish()
      // The tab goes along with the item, which is why `pick` depends on it; otherwise it would
      // report the tab of an earlier draw.
      params.onChange?.(item, tabActive)
    },
    [tabActive],
  )

  return (
    <Screen bar={<SearchBar tabs={tabs} tabActive={tabActive} onTab={onTab} onKeyword={setKeyword} />}>
      {data.failure ? (
        <StateView failure={data.failure} onRetry={data.reload} />
      ) : !keyword ? (
        <Text color={colors.text.tertiary} style={styles.hint} text="Tìm kiếm theo mã, tên NV, đơn vị" />
      ) : data.isLoading ? (
        <LoadingCard />
      ) : !results.length ? (
        <NoData icon="validation" content="Hãy thử lại với từ khóa khác bạn nhé" containerStyle={styles.nothing} />
      ) : (
        <RowList
          // Other results begin at the top again.
          key={`${tabActive} ${keyword}`}
          rows={places}
          firstCount={7}
          keyOf={place => place}
          renderRow={place => (
            <ItemChosen
              item={results[place]!}
              keyword={keyword}
              isFirst={!place}
              isLast={place === results.length - 1}
              isChosen={params.isChosen?.(results[place]!)}
              onPress={pick}
            />
          )}
          header={<View style={styles.start} />}
          footer={<View style={styles.end} />}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  hint: { marginTop: 40, textAlign: 'center' },
  nothing: { paddingVertical: 56 },
  start: { height: 12 },
  end: { height: 50 + dimensions.androidNavigationHeight },
})

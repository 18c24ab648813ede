/*
 * Shows one list of requests as up to three tabs with their numbers, together with a search and a
 * filter. Requests holds the words, the submitted filter and the counts, and a single source
 * serves both the counting and the rows. While words or a filter are set, a results page is added
 * and put in front, and the tab bar is hidden. The filter screen writes back through getSubmit and
 * clearFill.
 */
import { useEffect, useState } from 'react'
import { useRenewal } from '@/core/load/useRenewal'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { countOfFilter } from '@/kit/lists/filterLines'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { StateView } from '@/kit/states/StateView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { RequestList } from '../requestLists'
import { criteria, type RequestFilter } from './criteria'
import { ListItem, Results } from './ListItem'
import { queryOfSearch } from './listQuery'
import { requestSource } from './requestSource'

export default function MyCreate({ route: { params } }: ScreenProps<'InternalTicket'>) {
  // With the list's key as React key, another list mounts anew, and no counts, words or filter of
  // the former one carry over.
  if (params?.first) return <Requests key={params.key} paramsNav={params} />
  return (
    <Screen title="">
      <StateView title="Danh sách đang trống" />
    </Screen>
  )
}

const results = { key: 'results', title: 'Kết quả' }

function Requests({ paramsNav }: { paramsNav: RequestList }) {
  const { name, first, second, third } = paramsNav
  const me = useAppState(state => state.app.colleague)
  const [counts, setCounts] = useState<Record<string, number>>({})
  // Made once per mount, with the colleague known at that moment. The callback merges its count
  // into the old ones, so answers may come in any order without wiping each other out.
  const [source] = useState(() => requestSource(me, (keyTab, count) => setCounts(old => ({ ...old, [keyTab]: count }))))
  // A list may have fewer than three tabs. The count stays undefined until the source has reported
  // one.
  const tabs = [first, second, third]
    .filter(Boolean)
    .map(({ keyTab, title }) => ({ key: keyTab, title, count: counts[keyTab] }))
  const [front, setFront] = useState(first.keyTab)

  const recount = () => {
    for (const { key } of tabs) source.count(key)
  }
  // Counts once on mount; later counts come from the signals and the renewal below.
  useEffect(recount, [])
  useSignal(actions.task.countTab, recount)
  useRenewal(recount)
  useSignal(actions.task.reloadTab, isWanted => isWanted && recount())

  const [text, setText] = useState('')
  const [filter, setFilter] = useState<RequestFilter>()
  const showsResults = !!text || !!filter
  // An applied form without any choice is stored as undefined: an empty object is truthy and would
  // keep the results in front.
  const getSubmit = (submitted: RequestFilter) =>
    setFilter(countOfFilter(criteria, submitted) > 0 ? submitted : undefined)
  // The words go as well, for either of the two alone would keep the tabs hidden.
  const clearFill = () => {
    setFilter(undefined)
    setText('')
  }
  const openFilter = () =>
    open('Fillter_Ticket', { getSubmit, dataSubmid: filter, clearFill, firstKeyTab: first.keyTab })

  return (
    <Screen
      title={name}
      right={<FilterIcon count={countOfFilter(criteria, filter ?? {})} onPress={openFilter} />}
      tools={<SearchBox value={text} onSearch={setText} />}
    >
      {/* The results are one more page, so the tabs keep their rows and their place behind it. */}
      <TabPages
        tabs={showsResults ? [...tabs, results] : tabs}
        value={showsResults ? results.key : front}
        onChange={setFront}
        renderBar={bar => !showsResults && <TopTabs isTight {...bar} />}
      >
        {key =>
          key === results.key ? (
            <Results {...{ source, paramsNav }} query={queryOfSearch(text, filter ?? {}, first.keyTab, me)} />
          ) : (
            <ListItem {...{ source, paramsNav }} keyTab={key} />
          )
        }
      </TabPages>
    </Screen>
  )
}

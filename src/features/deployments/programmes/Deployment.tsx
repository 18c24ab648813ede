/*
 * Lists programmes in a running and an ended tab, with a filter and a search. The search text and
 * the filter live in the screen; each tab turns them into a query string, which `Programmes` loads
 * page by page. A search adds a third tab and hides the tab bar, and cancelling it brings the
 * first two back.
 */
import { useState } from 'react'
import { SerializeParam } from '@/core/text/query'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { TopTabs } from '@/kit/page/TopTabs'
import { open } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { convertParamFilter, countOfFilter, noFilter } from './filter'
import { ProgrammeList, useProgrammes } from './ProgrammeList'

/**
 * The key type includes 'found' so that the search tab can be appended to this array.
 */
const tabs: { key: 'running' | 'ended' | 'found'; title: string }[] = [
  { key: 'running', title: 'Đang diễn ra' },
  { key: 'ended', title: 'Đã kết thúc' },
]
const emptyTexts = {
  running: {
    emptyText: 'Không có chương trình đang diễn ra',
    emptyHint: 'Chương trình mới ban hành sẽ hiện ở đây.',
  },
  ended: { emptyText: 'Chưa có chương trình đã kết thúc', emptyHint: 'Chương trình hết thời gian sẽ hiện ở đây.' },
}
const found = { key: 'found', title: 'Kết quả' } as const

/** The programmes that the user may see. */
export default function Deployment() {
  // Applies to the running and ended tabs only. A search sends its text alone, so what it finds
  // isn't narrowed by the filter.
  const [filter, setFilter] = useState(noFilter)
  /** `null` while the field is there and nothing has been searched. */
  const [query, setQuery] = useState<string | null>()
  // Three states: undefined shows the normal title, null an open field with nothing searched yet,
  // and text a search that was made. Pressing the icon sets null, so the field appears while the
  // tabs stay in view.
  const isSearching = query !== undefined
  const hasSearched = typeof query === 'string'
  // While a filter is set, the hint under an empty tab suggests removing it instead of the tab's
  // usual hint.
  return (
    <Screen
      title="Chương trình"
      isWhite
      bar={
        isSearching ? (
          <SearchHeader
            value={query ?? ''}
            onSearch={setQuery}
            onCancel={() => setQuery(undefined)}
            cancelText="Hủy"
            placeholder="Tìm kiếm"
          />
        ) : undefined
      }
      right={
        <>
          <FilterIcon
            count={countOfFilter(filter)}
            onPress={() => open('FilterDeployList', { paramFilter: filter, submitFromFilter: setFilter })}
          />
          <BarButton icon="search" aria-label="Tìm kiếm" onPress={() => setQuery(null)} />
        </>
      }
    >
      <TabPages
        loadsAll
        tabs={hasSearched ? [...tabs, found] : tabs}
        value={hasSearched ? found.key : undefined}
        // The tabs keep their rows and their place behind what a search finds.
        renderBar={bar => !hasSearched && <TopTabs isEven {...bar} />}
      >
        {key =>
          key === 'found' ? (
            <Programmes
              query={SerializeParam({ query })}
              emptyText="Không tìm thấy chương trình"
              emptyHint="Hãy thử từ khoá khác."
            />
          ) : (
            <Programmes
              query={SerializeParam({ isFinished: key === 'ended' }) + convertParamFilter(filter)}
              {...emptyTexts[key]}
              {...(countOfFilter(filter) > 0 && { emptyHint: 'Hãy thử bỏ bộ lọc.' })}
            />
          )
        }
      </TabPages>
    </Screen>
  )
}

type ProgrammesProps = { query: string; emptyText: string; emptyHint: string }

function Programmes({ query, ...rest }: ProgrammesProps) {
  // The query string is the list's dependency, so a new filter or search text means a different
  // list.
  const list = useProgrammes(page => VelmoraTask.getPagingDeploymentNew(query, page), [query])
  // When this action is dispatched elsewhere, the list updates, so changes made in a programme's
  // details reach these rows.
  useSignal(actions.task.resetDetailDeployment, list.update)
  return <ProgrammeList list={list} {...rest} />
}

import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { VelmoraTavro } from '@/services/tavro'
import { groupShortcut, type Shortcut, ShortcutPlaceholders, Shortcuts, unitShortcut } from './Shortcuts'

async function loadAll() {
  const [groups, units] = await Promise.all([VelmoraTavro.getAllFlowGroup(), VelmoraTavro.getAllowDepartments()])
  return { data: { groups: dataOf(groups).map(groupShortcut), units: dataOf(units).map(unitShortcut) } }
}

/** Every flow group, inner ones too, and every unit in charge: the search itself offers only the first few. */
export default function SearchScreen() {
  const [query, setQuery] = useState('')
  const all = useLoad(loadAll, [])
  const named = (entries: Shortcut[] = []) => entries.filter(({ title }) => !query || searchASCII(title, query))
  const [groups, units] = [named(all.value?.groups), named(all.value?.units)]
  const isEmpty = !groups.length && !units.length
  return (
    <Screen
      title="Nhóm và đơn vị"
      tools={<SearchBox value={query} onSearch={setQuery} pause={300} placeholder="Tìm nhóm hoặc đơn vị" />}
      isWhite={isEmpty && !all.isLoading}
      scrolls
      onRefresh={all.reload}
    >
      <LoadView load={all} waiting={<ShortcutPlaceholders />}>
        {() =>
          isEmpty ? (
            <StateView icon="search" title="Không tìm thấy nhóm hay đơn vị nào" />
          ) : (
            <Shortcuts groups={groups} units={units} />
          )
        }
      </LoadView>
    </Screen>
  )
}

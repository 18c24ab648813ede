/*
 * Lets the user search a list and pick one entry, then closes the page. The entries arrive whole
 * through the route, and only the search text is state here. Rows and the button in the title bar
 * both end in `choose`, which reports a changed choice through `onChoose`.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { searchASCII } from '@/core/text/foldText'
import { type Choice, ChoiceRow } from '@/kit/fields/ChoiceRow'
import { RowList } from '@/kit/lists/RowList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { useInsets } from '@/kit/useInsets'
import { finish } from '@/navigation/navigate'

export type FilterPick = {
  newTitle: string
  /** The filter's name for the row. */
  type: string
  data: (Choice & { userId?: string })[]
  idChosen: Choice['id'] | null
  /** Gets nothing for "Tất cả". */
  onChoose?: (entry?: Choice) => void
}

/**
 * Stands for no filter. `choose` recognises it by identity, so this very object has to be put in
 * the list and not a copy.
 */
const all = { id: 'all', name: 'Tất cả' }

/** One department, job title or employee for the filter, or all of them. */
export function FilterPickList({ newTitle, type, data, idChosen, onChoose }: FilterPick) {
  const { bottom } = useInsets()
  const [query, setQuery] = useState('')
  // Name and `userId` are searched as one text, so either can match; the `userId` also becomes the
  // row's description.
  const found = data
    .filter(({ name, userId }) => searchASCII(`${name} ${userId ?? ''}`, query))
    .map(({ id, name, userId }): Choice => ({ id, name, description: userId }))
  const choose = (entry: Choice) => {
    // A null `idChosen` counts as "all", so pressing the entry that is already chosen closes the
    // page without calling `onChoose`. The comparison is strict: the id 5 and the text "5" would
    // count as different.
    if (entry.id !== (idChosen ?? all.id)) onChoose?.(entry === all ? undefined : entry)
    finish()
  }
  return (
    <Screen
      title={newTitle}
      backIcon="x_close"
      isWhite
      right={<BarText text="Bỏ chọn" disabled={idChosen === null} onPress={() => choose(all)} />}
      tools={
        <SearchBox
          value={query}
          onSearch={setQuery}
          pause={0}
          placeholder={type === 'employeeIds' ? 'Tìm theo tên hoặc mã nhân viên' : undefined}
        />
      }
    >
      <RowList
        rows={found.length && !query ? [all, ...found] : found}
        keyOf={({ id }) => id}
        renderRow={entry => (
          <ChoiceRow
            item={entry}
            type="radio"
            isChosen={entry.id === (idChosen ?? all.id)}
            onPress={() => choose(entry)}
          />
        )}
        footer={
          found.length ? (
            <View style={{ height: bottom }} />
          ) : (
            <StateView title="Không tìm thấy dữ liệu" icon="search" />
          )
        }
      />
    </Screen>
  )
}

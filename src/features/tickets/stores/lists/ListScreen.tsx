import { type ReactNode, useState } from 'react'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Motion } from '@/kit/Motion'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { StateView } from '@/kit/states/StateView'
import { emptyText } from './TabTaskContent'

export const searchHint = 'Hãy thử tìm bằng một phần khác của tên phiếu.'

const fromRight = {
  '0%': { opacity: 0, transform: [{ translateX: 80 }] },
  '100%': { opacity: 1, transform: [{ translateX: 0 }] },
}

type Props = {
  title: string
  /** What a search finds. */
  results: (name: string) => ReactNode
  /** Stays while somebody searches. */
  sheets?: ReactNode
  children: ReactNode
}

/** The page of both lists. A search takes the place of the title and of the tabs, which load afresh after it. */
export function ListScreen({ title, results, sheets, children }: Props) {
  const [search, setSearch] = useState<{ name?: string }>()
  const bar = search && (
    <Motion frames={fromRight} duration={120}>
      <SearchHeader
        value={search.name ?? ''}
        onSearch={name => setSearch({ name })}
        onCancel={() => setSearch(undefined)}
        cancelText="Hủy"
        placeholder="Tìm kiếm"
      />
    </Motion>
  )
  return (
    <Screen
      title={title}
      right={<BarButton icon="search" aria-label="Tìm phiếu" onPress={() => setSearch({})} />}
      bar={bar}
    >
      {!search
        ? children
        : search.name
          ? results(search.name)
          : search.name === '' && <StateView icon="file_search" title={emptyText} />}
      {sheets}
    </Screen>
  )
}

import { useState } from 'react'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { BarButton } from '@/kit/page/TopBar'

/** A magnifier that turns the title into a search field. Spread `header` on the `Screen`. */
export function useSearchBar(placeholder: string, pause?: number) {
  const [query, setQuery] = useState<string>()
  const right = <BarButton icon="search" aria-label="Tìm kiếm" onPress={() => setQuery('')} />
  const bar =
    query === undefined ? undefined : (
      <SearchHeader
        value={query}
        onSearch={setQuery}
        pause={pause}
        placeholder={placeholder}
        onCancel={() => setQuery(undefined)}
      />
    )
  return { query: query ?? '', header: { right, bar } }
}

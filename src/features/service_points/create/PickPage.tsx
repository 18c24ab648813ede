/*
 * Draws a searchable list on which tapping a row hands its item to the caller. The page keeps no
 * state: the caller owns the query, filters or loads the list by it, and describes each item
 * through keyOf and rowOf. Rows come from a paged list, or from an array that asList dresses up as
 * a finished load.
 */
import type { ReactNode } from 'react'
import type { Load } from '@/core/load/useLoad'
import type { PagedRows } from '@/core/load/usePagedList'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type PickPageProps<Item> = {
  title: string
  list: PagedRows<Item> | Load<Item[]>
  query: string
  onSearch: (query: string) => void
  /**
   * Shown with emptyHint while the query is empty; during a search a "nothing found" text replaces
   * both.
   */
  emptyText: string
  emptyHint?: string
  keyOf: (item: Item) => string | number
  /** The key of what is chosen, which has a mark. */
  chosen?: string | number
  rowOf: (item: Item) => { title: string | undefined; text?: string; left?: ReactNode }
  onChoose: (item: Item) => void
}

/** A page on which a tap chooses. */
export const PickPage = <Item,>(props: PickPageProps<Item>) => (
  <Screen
    title={props.title}
    isWhite
    tools={<SearchBox value={props.query} onSearch={props.onSearch} placeholder="Tìm kiếm" />}
  >
    <PagedList
      list={props.list}
      keyOf={props.keyOf as never}
      emptyText={props.query ? 'Không tìm thấy kết quả' : props.emptyText}
      emptyHint={props.query ? undefined : props.emptyHint}
      renderItem={item => {
        const { title, ...row } = props.rowOf(item)
        // Strict comparison: a chosen key of '5' would not mark an item whose key is 5. Without a
        // chosen key no row is marked.
        const isChosen = props.keyOf(item) === props.chosen
        return (
          <Row
            {...row}
            title={<Text preset="App/Body/16 - Regular" text={title || '--'} />}
            aria-pressed={isChosen}
            onPress={() => props.onChoose(item)}
          >
            {isChosen && <Icon name="check" size={24} color={colors.blue} />}
          </Row>
        )
      }}
    />
  </Screen>
)

/** What a screen has already, as a list. */
export const asList = <Item,>(items: Item[]): Load<Item[]> => ({
  value: items,
  isLoading: false,
  // The items are already in memory, so there is nothing to fetch again.
  reload: async () => {},
})

import { type ReactNode, useRef, useState } from 'react'
import { FlatList, ScrollView, StyleSheet } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import type { PagedRows } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '../buttons/Button'
import { type Choice, ChoiceRow } from '../fields/ChoiceRow'
import { ListEnd } from '../lists/ListEnd'
import { RowPlaceholders } from '../lists/RowPlaceholders'
import { SearchBox } from '../lists/SearchBox'
import { StateView } from '../states/StateView'
import { Text } from '../text/Text'
import { colors, dimensions } from '../tokens'
import { AskBeforeClosing } from './AskBeforeClosing'
import { Sheet, type SheetProps } from './Sheet'
import { SheetFooter } from './SheetFooter'

type Chosen = Pick<Choice, 'id'>

type ListProps<Item> = {
  title: string
  items?: Item[]
  /** What `useLoad` or `usePagedList` gave, when the items come from a service. */
  load?: Load<Item[]> | PagedRows<Item>
  /** The service searches: `items` are what it found. Hears '' when the sheet has gone. Without this, long lists are searched here. */
  onSearch?: (text: string) => void
  /** Milliseconds that typing must rest before the search. */
  searchPause?: number
  searchPlaceholder?: string
  emptyText?: string
  /** In place of an item's name. */
  renderItem?: (item: Item) => ReactNode
  /** Between the title and the list. */
  children?: ReactNode
}

type ChoiceSheetProps<Item> = ListProps<Item> &
  Pick<SheetProps, 'isOpen' | 'onClose' | 'onClosed'> &
  (
    | {
        isMultiple?: false
        chosen?: Chosen | null
        /** Where something else than the id of `chosen` decides on the mark. */
        isChosen?: (item: Item) => boolean
        onChoose: (item: Item) => void
        /** A tap on what is chosen already closes the sheet, and does only this. */
        onChooseAgain?: (item: Item) => void
        /** Offers "Bỏ chọn" while something is chosen. */
        onClear?: () => void
        /** For a choice with consequences: a tap only marks, and a button with these words takes it. */
        confirmText?: string
      }
    | {
        isMultiple: true
        chosen: Item[]
        onChoose: (items: Item[]) => void
        /** In place of `children`, for what goes on with the marks that aren't confirmed yet. */
        renderTop?: (marked: Item[]) => ReactNode
      }
  )

/** Numbers and their texts are the same id. */
const isSame = (one: Chosen, other: Chosen) => String(one.id) === String(other.id)

/** Longer lists are searched, and keep their height while somebody types. */
const mostAtAGlance = 10

/**
 * Choosing from a list: `<ChoiceSheet title="Loại phép" isOpen={isOpen} onClose={close} items={types} chosen={type}
 * onChoose={setType} />`. One choice is taken with a tap; several, with `isMultiple`, are confirmed together.
 */
export function ChoiceSheet<Item extends Choice>({ isOpen, onClose, onClosed, ...props }: ChoiceSheetProps<Item>) {
  const { title, items, onSearch } = props
  const isLong = !!onSearch || (items?.length ?? 0) > mostAtAGlance
  const [query, setQuery] = useState('')
  // The field hands in its last letters when it goes. By then the search is over.
  const isSearched = useRef(isOpen)
  isSearched.current = isOpen
  const search = (text: string) => {
    if (text && !isSearched.current) return
    setQuery(text)
    onSearch?.(text)
  }
  const forgetSearch = () => {
    if (query) search('')
    onClosed?.()
  }
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      onClosed={forgetSearch}
      title={title}
      height={isLong ? dimensions.windowHeight * 0.85 : undefined}
    >
      {props.isMultiple ? (
        <Several {...props} query={query} search={search} onClose={onClose} />
      ) : props.confirmText ? (
        <Confirmed {...props} query={query} search={search} onClose={onClose} />
      ) : (
        <One {...props} query={query} search={search} onClose={onClose} />
      )}
    </Sheet>
  )
}

type Searching = { query: string; search: (text: string) => void }

type OneProps<Item> = ListProps<Item> &
  Searching & {
    chosen?: Chosen | null
    isChosen?: (item: Item) => boolean
    onChoose: (item: Item) => void
    onChooseAgain?: (item: Item) => void
    onClear?: () => void
    onClose: () => void
  }

function One<Item extends Choice>({ chosen, onChoose, onChooseAgain, onClear, onClose, ...list }: OneProps<Item>) {
  const isChosen = list.isChosen ?? (item => !!chosen && isSame(chosen, item))
  return (
    <>
      <Choices
        {...list}
        type="radio"
        isChosen={isChosen}
        onPress={item => {
          if (isChosen(item)) onChooseAgain?.(item)
          else onChoose(item)
          onClose()
        }}
      />
      {onClear && chosen && (
        <SheetFooter>
          <Button
            text="Bỏ chọn"
            hierarchy="secondary-gray"
            onPress={() => {
              onClear()
              onClose()
            }}
            style={{ flex: 1 }}
          />
        </SheetFooter>
      )}
    </>
  )
}

type ConfirmedProps<Item> = ListProps<Item> &
  Searching & { chosen?: Chosen | null; confirmText?: string; onChoose: (item: Item) => void; onClose: () => void }

function Confirmed<Item extends Choice>({ chosen, confirmText, onChoose, onClose, ...list }: ConfirmedProps<Item>) {
  const [picked, setPicked] = useState<Item>()
  const marked = picked ?? chosen
  // A new search may have taken it out of sight: whoever confirms then means what they see.
  const isInSight = !!picked && offeredOf(list).some(item => isSame(picked, item))
  return (
    <>
      <Choices {...list} type="radio" isChosen={item => !!marked && isSame(marked, item)} onPress={setPicked} />
      <SheetFooter>
        <Button
          text={confirmText}
          disabled={!isInSight}
          onPress={() => {
            onChoose(picked!)
            onClose()
          }}
        />
      </SheetFooter>
    </>
  )
}

type SeveralProps<Item> = ListProps<Item> &
  Searching & {
    chosen: Item[]
    onChoose: (items: Item[]) => void
    onClose: () => void
    renderTop?: (marked: Item[]) => ReactNode
  }

function Several<Item extends Choice>({ chosen, onChoose, onClose, renderTop, ...list }: SeveralProps<Item>) {
  const [marked, setMarked, latest] = useAhead(chosen)
  const isChosen = (item: Item) => marked.some(one => isSame(one, item))
  const isChanged = marked.length !== chosen.length || chosen.some(one => !marked.some(other => isSame(one, other)))
  return (
    <>
      <AskBeforeClosing when={isChanged} />
      <Choices
        {...list}
        type="checkbox"
        isChosen={isChosen}
        onPress={item => setMarked(toggled(latest.current, item, isSame))}
      >
        {renderTop ? renderTop(marked) : list.children}
      </Choices>
      <SheetFooter>
        <Button
          text="Bỏ chọn"
          hierarchy="secondary-gray"
          disabled={!marked.length}
          onPress={() => setMarked([])}
          style={{ flex: 1 }}
        />
        <Button
          text={marked.length ? `Chọn ${marked.length} mục` : 'Xong'}
          onPress={() => {
            onChoose(latest.current)
            onClose()
          }}
          style={{ flex: 1 }}
        />
      </SheetFooter>
    </>
  )
}

const offeredOf = <Item extends Choice>({ items = [], onSearch, query }: Omit<ListProps<Item>, 'title'> & Searching) =>
  onSearch ? items : items.filter(({ name }) => searchASCII(name, query))

type ChoicesProps<Item> = Omit<ListProps<Item>, 'title'> &
  Searching & {
    type: 'radio' | 'checkbox'
    isChosen: (item: Item) => boolean
    onPress: (item: Item) => void
  }

function Choices<Item extends Choice>(props: ChoicesProps<Item>) {
  const { items = [], load, onSearch, emptyText, renderItem, children, type, isChosen, onPress } = props
  const { query, search, searchPause, searchPlaceholder } = props
  const pages = load && 'loadMore' in load ? load : undefined
  const offered = offeredOf(props)
  const isLong = !!onSearch || items.length > mostAtAGlance
  const row = (item: Item, index: number) => (
    <ChoiceRow
      key={item.id}
      item={item}
      type={type}
      isChosen={isChosen(item)}
      isLast={index === offered.length - 1}
      onPress={() => onPress(item)}
    >
      {renderItem?.(item)}
    </ChoiceRow>
  )
  const scrolling = {
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
    role: type === 'radio' ? 'radiogroup' : 'group',
  } as const
  const head = (
    <>
      {isLong && <SearchBox value={query} onSearch={search} pause={searchPause} placeholder={searchPlaceholder} />}
      {children}
    </>
  )
  // A list that measures its rows would hold the sheet back, and a few need none.
  if (offered.length && !isLong && !pages)
    return (
      <>
        {head}
        <ScrollView {...scrolling}>{offered.map(row)}</ScrollView>
      </>
    )
  return (
    <>
      {head}
      <FlatList
        {...scrolling}
        data={offered}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => row(item, index)}
        ListEmptyComponent={
          load?.isLoading ? (
            <RowPlaceholders count={5} />
          ) : (
            <StateView failure={load?.failure} onRetry={load?.reload} title={load?.failure ? undefined : emptyText} />
          )
        }
        ListFooterComponent={
          pages && offered.length ? (
            <>
              {pages.failure && (
                <Text role="alert" color={colors.text.tertiary} style={styles.failure} text={pages.failure.message} />
              )}
              <ListEnd {...pages} />
            </>
          ) : undefined
        }
        onEndReached={() => !pages?.failure && pages?.loadMore()}
        initialNumToRender={12}
      />
    </>
  )
}

const styles = StyleSheet.create({ failure: { textAlign: 'center', paddingTop: 12, paddingHorizontal: 20 } })

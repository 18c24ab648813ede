/*
 * Gives both overtime lists their common page: title bar, search, filter button and the head above
 * the cards. It keeps only whether the search field is open; query and filter belong to the list,
 * which gets changes through callbacks and passes the new values back. The texts for failed and
 * empty lists are here too, so both lists word them alike.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PagedRows } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { OvertimeTicket } from '@/services/hr/overtime'
import { type DateRange, rangeText } from './filter'

export const listFailure = 'Lỗi hệ thống. Vui lòng thử lại sau'

type ListFrameProps = {
  title: string
  placeholder: string
  /**
   * Owned by the caller: the frame never stores it, it only reports changes through `onSearch`.
   */
  query: string
  onSearch: (query: string) => void
  /**
   * Only marks the button. What counts as filtering is up to the caller, as the two lists start
   * from different filters.
   */
  isFiltering: boolean
  onFilter: () => void
  /** Beside the filter's button. */
  action?: ReactNode
  children: ReactNode
}

/** The page of both lists: a search in place of the title, the filter at the bottom. */
export function ListFrame(props: ListFrameProps) {
  const { title, placeholder, query, onSearch, isFiltering, onFilter, action, children } = props
  const [isSearching, setIsSearching] = useState(false)
  // Closing the field also empties the query. Otherwise the list would stay narrowed by a text
  // that is no longer visible.
  function endSearch() {
    setIsSearching(false)
    onSearch('')
  }
  const searchBar = (
    <SearchHeader value={query} {...{ onSearch, placeholder }} pause={600} cancelText="Hủy" onCancel={endSearch} />
  )
  // The label says in words what the red dot shows by colour. Without a filter it is undefined,
  // and the button's text stands for itself.
  return (
    <Screen
      title={title}
      right={<BarButton icon="search" aria-label="Tìm kiếm" onPress={() => setIsSearching(true)} />}
      bar={isSearching ? searchBar : undefined}
      footer={
        <>
          <Button
            text="Bộ lọc"
            aria-label={isFiltering ? 'Bộ lọc, đang lọc' : undefined}
            hierarchy="secondary-gray"
            RightAccessory={isFiltering ? FilterDot : undefined}
            onPress={onFilter}
          />
          {action}
        </>
      }
    >
      {children}
    </Screen>
  )
}

/**
 * Defined outside ListFrame because it is passed as a component: one created inside would be a new
 * type on each render and be mounted again every time.
 */
const FilterDot = () => <Icon name="dot_fill" size={20} color={colors.red} />

/** Over the cards: which days they are from, and how many there are. */
export const ListHead = ({ list, filter }: { list: PagedRows<OvertimeTicket>; filter: DateRange }) => (
  <View style={styles.head}>
    <Text color={colors.text.secondary} text={rangeText(filter)} />
    {list.pages > 0 && <Text preset="App/Body/14 - Semi Bold" text={`${list.total} phiếu`} />}
  </View>
)

/** Why a narrowed list is empty; nothing for one that isn't narrowed. */
export const nothingFound = (isFiltering: boolean, query: string) =>
  query ? 'Không có kết quả' : isFiltering ? 'Không có phiếu làm thêm nào thỏa mãn điều kiện lọc' : undefined

const styles = StyleSheet.create({
  head: { ...commonStyle.flexRowCenterBetween, paddingHorizontal: 16, paddingBottom: 10 },
})

import {
  memo,
  type ReactElement,
  type ReactNode,
  startTransition,
  use,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { afterDrawing } from '@/core/device/screen/afterDrawing'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import type { Load } from '@/core/load/useLoad'
import type { PagedRows } from '@/core/load/usePagedList'
import { isRenewal } from '@/core/load/useRenewal'
import { useToday } from '../dates/useToday'
import type { IconName } from '../icons/Icon'
import { sayNotLoaded } from '../messages/shownToast'
import { IsTabInFront } from '../page/TabPages'
import { PartGuard } from '../states/PartGuard'
import { StateView } from '../states/StateView'
import { useInsets } from '../useInsets'
import { ListEnd } from './ListEnd'
import { RowList } from './RowList'
import { RowPlaceholders } from './RowPlaceholders'

type Key = string | number

type PagedListProps<Row> = {
  /** From `usePagedList`, or from `useLoad` when everything comes at once. */
  list: PagedRows<Row> | Load<Row[]>
  renderItem: (row: Row, index: number) => ReactElement | null
  /** Scrolls with the rows. Search and tabs stand in the `tools` of the screen. */
  header?: ReactNode
  /** No room above the first row: for rows with a colour of their own, from edge to edge. */
  isFlush?: boolean
  /** Grey shapes that look more like its rows. */
  waiting?: ReactElement
  /** What is missing: "Không có phiếu chờ duyệt". */
  emptyText?: ReactNode
  /** When it will come: "Phiếu mới của nhân viên sẽ hiện ở đây." */
  emptyHint?: string
  emptyIcon?: IconName
  /** Under the empty text: a button that makes the first row. */
  emptyAction?: ReactNode
  /** The rows of the first picture, where they are so high that few fill it. */
  firstCount?: number
  /** Kept free under the last row, for a button that floats there. */
  endSpace?: number
  /** How many heights of the list before its end the next page is asked for. */
  endReach?: number
  onScroll?: (top: number) => void
  /** Told how many rows there are in all, or that nobody knows: for the `setCount` of `TabPages`. */
  onCount?: (count: number | undefined) => void
} & ([Row] extends [{ id: Key }] ? { keyOf?: (row: Row) => Key } : { keyOf: (row: Row) => Key })

export const idOf = (row: unknown) => (row as { id: Key }).id

/**
 * Between two pages a new record may push an old one onto the second: it is shown once. What has lost its id may be
 * anything.
 */
export function withoutRepeats<Row>(rows: Row[], keyOf: (row: Row) => Key) {
  const seen = new Set<Key>()
  return rows.filter(row => {
    const key: Key | undefined | null = keyOf(row)
    return isNullOrEmpty(key) || (!seen.has(key) && seen.add(key))
  })
}

const asPages = <Row,>(list: PagedRows<Row> | Load<Row[]>): Omit<PagedRows<Row>, 'pages' | 'update' | 'setRows'> => {
  if ('rows' in list) return list
  const { value, isLoading, ...rest } = list
  const isFirst = !value
  return {
    ...rest,
    rows: value ?? [],
    total: value?.length ?? 0,
    isLoading: isLoading && isFirst,
    isRefreshing: isLoading && !isFirst,
    isLoadingMore: false,
    hasMore: false,
    loadMore: () => {},
  }
}

/** A list with all its states. Only the rows around the visible ones exist, so it may be long. */
export function PagedList<Row>({
  list,
  renderItem,
  keyOf = idOf,
  header,
  isFlush,
  waiting = <RowPlaceholders />,
  emptyText,
  emptyHint,
  emptyIcon,
  emptyAction,
  firstCount,
  endSpace = 0,
  endReach,
  onScroll,
  onCount,
}: PagedListProps<Row>) {
  const insets = useInsets()
  const today = useToday()
  const { rows, total, failure, isLoading, isRefreshing, isLoadingMore, hasMore, loadMore, reload } = asPages(list)
  const data = useMemo(() => withoutRepeats(rows, keyOf), [rows])
  const hasRows = data.length > 0
  // Rows that come in by themselves move the others. Whoever has scrolled down reads on where they were, and a tap that
  // was meant for one of them would press its neighbour.
  const [isRenewed, setIsRenewed] = useState(false)
  const [isDown, setIsDown] = useState(false)
  const refresh = async () => {
    const isUnasked = isRenewal()
    setIsRenewed(isUnasked)
    // Whoever only comes back hasn't pulled: that may do more, and begins at the first page.
    await (isUnasked && 'rows' in list ? list.update() : reload())
    // On a busy device the next frame comes before the rows are drawn: this waits for them.
    afterDrawing(() => startTransition(() => setIsRenewed(false)))
  }
  const isInFront = use(IsTabInFront)
  const places = useRef<Key[]>([])
  useLayoutEffect(() => {
    const before = places.current
    places.current = data.map(keyOf)
    const hasMoved = before.some((key, index) => key !== places.current[index])
    if (isRenewed && isInFront && hasMoved) ignoreSecondTap({ isUnseen: true })
  }, [data])
  useEffect(() => {
    if (failure && hasRows) sayNotLoaded(failure.message)
  }, [failure])
  // Every row that was there has been dropped, but the list isn't empty. The next page may hold nothing to show either.
  const isDrained = !hasRows && hasMore && !failure
  useEffect(() => {
    if (isDrained) loadMore()
  })
  const count = isLoading || (failure && !hasRows) ? undefined : total
  useEffect(() => {
    onCount?.(count)
  }, [count])

  return (
    <RowList
      rows={data}
      keyOf={keyOf}
      firstCount={firstCount}
      endReach={endReach}
      keepsPlace={isRenewed && isDown}
      onScroll={top => {
        setIsDown(top > 8)
        onScroll?.(top)
      }}
      renderRow={(row, index) => <Cell row={row} index={index} draw={renderItem as Draw} today={today} />}
      header={<View style={!isFlush && !!(header || hasRows) && styles.header}>{header}</View>}
      footer={
        isLoading || isDrained || (isRefreshing && !hasRows) ? (
          waiting
        ) : !hasRows ? (
          <StateView
            failure={failure}
            onRetry={refresh}
            title={failure ? undefined : emptyText}
            text={failure ? undefined : emptyHint}
            icon={failure ? undefined : emptyIcon}
          >
            {!failure && emptyAction}
          </StateView>
        ) : (
          <ListEnd
            {...{ failure, isLoadingMore, hasMore, loadMore }}
            style={{ paddingBottom: Math.max(12, insets.bottom) + endSpace }}
          />
        )
      }
      // After a failure only the button tries again, or a lost connection would be asked without end.
      onEnd={() => !failure && loadMore()}
      isRefreshing={isRefreshing}
      onRefresh={refresh}
    />
  )
}

type Draw = (row: unknown, index: number) => ReactElement | null

/** Scrolling doesn't draw the rows again, but a new day does: they say "Hôm nay". */
const Cell = memo((props: CellProps) => (
  <PartGuard>
    <Drawn {...props} />
  </PartGuard>
))

type CellProps = { row: unknown; index: number; draw: Draw; today: string }
const Drawn = ({ row, index, draw }: CellProps) => draw(row, index)

const styles = StyleSheet.create({
  header: { paddingTop: 12 },
})

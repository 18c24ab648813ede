/*
 * Renders what `useThread` returns as one list and picks what stands in for missing rows:
 * placeholders, a failure with a retry, or `empty`. Saved and unconfirmed comments arrive already
 * merged in `rows`, while paging, loading and failure are read from `list`. Nothing is stored
 * here; a refresh or the button for older rows calls back into `list`.
 */
import { type ReactElement, type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { isRenewal } from '@/core/load/useRenewal'
import { Button } from '@/kit/buttons/Button'
import { RowList } from '@/kit/lists/RowList'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { StateView } from '@/kit/states/StateView'
import { sayNoComments } from '../commentHelpers'
import type { ShownComment } from '../thread'
import type { useThread } from '../useThread'

type ThreadRowsProps = {
  thread: ReturnType<typeof useThread>
  renderRow: (item: ShownComment, index: number) => ReactElement
  header?: ReactNode
  /** What the rows are called: "bình luận". */
  noun: string
  empty?: ReactNode
  /** Opens at the newest row. */
  startsAtEnd?: boolean
  onRefresh?: () => unknown
}

/**
 * `localId` goes first because the service doesn't know an unconfirmed comment yet. `useThread`
 * strips it on confirmation, and from then on the row goes by `id`.
 */
const keyOf = ({ id, localId }: ShownComment) => localId ?? id

/** A thread from old to new, in all its states. Earlier pages come in above. */
export function ThreadRows({ thread, renderRow, header, noun, empty, startsAtEnd, onRefresh }: ThreadRowsProps) {
  const { list, rows, posts } = thread
  const { failure, isLoading, isRefreshing } = list
  // With rows on screen the failure view below isn't shown, so the failure is said in a message.
  // Rows are no dependency, or each change of them would repeat it.
  useEffect(() => {
    if (failure && rows.length) sayNoComments(failure)
  }, [failure])
  const isWaiting = isLoading || (isRefreshing && !rows.length)
  // A failure goes before `empty`, and `empty` waits until no older page is left.
  const withoutRows = failure ? <StateView failure={failure} onRetry={list.reload} /> : !list.hasMore && empty
  // `toEnd` is a sum, so that every new post changes it: with `startsAtEnd` it is 0 before the
  // first page, 1 after it and 3 after two posts. The button subtracts `list.rows`, which leaves
  // unconfirmed comments out: 120 in total with 50 held offers 70.
  return (
    <RowList
      isForReading
      rows={rows}
      keyOf={keyOf}
      renderRow={renderRow}
      toEnd={posts + Number(!!startsAtEnd && list.pages > 0)}
      keepsPlace={list.isLoadingMore || list.pages > 1}
      isRefreshing={isRefreshing}
      onRefresh={() => {
        list.reload()
        if (!isRenewal()) onRefresh?.()
      }}
      header={
        <View>
          {header}
          {list.hasMore && (
            <Button
              text={`Xem ${noun} cũ hơn (${list.total - list.rows.length})`}
              hierarchy="tertiary-color"
              size="40"
              isLoading={list.isLoadingMore}
              onPress={list.loadMore}
            />
          )}
        </View>
      }
      footer={<View style={styles.end}>{isWaiting ? <RowPlaceholders /> : !rows.length && withoutRows}</View>}
    />
  )
}

const styles = StyleSheet.create({ end: { flexGrow: 1, minHeight: 12 } })

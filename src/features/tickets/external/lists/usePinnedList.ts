import { useMemo, useRef, useState } from 'react'
import { LayoutAnimation } from 'react-native'
import { type ApiResult, answerOf, dataIfAny, dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { withoutRepeats } from '@/kit/lists/PagedList'
import type { Id } from '@/services/hr/employee'
import type { Done, Page } from '@/services/transport/operation'

export type Pinnable = { id: Id; isPin?: boolean }

export type Source<Row, Query> = {
  /** Worked out anew for each load from the first page. */
  query: () => Promise<Query>
  pins: (query: Query) => Promise<ApiResult<{ data: Row[] }>>
  page: (query: Query, page: number) => Promise<ApiResult<Page<Row>>>
  pin: (id: Id, isPin: boolean) => Promise<ApiResult<Done>>
}

/** The pinned records, and those that were unpinned since the list was loaded: each stays after the row that was last then. */
type Order<Row> = { pinned: Row[]; unpinned: { row: Row; after: number }[] }

const keyOf = ({ id }: Pinnable) => String(id)

/** Pinned records come in the pages too: each record stands once, where the user has put it. */
export function arrange<Row extends Pinnable>(rows: Row[], { pinned, unpinned }: Order<Row>) {
  const moved = new Set(unpinned.map(({ row }) => keyOf(row)))
  const placed = [
    ...rows.flatMap((row, place) => (moved.has(keyOf(row)) ? [] : { row, place })),
    ...unpinned.map(({ row, after }) => ({ row: { ...row, isPin: false }, place: after - 0.5 })),
  ].sort((a, b) => a.place - b.place)
  return withoutRepeats([...pinned.map(row => ({ ...row, isPin: true })), ...placed.map(({ row }) => row)], keyOf)
}

const reordering = {
  ...LayoutAnimation.create(300, 'easeInEaseOut', 'opacity'),
  delete: { duration: 100, type: 'easeInEaseOut', property: 'opacity' },
} as const

/** A list by pages with the user's pinned records first. */
export function usePinnedList<Row extends Pinnable, Query>(source: Source<Row, Query>, deps: unknown[]) {
  const [order, setOrder] = useState<Order<Row>>({ pinned: [], unpinned: [] })
  const running = useRef<Promise<Query>>(undefined)
  /** How often the user has pinned or unpinned. */
  const pinnings = useRef(0)
  const pages = usePagedList<Row>(async page => {
    if (page > 1) return source.page(await running.current!, page)
    const mine = source.query()
    running.current = mine
    const query = await mine
    const before = pinnings.current
    // Without their list, pinned records stand among the others.
    const [pins, first] = await Promise.all([dataIfAny(source.pins(query)), source.page(query, 1)])
    const data = dataOf(first)
    const pinned = pinnings.current === before ? pins : await dataIfAny(source.pins(query))
    if (running.current === mine) setOrder({ pinned: pinned ?? [], unpinned: [] })
    return { data }
  }, deps)
  const rows = useMemo(() => (pages.pages ? arrange(pages.rows, order) : []), [pages.rows, pages.pages, order])

  const without = ({ pinned, unpinned }: Order<Row>, { id }: Row) => ({
    pinned: pinned.filter(row => row.id !== id),
    unpinned: unpinned.filter(({ row }) => row.id !== id),
  })

  // Several records may be on their way at once, but each only once.
  const sending = useRef(new Set<Id>())
  async function pinTicket({ item, isPin }: { item: Row; isPin: boolean }) {
    if (sending.current.has(item.id)) return
    sending.current.add(item.id)
    try {
      answerOf(await source.pin(item.id, isPin))
    } catch {
      return ToastShow('error', 'Có lỗi xảy ra, vui lòng thử lại!')
    } finally {
      sending.current.delete(item.id)
    }
    pinnings.current++
    LayoutAnimation.configureNext(reordering)
    setOrder(old => {
      const { pinned, unpinned } = without(old, item)
      return isPin
        ? { pinned: [item, ...pinned], unpinned }
        : { pinned, unpinned: [...unpinned, { row: item, after: pages.rows.length }] }
    })
    ToastShow('success', `${isPin ? 'Ghim phiếu' : 'Bỏ ghim phiếu'} thành công`)
  }

  function drop(record: Row) {
    setOrder(old => without(old, record))
    pages.setRows(rows => rows.filter(({ id }) => id !== record.id))
  }

  function replace(record: Row) {
    const fresh = (row: Row) => (row.id === record.id ? { ...row, ...record, isPin: false } : row)
    setOrder(({ pinned, unpinned }) => ({
      pinned: pinned.map(fresh),
      unpinned: unpinned.map(moved => ({ ...moved, row: fresh(moved.row) })),
    }))
    pages.setRows(rows => rows.map(fresh))
  }

  return { ...pages, rows, pinTicket, drop, replace }
}

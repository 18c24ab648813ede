import { type ComponentProps, Fragment, type ReactNode, useEffect, useRef, useState } from 'react'
import { answerOf } from '@/core/load/result'
import type { PagedRows } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { idOf, PagedList, withoutRepeats } from './PagedList'
import type { Grip, Key, Order } from './reorder/cell'
import { DragArea, DragCell } from './reorder/DragCell'

export type { Grip }

/** A row, its new neighbours, and all rows in their new order. */
export type Move<Row> = { row: Row; prev?: Row; next?: Row; rows: Row[] }

type Reordering<Row> = {
  keyOf?: (row: Row) => Key
  /** What a screen reader calls the row that it moves. */
  nameOf: (row: Row) => string
  /** Spread `grip` on what is pressed: `<Row {...grip} />`. */
  renderItem: (row: Row, grip: Grip, isLast: boolean) => ReactNode
  /**
   * Gives the service's answer, or nothing where the order is the screen's own. Leave it out while the rows are sorted
   * by something else: then nobody can move them.
   */
  onMove?: (move: Move<Row>) => unknown
  /** After a refused row has gone back and the user has been told. */
  onRefused?: () => unknown
}

/** `change` may get more rows than are shown, as during a search: so a row goes by its neighbours, not by a number. */
function useOrder<Row>(rows: Row[], change: (how: (rows: Row[]) => Row[]) => void, props: Reordering<Row>) {
  const { keyOf = idOf, nameOf, renderItem, onMove, onRefused } = props
  const put = ({ row, prev, next }: Omit<Move<Row>, 'rows'>) =>
    change(all => {
      const others = all.filter(one => keyOf(one) !== keyOf(row))
      const at = others.findIndex(one => keyOf(one) === keyOf((prev ?? next)!))
      if (at < 0 || others.length === all.length) return all
      others.splice(prev ? at + 1 : at, 0, row)
      return others
    })

  // Each move builds on the one before it, so they are sent in turn.
  const sending = useRef<Promise<unknown>>(undefined)
  const move = (key: Key, to: number) => {
    const from = rows.findIndex(row => keyOf(row) === key)
    const row = rows[from]
    if (!row || from === to || !rows[to]) return
    const moved = rows.filter(one => one !== row)
    moved.splice(to, 0, row)
    const done = { row, prev: moved[to - 1], next: moved[to + 1], rows: moved }
    put(done)
    const send = async () => {
      try {
        const answer = onMove?.(done)
        if (answer instanceof Promise) answerOf(await answer)
      } catch {
        put({ row, prev: rows[from - 1], next: rows[from + 1] })
        ToastShow('error', 'Đã có lỗi xảy ra. Vui lòng thử lại.')
        onRefused?.()
      }
    }
    sending.current = sending.current?.then(send) ?? send()
  }

  const [order] = useState<Order>({ slots: new Set(), move })
  order.move = move
  useEffect(() => () => order.abandon?.(), [])

  return (row: Row, index: number) => {
    const isLast = index === rows.length - 1
    if (!onMove) return renderItem(row, {}, isLast)
    return (
      <DragCell order={order} id={keyOf(row)} index={index} name={nameOf(row)} isLast={isLast}>
        {grip => renderItem(row, grip, isLast)}
      </DragCell>
    )
  }
}

type ListProps<Row> = ComponentProps<typeof PagedList<Row>>
type ReorderListProps<Row> = Omit<ListProps<Row>, 'list' | 'keyOf' | 'renderItem'> &
  Reordering<Row> & { list: PagedRows<Row> }

/**
 * A `PagedList` whose rows are moved by a long press and a drag, or step by step by a screen reader. The new order
 * shows at once; a refused one goes back, says so, and the list is asked again.
 */
export function ReorderList<Row>(props: ReorderListProps<Row>) {
  const { nameOf, onMove, onRefused = props.list.update, ...paged } = props
  const { list, keyOf = idOf } = props
  const draw = useOrder(withoutRepeats(list.rows, keyOf), list.setRows, { ...props, onRefused })
  return (
    <DragArea fills>
      <PagedList {...({ ...paged, renderItem: draw } as unknown as ListProps<{ id: Key }>)} />
    </DragArea>
  )
}

/** The same for a few rows within a page that scrolls. Their order holds until `rows` brings another. */
export function ReorderRows<Row>({ rows: given, ...props }: Reordering<Row> & { rows: Row[] }) {
  const { keyOf = idOf } = props
  const keys = given.map(keyOf).join()
  const [own, setOwn] = useState({ keys, rows: given })
  if (own.keys !== keys) setOwn({ keys, rows: given })
  const rows = own.rows.flatMap(old => given.filter(row => keyOf(row) === keyOf(old)))
  const draw = useOrder(rows, how => setOwn(now => ({ ...now, rows: how(now.rows) })), props)
  return (
    <DragArea>
      {rows.map((row, index) => (
        <Fragment key={keyOf(row)}>{draw(row, index)}</Fragment>
      ))}
    </DragArea>
  )
}

import { type RefObject, startTransition, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native'
import { noteScroll } from './fling'
import { Refresh } from './Refresh'
import type { RowListProps } from './RowList'
import { nextWindow, type RowWindow, rowsBetween, topsOf } from './rowWindow'

/** In a browser the toolkit's own list draws every row anew on each step, which costs too many frames. */
export function RowList<Row>({ header, footer, isRefreshing, onRefresh, ...rows }: RowListProps<Row>) {
  const scroller = useRef<ScrollViewInstance>(null)
  return (
    <ScrollView
      ref={scroller}
      // Rows without anything to press have to scroll by keyboard too.
      {...{ tabIndex: 0 }}
      refreshControl={onRefresh && <Refresh refreshing={!!isRefreshing} onRefresh={onRefresh} />}
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {header}
      <Rows {...rows} scroller={scroller} />
      {footer}
    </ScrollView>
  )
}

type RowsProps<Row> = Omit<RowListProps<Row>, 'header' | 'footer' | 'isRefreshing' | 'onRefresh'> & {
  scroller: RefObject<ScrollViewInstance | null>
}

/** All that scrolling draws anew. */
function Rows<Row>({
  rows,
  keyOf,
  renderRow,
  onEnd,
  endReach,
  onScroll,
  firstCount = 12,
  toEnd = 0,
  toRow,
  keepsPlace,
  scroller,
}: RowsProps<Row>) {
  const scrollingBox = () => scroller.current!.getScrollableNode() as unknown as HTMLElement
  const block = useRef<HTMLDivElement>(null)
  const shield = useRef<HTMLDivElement>(null)
  const [drawn, setDrawn] = useState<RowWindow>({ first: 0, end: Math.min(firstCount, mostAtFirst) })
  const first = Math.min(drawn.first, rows.length)
  const end = Math.min(drawn.end, rows.length)
  const shown = rows.slice(first, end)

  // Rows that nobody has seen yet count as high as the first ones are on average.
  const layout = useRef({ heights: new Map<string | number, number>(), usual: 64, rows, tops: topsOf([]) }).current
  const heightOf = (row: Row) => layout.heights.get(keyOf(row)) ?? layout.usual
  const arrange = () => Object.assign(layout, { rows, tops: topsOf(rows.map(heightOf)) })
  if (layout.rows !== rows || layout.tops.length <= rows.length) arrange()

  /** Between two frames, when the browser knows all heights without another look. */
  const measure = () => {
    const cells = [...(block.current!.children as HTMLCollectionOf<HTMLElement>)]
    const heights = cells.map(cell => cell.offsetHeight || layout.usual)
    if (!layout.heights.size && cells.length) {
      const usual = heights.reduce((sum, height) => sum + height) / cells.length
      if (usual !== layout.usual) {
        layout.usual = usual
        arrange()
      }
    }
    if (shown.every((row, index) => heights[index] === heightOf(row))) return
    for (const [index, row] of shown.entries()) layout.heights.set(keyOf(row), heights[index]!)
    // What lies below only moves along.
    const { tops } = layout
    const oldEnd = tops[end]!
    for (const [index, height] of heights.entries()) tops[first + index + 1] = tops[first + index]! + height
    const shift = tops[end]! - oldEnd
    for (let index = end + 1; index < tops.length; index++) tops[index]! += shift
  }

  // When rows come or go above, the window moves with its own rows. One in sight is held in place until the others rest.
  const held = useRef<{ row: Element; top: number }>(undefined)
  const onPage = useRef({ rows, first })
  const [oldRows, setOldRows] = useState(rows)
  if (rows !== oldRows) {
    setOldRows(rows)
    if (keepsPlace) holdPlace()
  }
  function holdPlace() {
    const places = new Map(rows.map((row, index) => [keyOf(row), index]))
    const edge = scrollingBox().getBoundingClientRect().top
    for (const [index, row] of [...block.current!.children].entries()) {
      const old = onPage.current.first + index
      const place = places.get(keyOf(onPage.current.rows[old]!))
      const { top, bottom } = row.getBoundingClientRect()
      if (place === undefined || bottom < edge) continue
      const by = place - old
      if (!by) return
      held.current = { row, top }
      return setDrawn({ first: Math.max(0, drawn.first + by), end: drawn.end + by })
    }
  }
  useLayoutEffect(() => {
    onPage.current = { rows, first }
  })
  useLayoutEffect(() => {
    const { row, top } = held.current ?? {}
    if (row?.isConnected) scrollingBox().scrollTop += row.getBoundingClientRect().top - top!
  })

  // The end moves while rows are measured: it is followed until they rest.
  const reached = useRef(0)
  const [oldToEnd, setOldToEnd] = useState(0)
  if (toEnd !== oldToEnd) {
    setOldToEnd(toEnd)
    // The rows at the top would be drawn only to be passed.
    const last = { first: Math.max(0, rows.length - mostAtFirst), end: rows.length }
    if (toEnd > oldToEnd && drawn.end < last.first) setDrawn(last)
  }
  // So is a row that is asked for.
  const reachedRow = useRef<typeof toRow>(undefined)
  const leaving = useRef<RowWindow>(undefined)
  /** What is drawn, in heights of the list from its top edge: little of what has been left behind. */
  const reach = useRef<[from: number, to: number]>([-1, 2])
  const follow = useEffectEvent(() => {
    measure()
    if (reached.current < toEnd) scrollingBox().scrollTop = scrollingBox().scrollHeight
    const goal = toRow === reachedRow.current ? undefined : toRow
    if (goal) scrollingBox().scrollTop = block.current!.parentElement!.offsetTop + (layout.tops[goal.index] ?? 0)
    const { scrollTop, clientHeight } = scrollingBox()
    onScroll?.(scrollTop)
    // Without a layout, as in tests, the page is as high as its rows.
    const height = clientHeight || layout.tops.at(-1)!
    const top = scrollTop - block.current!.parentElement!.offsetTop
    const between = (from: number, to: number) => rowsBetween(layout.tops, top + from * height, top + to * height)
    const visible = between(0, 1)
    if (endReach && top > 0 && between(0, 1 + endReach).end === rows.length) onEnd?.()
    const next = nextWindow({ first, end }, between(...reach.current), visible)
    if (next.first !== first || next.end !== end) {
      const isUrgent = first > visible.first || end < visible.end || held.current || goal || reached.current < toEnd
      if (isUrgent) return setDrawn(next)
      // Rows that are out of sight give way to each frame, one step at a time.
      if (leaving.current !== drawn) startTransition(() => setDrawn(next))
      leaving.current = drawn
      return
    }
    reached.current = toEnd
    reachedRow.current = toRow
    held.current = undefined
    if (rows.length && between(0, 1.5).end === rows.length && end === rows.length) onEnd?.()
  })
  useEffect(() => {
    const box = scrollingBox()
    const { style } = shield.current!
    let rest: ReturnType<typeof setTimeout>
    // The browser would search all rows for the one under the mouse at each step, and tell each that it came and went.
    const raise = () => {
      style.display = 'block'
      clearTimeout(rest)
      rest = setTimeout(() => {
        style.display = 'none'
      }, 200)
    }
    let last = { top: 0, time: 0 }
    const move = ({ timeStamp: time }: Event) => {
      const distance = box.scrollTop - last.top
      noteScroll(distance, time - last.time)
      // Rows that come in above move it too, but only a person does so step by step.
      if (distance && time - last.time < 500 && !held.current) reach.current = distance > 0 ? [-0.25, 2] : [-1, 1.25]
      last = { top: box.scrollTop, time }
      follow()
    }
    box.addEventListener('scroll', move)
    box.addEventListener('wheel', raise, { passive: true })
    return () => {
      box.removeEventListener('scroll', move)
      box.removeEventListener('wheel', raise)
    }
  }, [])
  useLayoutEffect(() => {
    if (toEnd && scroller.current) scrollingBox().scrollTop = scrollingBox().scrollHeight
  }, [toEnd])
  useEffect(() => follow(), [rows, toEnd, toRow])
  useEffect(() => {
    const next = requestAnimationFrame(follow)
    return () => cancelAnimationFrame(next)
  }, [drawn, rows])

  const { tops } = layout
  return (
    <div style={frame}>
      <div ref={block} style={{ paddingTop: tops[first], paddingBottom: tops.at(-1)! - tops[end]! }}>
        {shown.map((row, index) => (
          <div key={keyOf(row)} style={cell}>
            {renderRow(row, first + index)}
          </div>
        ))}
      </div>
      <div ref={shield} style={lowered} />
    </div>
  )
}

/** Those that are needed besides to fill the page come with the next frame. */
const mostAtFirst = 6

const frame = { position: 'relative' } as const
const lowered = { display: 'none', position: 'absolute', inset: 0, zIndex: 1 } as const

/** Margins of a row count as its height. Contained, it isn't laid out and painted anew when its neighbours change. */
const cell = { display: 'flow-root', contain: 'layout' }

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 } })

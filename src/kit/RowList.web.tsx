/*
 * Draws only a window of rows and fills the room of the others with padding, so the scrollbar
 * keeps its length. Each scroll, each change of rows and each new window leads to follow, which
 * first measures the drawn rows and then picks the next window from those heights. It settles once
 * the window stays the same.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native'
import type { RowListProps } from './RowList'
import { nextWindow, type RowWindow, rowsBetween } from './rowWindow'

const usualHeight = 64

/** In a browser the toolkit's own list draws every row anew on each step, which costs too many frames. */
export function RowList<Row>({ rows, keyOf, renderRow, header, footer, onEnd }: RowListProps<Row>) {
  const scroller = useRef<ScrollViewInstance>(null)
  const block = useRef<HTMLDivElement>(null)
  // Kept in a ref, since a new height must not cause a render by itself.
  const { heights, unseen } = useRef({ heights: new Map<string | number, number>(), unseen: { height: 0 } }).current
  const [drawn, setDrawn] = useState<RowWindow>({ first: 0, end: 12 })
  // The list may have become shorter since the window was set.
  const first = Math.min(drawn.first, rows.length)
  const end = Math.min(drawn.end, rows.length)
  const shown = rows.slice(first, end)

  // A row not yet measured counts as the average of the first ones measured, or as 64 before that.
  const heightOf = (index: number) => heights.get(keyOf(rows[index]!)) ?? (unseen.height || usualHeight)
  const space = (from: number, to: number) => {
    let height = 0
    for (let index = from; index < to; index++) height += heightOf(index)
    return height
  }

  /** Between two frames, when the browser knows all heights without another look. */
  const measure = () => {
    const cells = block.current!.children as HTMLCollectionOf<HTMLElement>
    for (const [index, row] of shown.entries()) heights.set(keyOf(row), cells[index]!.offsetHeight)
    // Set once: 10 rows of 800 in all give 80. Without rows 0 / 0 is NaN, which is falsy, so the
    // next call tries again.
    unseen.height ||= space(first, end) / shown.length
  }

  const follow = () => {
    measure()
    const { scrollTop, clientHeight } = scroller.current!.getScrollableNode() as unknown as HTMLElement
    // Without a layout, as in tests, the page is as high as its rows.
    const height = clientHeight || Number.POSITIVE_INFINITY
    // The header scrolls along, so its height comes off to count from the first row.
    const top = clientHeight ? scrollTop - block.current!.offsetTop : 0
    const between = (from: number, to: number) =>
      rowsBetween(heightOf, rows.length, top + from * height, top + to * height)
    // Counted in page heights: at top 1000 and height 600, the first range spans 400 to 2200, the
    // second 1000 to 1600.
    const next = nextWindow({ first, end }, between(-1, 2), between(0, 1))
    if (next.first !== first || next.end !== end) setDrawn(next)
    else if (rows.length && between(0, 1.5).end === rows.length && end === rows.length) onEnd()
  }

  useEffect(follow, [rows])
  // New rows in the window have real heights only after they are drawn, so they are measured a
  // frame later.
  useEffect(() => {
    const frame = requestAnimationFrame(follow)
    return () => cancelAnimationFrame(frame)
  }, [first, end])

  return (
    <ScrollView
      ref={scroller}
      onScroll={follow}
      scrollEventThrottle={1}
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {header}
      <div ref={block} style={{ paddingTop: space(0, first), paddingBottom: space(end, rows.length) }}>
        {shown.map((row, index) => (
          <div key={keyOf(row)} style={cell}>
            {renderRow(row, first + index)}
          </div>
        ))}
      </div>
      {footer}
    </ScrollView>
  )
}

/** Margins of a row count as its height. */
const cell = { display: 'flow-root' }

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 } })

/** The rows from `first` up to the one before `end`. */
export type RowWindow = { first: number; end: number }

/** More are never there at once, however low they are. */
const most = 90
/** New rows within one frame, besides those that have to be seen. */
const step = 2

/** Where each row begins, and at last where they all end. */
export function topsOf(heights: number[]) {
  const tops = [0]
  for (const [index, height] of heights.entries()) tops.push(tops[index]! + height)
  return tops
}

/** The rows that reach into the stretch between two heights. */
export function rowsBetween(tops: number[], top: number, bottom: number): RowWindow {
  const count = tops.length - 1
  let first = 0
  while (first < count - 1 && tops[first + 1]! <= top) first++
  let end = first
  while (end < count && tops[end]! < bottom) end++
  return { first, end }
}

/** One step from the rows that are there to those that are wanted; the visible ones come at once. */
export function nextWindow(now: RowWindow, wanted: RowWindow, visible: RowWindow): RowWindow {
  const isFar = now.end < visible.first || now.first > visible.end
  const { first, end } = isFar ? visible : now
  const next = {
    first: Math.max(wanted.first, Math.min(visible.first, first - step)),
    end: Math.min(wanted.end, Math.max(visible.end, end + step)),
  }
  return { first: next.first, end: Math.min(next.end, next.first + most) }
}

/** The rows from `first` up to the one before `end`. */
export type RowWindow = { first: number; end: number }

/** More are never there at once, however low they are. */
const most = 90
/** New rows within one frame, besides those that have to be seen. */
const step = 2

/** The rows that reach into the stretch between two heights. */
export function rowsBetween(
  heightOf: (index: number) => number,
  count: number,
  top: number,
  bottom: number,
): RowWindow {
  let [first, end, height] = [0, 0, 0]
  while (end < count && height < bottom) {
    height += heightOf(end++)
    if (height <= top) first = end
  }
  return { first: Math.min(first, Math.max(0, count - 1)), end }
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

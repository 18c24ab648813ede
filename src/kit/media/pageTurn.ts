export type Drag = {
  /** How far the strip of pages was moved, in points: to the right, towards the page before, it is positive. */
  offset: number
  /** In points per millisecond, with the same sign. */
  speed: number
}

/** The page on which a drag ends: a quick flick turns one page, a slow drag does beyond `threshold`. */
export function pageAfter(page: number, count: number, { offset, speed }: Drag, threshold = 80) {
  const turn = speed > 0.7 ? -1 : speed < -0.7 ? 1 : offset > threshold ? -1 : offset < -threshold ? 1 : 0
  return Math.min(Math.max(page + turn, 0), Math.max(count - 1, 0))
}

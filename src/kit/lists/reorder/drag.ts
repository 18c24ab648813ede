type Span = { top: number; bottom: number }

/** A row that is drawn. `place` is where it would stand if nothing were dragged. */
export type Slot = { index: number; place: () => Span | undefined; shift: (by: number) => void }

/** What the platform does for one drag. Heights count from the top of the window. */
export type Stage = {
  /** What can be seen of the scrolling page. */
  view: Span
  scrollBy: (distance: number) => void
  /** Moves the lifted copy of the row. */
  carry: (top: number) => void
}

/** A neighbour gives way once the lifted row has passed its middle. */
export function landingOf(from: number, lifted: Span, rows: ({ index: number } & Span)[]) {
  const passed = rows
    .filter(({ index, top, bottom }) =>
      index < from ? lifted.top < (top + bottom) / 2 : lifted.bottom > (top + bottom) / 2,
    )
    .map(({ index }) => index)
  const first = Math.min(from, ...passed)
  return first < from ? first : Math.max(from, ...passed)
}

const edge = 72
/** Points in a millisecond. */
const fastest = 0.9

/** The deeper the finger is in an edge, the faster the page scrolls; upwards is negative. */
export function edgeSpeed(y: number, { top, bottom }: Span) {
  const depth = (inside: number) => Math.min(1, Math.max(0, 1 - inside / edge))
  return (depth(bottom - y) - depth(y - top)) * fastest
}

/** One drag, from the long press at the height `start` until `end`. It only moves what is there: React draws nothing. */
export function beginDrag(held: Slot, slots: Set<Slot>, start: number, { view, scrollBy, carry }: Stage) {
  const origin = held.place()!
  const height = origin.bottom - origin.top
  const shifts = new Map<Slot, number>()
  let y = start
  let to = held.index
  let hasMoved = false
  let last: number | undefined

  const arrange = () => {
    const from = held.index
    const top = Math.max(view.top, Math.min(view.bottom - height, origin.top + y - start))
    const rows = [...slots].flatMap(slot => {
      const place = slot.place()
      return place ? [{ index: slot.index, top: place.top, bottom: place.bottom }] : []
    })
    // A row that is half hidden is lifted into sight, which is no move yet.
    if (hasMoved) to = landingOf(from, { top, bottom: top + height }, rows)
    carry(top)
    for (const slot of slots) {
      const { index } = slot
      const by = index > from && index <= to ? -height : index < from && index >= to ? height : 0
      if (by !== (shifts.get(slot) ?? 0)) slot.shift(by)
      shifts.set(slot, by)
    }
  }
  const step = (now: number) => {
    frame = requestAnimationFrame(step)
    const distance = hasMoved ? Math.round(edgeSpeed(y, view) * Math.min(50, now - (last ?? now))) : 0
    last = now
    if (distance) scrollBy(distance)
    arrange()
  }
  let frame = requestAnimationFrame(step)

  return {
    follow(next: number) {
      y = next
      hasMoved ||= Math.abs(y - start) > 6
    },
    /** Gives the place at which the row was let go. */
    end() {
      cancelAnimationFrame(frame)
      arrange()
      return to
    },
  }
}

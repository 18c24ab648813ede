/** The second tap of a double tap comes within so many milliseconds and points of the first. */
export const doubleTap = { time: 400, reach: 32 }

export type Spot = { x: number; y: number }

let last: Spot | undefined
let timer: ReturnType<typeof setTimeout>

/** The last tap, as long as what happens may be its effect: a quick save or a slow drawing can lie between. */
export const firstTap = {
  note(spot: Spot) {
    last = spot
    clearTimeout(timer)
    timer = setTimeout(firstTap.take, 1000)
  },
  /** Only once, so that a chain of effects doesn't keep the spot deaf. */
  take() {
    const spot = last
    last = undefined
    return spot
  },
}

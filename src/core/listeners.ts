/** A small set of listeners: `add` gives the way to take one out again. */
export function listeners<Args extends unknown[]>() {
  const all = new Set<(...args: Args) => void>()
  return {
    add(listener: (...args: Args) => void) {
      all.add(listener)
      return () => {
        all.delete(listener)
      }
    },
    tell(...args: Args) {
      for (const listener of [...all]) listener(...args)
    },
  }
}

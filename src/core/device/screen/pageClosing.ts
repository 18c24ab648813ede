const holds = new Set<object>()

/** The application doesn't start anew by itself until the call of what this gives. */
export function keepOpen() {
  const own = {}
  holds.add(own)
  return () => void holds.delete(own)
}

export const isKeptOpen = () => holds.size > 0

/** A phone closes an application without asking it. */
export const askBeforeClosing = keepOpen

/** The browser asks, in its own words, before the page is reloaded or closed. Gives the way to end that. */
export function askBeforeClosing() {
  const ask = (event: Event) => event.preventDefault()
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}

/** A page starts anew only when people want it. */
export const keepOpen = () => () => {}

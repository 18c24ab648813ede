/** The browser asks, in its own words, before the page is reloaded or closed. Gives the way to end that. */
export function askBeforeClosing() {
  const ask = (event: Event) => event.preventDefault()
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}

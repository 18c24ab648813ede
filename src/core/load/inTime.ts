/**
 * What hasn't come after so many minutes counts as a lost connection. An iPhone waits for one by itself; Android's
 * requests would wait for ever, and everything behind them too. `stop` ends the request itself: it would still go out
 * when the connection is back.
 */
export function inTime<Answer>(asked: Promise<Answer>, minutes = 1, stop = () => {}): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>
  const tooLate = new Promise<never>((_, giveUp) => {
    timer = setTimeout(() => {
      giveUp(new Error('network'))
      stop()
    }, minutes * 60_000)
  })
  return Promise.race([asked, tooLate]).finally(() => clearTimeout(timer))
}

/** `fetch` that gives up after a minute. */
export function fetchInTime(url: string, init: RequestInit) {
  const leaving = new AbortController()
  return inTime(fetch(url, { ...init, signal: leaving.signal }), 1, () => leaving.abort())
}

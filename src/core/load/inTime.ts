/** As long as an iPhone waits by itself. Android's requests would wait for ever, and everything behind them too. */
const patience = 60_000

/** What hasn't come after a minute counts as a lost connection. */
export function inTime<Answer>(asked: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>
  const tooLate = new Promise<never>((_, giveUp) => {
    timer = setTimeout(() => giveUp(new Error('network')), patience)
  })
  return Promise.race([asked, tooLate]).finally(() => clearTimeout(timer))
}

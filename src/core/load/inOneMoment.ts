/** Several may ask for the same in one moment, as two tabs when people come back. It runs once for all. */
export function inOneMoment<Result>(run: () => Promise<Result>) {
  let running: Promise<Result> | undefined
  return () => {
    if (running) return running
    Promise.resolve().then(() => {
      running = undefined
    })
    running = run()
    return running
  }
}

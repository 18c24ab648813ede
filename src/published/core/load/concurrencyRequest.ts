const aSecond = () => new Promise(done => setTimeout(done, 1000))

/**
 * Gets many addresses without a rush: at most `limit` at a time, and a second's rest after each. Gives a response
 * or an error for every address, in their order.
 */
export async function concurrencyRequest(addresses: string[], limit: number): Promise<unknown[]> {
  const results: unknown[] = []
  if (!addresses.length) return results
  await aSecond()
  let next = 0
  let finished = 0
  return new Promise(done => {
    const work = async () => {
      while (next < addresses.length) {
        const index = next++
        results[index] = await fetch(addresses[index]!).catch(failure => failure)
        if (++finished === addresses.length) done(results)
        await aSecond()
      }
    }
    for (let worker = 0; worker < Math.max(limit, 1); worker++) work()
  })
}

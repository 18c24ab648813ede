import { concurrencyRequest } from './concurrencyRequest'

test('at most two at a time, every outcome at its place', async () => {
  let open = 0
  let most = 0
  global.fetch = async address => {
    most = Math.max(most, ++open)
    await new Promise(done => setTimeout(done, 50))
    open--
    if (address === 'c') throw new Error('lost')
    return new Response(String(address))
  }
  const asked = concurrencyRequest(['a', 'b', 'c', 'd', 'e'], 2)
  await jest.advanceTimersByTimeAsync(1000 + 3 * 1050)
  const texts = (await asked).map(async result => (result instanceof Response ? result.text() : String(result)))
  expect(await Promise.all(texts)).toEqual(['a', 'b', 'Error: lost', 'd', 'e'])
  expect(most).toBe(2)
})

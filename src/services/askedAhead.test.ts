import { asked, callAs, changePerson } from '../../tests/services'
import { isRPZK } from './askedAhead'
import { CACHE_TIME } from './cache'

test.each([
  ['two hours later', 0, () => jest.advanceTimersByTime(CACHE_TIME)],
  ['after more than two hours', 1, () => jest.advanceTimersByTime(CACHE_TIME + 1)],
  ['for another person', 1, () => changePerson('Bình')],
])('%s the way of planning shifts is asked for %i times', async (_, times, change) => {
  await callAs('An')
  await isRPZK.load()
  expect(isRPZK.get()).toBe(true)
  asked.length = 0
  await change()
  await isRPZK.load()
  expect(asked).toHaveLength(times)
})

/*
 * Checks how long the kept departments serve: until their age passes `CACHE_TIME`, and for one
 * user in one company.
 */
import { asked, callAs, changePerson } from '../../../tests/services'
import { CACHE_TIME } from '../cache'
import { StoreNewSubCompanyId } from '../identity/session'
import { allDepartments } from './useGetAllDepartment'

// An age of exactly `CACHE_TIME` is still fresh; one millisecond more isn't.
test.each([
  ['two hours later', false, () => jest.advanceTimersByTime(CACHE_TIME)],
  ['after more than two hours', true, () => jest.advanceTimersByTime(CACHE_TIME + 1)],
  ['after the clock went back by more than that', true, () => jest.setSystemTime(Date.now() - CACHE_TIME - 1)],
  ['for another user', true, () => changePerson('An')],
  ['in another company', true, () => StoreNewSubCompanyId(12)],
])('%s the departments are asked for again: %s', async (_, isAsked, change) => {
  await callAs('Khang')
  await allDepartments()
  // Drops the requests of the first load, so that only the second decides.
  asked.length = 0
  await change()
  expect(await allDepartments()).not.toEqual([])
  expect(asked.some(({ url }) => url.includes('getDepartments'))).toBe(isAsked)
})

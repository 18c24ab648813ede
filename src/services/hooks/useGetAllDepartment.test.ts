import { startAfresh } from '../../../sandbox'
import { personBy } from '../../../sandbox/company'
import { answerRequest } from '../../../sandbox/moods'
import { identityOf, tokens } from '../../../sandbox/tokens'
import { CACHE_TIME } from '../cache'
import '../callApi'
import { SetAuthInfo } from '../session'
import { allDepartments } from './useGetAllDepartment'

const [an, khang] = [200000000101, 200000000105]

const signIn = (zeniId: number, company: number) => {
  const person = personBy(zeniId)!
  person.selectedCompany = company
  const life = 99999
  const auth = {
    access_token: tokens.make(person, life),
    refresh_token: '',
    expires_in: life,
    created_time: Date.now(),
  }
  return SetAuthInfo({ auth, userInfo: identityOf(person) })
}

test.each([
  ['two hours later', false, () => jest.advanceTimersByTime(CACHE_TIME)],
  ['after more than two hours', true, () => jest.advanceTimersByTime(CACHE_TIME + 1)],
  ['for another user', true, () => signIn(an, 11)],
  ['in another company', true, () => signIn(khang, 12)],
])('%s the departments are asked for again: %s', async (_, isAsked, change) => {
  startAfresh()
  localStorage.clear()
  const ask = jest.fn(async (url, init) => answerRequest(new Request(url, init)))
  global.fetch = ask
  await signIn(khang, 11)
  await allDepartments()
  ask.mockClear()
  await change()
  expect(await allDepartments()).not.toEqual([])
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0)
})

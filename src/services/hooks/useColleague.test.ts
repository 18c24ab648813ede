import { setMood, startAfresh } from '../../../sandbox'
import { personBy } from '../../../sandbox/company'
import { answerRequest } from '../../../sandbox/moods'
import { identityOf, tokens } from '../../../sandbox/tokens'
import { forgetPerson } from '../../core/forget'
import '../callApi'
import { SetAuthInfo } from '../session'
import { loadColleague } from './useColleague'

const [an, binh, nobody] = [200000000101, 200000000102, 1]
const ask = jest.fn(async (url, init) => answerRequest(new Request(url, init)))

beforeEach(async () => {
  startAfresh()
  forgetPerson()
  global.fetch = ask
  const person = personBy(an)!
  const auth = {
    access_token: tokens.make(person, 99999),
    refresh_token: '',
    expires_in: 99999,
    created_time: Date.now(),
  }
  await SetAuthInfo({ auth, userInfo: identityOf(person) })
  ask.mockClear()
})

const namesOf = async (...ids: (number | string)[]) =>
  (await Promise.all(ids.map(loadColleague))).map(person => person?.fullName)

test('people come together, and each of them once', async () => {
  expect(await namesOf(an, binh, nobody, String(an))).toEqual([
    'Nguyễn Thị An',
    'Trần Văn Bình',
    undefined,
    'Nguyễn Thị An',
  ])
  expect(await namesOf(binh, nobody)).toEqual(['Trần Văn Bình', undefined])
  expect(ask).toHaveBeenCalledTimes(1)
})

test('after a failure, and for another user, they are asked for again', async () => {
  setMood('connection lost')
  expect(await namesOf(an)).toEqual([undefined])
  setMood('usual')
  expect(await namesOf(an)).toEqual(['Nguyễn Thị An'])
  forgetPerson()
  expect(await namesOf(an)).toEqual(['Nguyễn Thị An'])
  expect(ask).toHaveBeenCalledTimes(3)
})

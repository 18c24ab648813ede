import { failureTexts } from '@/core/load/result'
import { personBy } from '../../../sandbox/company'
import { identityOf, tokens } from '../../../sandbox/identity/tokens'
import { setMood } from '../../../sandbox/moods'
import { asked, beginAfresh } from '../../../tests/services'
import { VelmoraHr } from '../hr'
import { CallApi, PostFormAPI } from '../transport/callApi'
import { type AuthInfo, isTokenExpired } from './authInfo'
import { ClearAuthInfo, GetAccessToken, GetAuthInfo, SetAuthInfo, StoreNewSubCompanyId, sessionEnded } from './session'

const an = personBy(200000000101)!

const record = (life = 3600, age = 0): AuthInfo => ({
  auth: {
    access_token: tokens.make(an, life),
    refresh_token: tokens.make(an, 9999),
    expires_in: life,
    created_time: Date.now() - age * 1000,
  },
  userInfo: identityOf(an),
})

beforeEach(beginAfresh)

test('a signed-in call reaches the service with token and key, and its answer is accepted', async () => {
  await SetAuthInfo(record())
  expect(await VelmoraHr.getColleague(an.zeniId)).toMatchObject({ data: { fullName: 'Nguyễn Thị An' } })
  expect(asked[0]!.url).toMatch(/\?userId=200000000101&_hid=[A-Za-z0-9+/=]+$/)
})

test.each([
  ['refused', { error: true, message: 'Bạn không có quyền truy cập trang này', status: 403 }, true],
  ['server error', false, true],
  ['signed out', undefined, false],
] as const)('a service that is %s', async (mood, result, staysSignedIn) => {
  await SetAuthInfo(record())
  setMood(mood)
  expect(await VelmoraHr.getDepartments()).toEqual(result)
  expect(!!(await GetAuthInfo())).toBe(staysSignedIn)
})

test('without a record nothing is sent', async () => {
  expect(await VelmoraHr.getDepartments()).toEqual({ error: true, message: 'get access token fail' })
  expect(await PostFormAPI('http://ic.localhost:4000/api/x', new FormData())).toBeUndefined()
  expect(asked).toEqual([])
})

test('parallel calls share one renewal of an old token', async () => {
  await SetAuthInfo(record(3600, 1801))
  const answers = await Promise.all([VelmoraHr.getDepartments(), VelmoraHr.getCompanyInfo(), GetAccessToken()])
  expect(answers[0]).toHaveProperty('data')
  expect(asked.filter(({ url }) => url.includes('connect/token'))).toHaveLength(1)
  expect((await GetAuthInfo())?.auth.created_time).toBe(Date.now())
})

test.each([
  ['half of its life', 1800, false],
  ['more than half', 1801, true],
  ['less than nothing: the clock was turned back', -3600, true],
])('a token after %s', (_, age, expected) => {
  expect(isTokenExpired(record(3600, age).auth)).toBe(expected)
})

test('a renewal brings the roles that somebody has by now', async () => {
  const old = record(3600, 1801)
  await SetAuthInfo({ ...old, userInfo: { ...old.userInfo!, role: ['former'] } })
  expect((await GetAccessToken())?.userInfo?.role).toEqual(old.userInfo?.role)
})

test('a renewal keeps the company that was chosen meanwhile', async () => {
  await SetAuthInfo(record(3600, 1801))
  const renewal = GetAccessToken()
  await StoreNewSubCompanyId(12)
  expect(await renewal).toMatchObject({ auth: { created_time: Date.now() }, userInfo: { subCompanyId: 12 } })
  expect(await GetAuthInfo()).toBe(await renewal)
})

test('a refused renewal ends the session, a lost connection does not', async () => {
  const ended = jest.fn()
  const stop = sessionEnded.add(ended)
  const old = record(3600, 1801)
  await SetAuthInfo(old)
  setMood('connection lost', 'accounts/connect/token')
  expect(await GetAccessToken()).toBe(old)
  setMood('usual', 'accounts/connect/token')
  tokens.revoke(old.auth.refresh_token)
  expect(await GetAccessToken()).toBeNull()
  expect(ended).toHaveBeenCalledTimes(1)
  stop()
})

test('a token that has run out is not sent, since its refusal would end the session', async () => {
  await SetAuthInfo(record(3600, 3601))
  setMood('connection lost', 'accounts/connect/token')
  // Nothing has gone out, so nobody hears that it may have arrived.
  await expect(VelmoraHr.getDepartments()).rejects.toMatchObject({ message: failureTexts.offline, status: 500 })
  setMood('server error', 'accounts/connect/token')
  await expect(VelmoraHr.getDepartments()).rejects.toThrow()
  expect(asked.map(({ url }) => url)).toEqual(Array(2).fill(expect.stringContaining('connect/token')))
  setMood('usual', 'accounts/connect/token')
  expect(await VelmoraHr.getDepartments()).toHaveProperty('data')
})

test('without a refresh token the access token serves for all its life', async () => {
  const old = record(3600, 1801)
  await SetAuthInfo({ ...old, auth: { ...old.auth, refresh_token: undefined } })
  expect(await VelmoraHr.getDepartments()).toHaveProperty('data')
  expect(asked).toHaveLength(1)
})

test('the address that was checked is the one that is sent', async () => {
  await SetAuthInfo(record())
  const sent = jest.fn(async (_address: unknown) => Response.json({}))
  global.fetch = sent
  await CallApi('http://hr.localhost:4000\\@example.com/')
  expect(sent.mock.calls[0]![0]).toMatch('http://hr.localhost:4000/@example.com/?')
})

test('a late refusal of an earlier token leaves the new record alone', async () => {
  const old = record()
  const fresh = record(7200)
  await SetAuthInfo(fresh)
  await ClearAuthInfo(old.auth.access_token)
  expect(await GetAuthInfo()).toBe(fresh)
})

test.each([
  ['https://example.com/api/x', false, false],
  ['http://localhost.evil.example:4000/x', false, false],
  ['http://evil-localhost:4000/x', false, false],
  ['https://hr.localhost:4000/x', false, false],
  ['http://someone@hr.localhost:4000/x', false, false],
  ['http://hr.localhost:4000/x', true, true],
])('%s: token %s, key %s', async (url, token, key) => {
  await SetAuthInfo(record())
  global.fetch = async (address, init) => {
    asked.push(new Request(String(address).replace('someone@', ''), init))
    return Response.json({})
  }
  await CallApi(url)
  expect([asked[0]!.headers.has('Authorization'), asked[0]!.url.includes('_hid=')]).toEqual([token, key])
})

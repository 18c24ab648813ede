import { redirectUri } from '@/core/device/security/signInPage'
import { ServiceFailure } from '@/core/load/result'
import { settings } from '@/core/settings'
import { answerRequest, type Mood, setMood, startAfresh } from '../../../sandbox'
import { personBy } from '../../../sandbox/company'
import { tokens } from '../../../sandbox/identity/tokens'
import { refreshToken } from './identity'
import { clearAuthInfoStore, GetAuthInfo, HandleAuth, RegisterAuth } from './session'

const [an, withoutEmail] = [personBy(200000000101)!, personBy(200000000107)!]

beforeEach(() => {
  startAfresh()
  clearAuthInfoStore()
  localStorage.clear()
  global.fetch = async (url, init) => answerRequest(new Request(url, init))
})

/** What the sign-in page gives when that person is chosen there. */
const codeFor = async (person: typeof an) => {
  const ask = new URLSearchParams({ person: String(person.zeniId), redirect_uri: redirectUri() })
  const answer = await answerRequest(new Request(`http://accounts.${settings.authority}/choose?${ask}`))
  return new URL(answer.headers.get('Location')!).searchParams.get('code')!
}

test('a code becomes the stored record', async () => {
  const record = await HandleAuth(await codeFor(an))
  expect(record).toMatchObject({ auth: { created_time: Date.now() }, userInfo: { sub: String(an.zeniId) } })
  expect(await GetAuthInfo()).toBe(record)
})

test('who signs in on a device without room is in, until the application ends', async () => {
  const code = await codeFor(an)
  jest.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('full')
  })
  expect(await HandleAuth(code)).toBe(await GetAuthInfo())
})

test('a refresh token becomes the stored record', async () => {
  expect(await RegisterAuth(tokens.make(an, 60))).toMatchObject({ userInfo: { email: an.email } })
  expect(await RegisterAuth(tokens.make(withoutEmail, 60))).toBeNull()
  expect(await GetAuthInfo()).toMatchObject({ userInfo: { email: an.email } })
  await expect(RegisterAuth('spent')).rejects.toThrow()
})

const noUser = 'Lấy thông tin người dùng không thành công. Vui lòng đăng nhập lại'
test.each<[string, Mood, string]>([
  ['connect/token', 'usual', 'Không tìm thấy dữ liệu đăng nhập'],
  ['connect/token', 'signed out', 'Lỗi hệ thống. Vui lòng thử lại!'],
  ['connect/token', 'not JSON', 'Lỗi hệ thống. Vui lòng thử lại!!'],
  ['connect/userinfo', 'signed out', `${noUser}!`],
  ['connect/userinfo', 'connection lost', `${noUser}.`],
])('when %s answers "%s", nothing is stored and the user learns why', async (endpoint, mood, message) => {
  const code = endpoint === 'connect/token' ? 'wrong' : await codeFor(an)
  setMood(mood, `accounts/${endpoint}`)
  await expect(HandleAuth(code)).rejects.toThrow(new ServiceFailure(message))
  expect(await GetAuthInfo()).toBeNull()
})

test('a person without e-mail is nobody', async () => {
  await expect(HandleAuth(await codeFor(withoutEmail))).rejects.toThrow(`${noUser}!`)
})

test('a refresh that fails otherwise is thrown', async () => {
  global.fetch = async () => new Response('', { status: 401 })
  await expect(refreshToken('x')).rejects.toThrow('Error When Refresh Token Status 401')
})

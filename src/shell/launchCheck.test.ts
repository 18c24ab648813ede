import { GetAuthInfo, SetAuthInfo } from '@/services/identity/session'
import { store } from '@/store'
import { type Mood, setMood } from '../../sandbox'
import { personNamed, recordOf } from '../../tests/people'
import { callAs } from '../../tests/services'
import { applyCompanyInfo, checkLoginInfo } from './launchCheck'

const again = 'Không lấy được thông tin người dùng. Vui lòng đăng nhập lại.'

test.each<[Mood, string, boolean]>([
  ['refused', again, false],
  ['signed out', again, false],
  ['server error', again, true],
  ['not JSON', 'Có lỗi xảy ra. Vui lòng thử lại.', true],
  ['connection lost', 'Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.', true],
])('an employee record that is "%s" stops the launch', async (mood, message, canRetry) => {
  await callAs('An')
  setMood(mood, 'hr/employee/getColleague')
  expect(await checkLoginInfo(await GetAuthInfo())).toEqual({ type: 'failed', message, canRetry })
})

test('a launch whose token has run out can be tried again until there is a new one', async () => {
  await callAs('An')
  const stored = (await GetAuthInfo())!
  const old = { ...stored, auth: { ...stored.auth, created_time: 0 } }
  await SetAuthInfo(old)
  setMood('server error', 'accounts/connect/token')
  expect(await checkLoginInfo(old)).toMatchObject({ type: 'failed', canRetry: true })
  setMood('usual', 'accounts/connect/token')
  expect(await checkLoginInfo(old)).toEqual({ type: 'ready' })
  expect(store.getState().app.authVelmora?.auth.created_time).toBe(Date.now())
})

test('a session that ends with the question about the company stops the launch too', async () => {
  await callAs('An')
  setMood('signed out', 'hr/company/getCompanyInfo')
  expect(await checkLoginInfo(await GetAuthInfo())).toEqual({ type: 'failed', message: again, canRetry: false })
})

test('an account that is not acceptable goes no further', async () => {
  await callAs('Yến')
  expect(await checkLoginInfo(await GetAuthInfo())).toEqual({ type: 'wrongAccount' })
})

test('the company in use is known, although the identity service names another', async () => {
  await callAs('Khang')
  const khang = personNamed('Khang')
  const record = recordOf(khang)
  khang.selectedCompany = 12
  await SetAuthInfo(record)
  expect(await checkLoginInfo(record)).toEqual({ type: 'ready' })
  expect((await GetAuthInfo())?.userInfo?.subCompanyId).toBe(12)
  expect(store.getState().app.authVelmora?.userInfo?.subCompanyId).toBe(12)
})

test('the companies may stand in `data`, as what other operations answer', async () => {
  await callAs('An')
  const record = (await GetAuthInfo())!
  const data = { companies: [{ id: 5, name: 'Năm' }], selectingCompanyId: '5', roles: ['here'] }
  applyCompanyInfo(record, { data } as object)
  const { companyInfo, authVelmora } = store.getState().app
  expect(companyInfo?.name).toBe('Năm')
  expect(authVelmora?.userInfo?.role).toContain('here')
})

test('a single role that comes as a text is a role like any other', async () => {
  await callAs('Dũng')
  const record = await GetAuthInfo()
  expect(record?.userInfo?.role).toBe('admin')
  expect(await checkLoginInfo(record)).toEqual({ type: 'ready' })
  expect(store.getState().app.authVelmora?.userInfo?.role).toContain('admin')
})

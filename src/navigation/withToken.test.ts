import { SetAuthInfo } from '../services/session'
import { exportedFile } from './exportedFile'
import { withToken } from './withToken'

beforeAll(() =>
  SetAuthInfo({
    auth: { access_token: 'a+b', refresh_token: '', expires_in: 60, created_time: Date.now() },
    userInfo: null,
  }),
)

const token = 'access_token=a%2Bb'

test.each([
  ['http://eform.localhost:4000/forms', `http://eform.localhost:4000/forms?${token}`],
  ['http://eform.localhost:4000/forms?page=1#top', `http://eform.localhost:4000/forms?page=1&${token}#top`],
  [
    'http://tasks.localhost:4000/task/me?a=1&b=ô#x',
    `http://tasks.localhost:4000/mobile/redirect?url=http://tasks.localhost:4000/task/me?a=1&b=%C3%B4%23x&${token}`,
  ],
  // Strangers, however much they look like us.
  ['https://example.com/?next=hr.localhost:4000', 'https://example.com/?next=hr.localhost:4000'],
  ['http://localhost:4000.example.com/', 'http://localhost:4000.example.com/'],
  ['http://hr.localhost:4000@example.com/', 'http://hr.localhost:4000@example.com/'],
  ['/forms', '/forms'],
])('%s opens as %s', async (link, address) => {
  expect(await withToken(link)).toBe(address)
})

const file = 'https://tmp.example.com/a b.xlsx'
test.each([
  ['http://tasks.localhost:4000/tasks_v2', undefined],
  [
    `http://tasks.localhost:4000/scm?fileError=false&fileUrl=${file}&fileName=a b.xlsx`,
    { address: file, name: 'a b.xlsx' },
  ],
  [
    `http://tasks.localhost:4000/task/me?tab=1&fileError=false&fileUrl=${encodeURIComponent(file)}`,
    { address: file, name: undefined },
  ],
  [
    'http://tasks.localhost:4000/call/api/download/tfexTicket?a=1&b=2#browser',
    { address: `http://tasks.localhost:4000/call/api/download/tfexTicket?a=1&b=2&${token}` },
  ],
  ['http://tmp.localhost:4000/call/api/download?a=1', { address: 'http://tmp.localhost:4000/call/api/download?a=1' }],
  ['https://example.com/call/api/download?a=1', { address: 'https://example.com/call/api/download?a=1' }],
])('the exported file of %s', async (link, expected) => {
  expect(await exportedFile(link)).toEqual(expected)
})

import { SetAuthInfo } from '@/services/identity/session'
import { exportedFile } from './exportedFile'
import { withToken } from './withToken'

beforeAll(() =>
  SetAuthInfo({
    auth: { access_token: 'a+b', refresh_token: '', expires_in: 60, created_time: Date.now() },
    userInfo: null,
  }),
)

const token = 'access_token=a%2Bb'
const tasks = 'http://tasks.localhost:4000'

test.each([
  ['http://eform.localhost:4000/forms', `http://eform.localhost:4000/forms?${token}`],
  ['http://eform.localhost:4000/forms?page=1#top', `http://eform.localhost:4000/forms?page=1&${token}#top`],
  [
    'http://tasks.localhost:4000/task/me?a=1&b=ô#x',
    `http://tasks.localhost:4000/mobile/redirect?url=http://tasks.localhost:4000/task/me?a=1&b=%25C3%25B4%23x&${token}`,
  ],
  [
    `${tasks}/task?a=1&URL=//example.com`,
    `${tasks}/mobile/redirect?url=${tasks}/task?a=1%26URL=//example.com&${token}`,
  ],
  [
    `${tasks}/task?a=1;url=//example.com`,
    `${tasks}/mobile/redirect?url=${tasks}/task?a=1%3Burl=//example.com&${token}`,
  ],
  ['http://hr.localhost:4000/ph%C3%A9p;', 'http://hr.localhost:4000/ph%C3%A9p;'],
  ['http://hr.localhost:4000/ph%C3%A9p', `http://hr.localhost:4000/ph%C3%A9p?${token}`],
  ['http://localhost:4000/dashboard/salary', `http://localhost:4000/dashboard/salary?${token}`],
  // Read as it came, its host would be the stranger's for some programs.
  ['http://hr.localhost:4000\\@example.com/', `http://hr.localhost:4000/@example.com/?${token}`],
  // Whoever wrote these would have others work in their name.
  ['http://hr.localhost:4000/forms?access_token=x&page=1', `http://hr.localhost:4000/forms?page=1&${token}`],
  [
    'http://hr.localhost:4000/forms?page=1;%41ccess_token=x#access_token=x',
    `http://hr.localhost:4000/forms?page=1&${token}`,
  ],
  [`${tasks}/task?access_token=x`, `${tasks}/mobile/redirect?url=${tasks}/task&${token}`],
  [
    `${tasks}/mobile/redirect?url=${encodeURIComponent(`${tasks}/task?access_token=x&a=1`)}&access_token=x`,
    `${tasks}/mobile/redirect?url=${encodeURIComponent(`${tasks}/task?a=1`)}`,
  ],
  ['https://example.com/?access_token=x', 'https://example.com/?access_token=x'],
  // Strangers, however much they look like us.
  ['https://example.com/?next=hr.localhost:4000', 'https://example.com/?next=hr.localhost:4000'],
  ['http://localhost:4000.example.com/', 'http://localhost:4000.example.com/'],
  ['http://hr.localhost:4000@example.com/', 'http://hr.localhost:4000@example.com/'],
  ['/forms', '/forms'],
])('%s opens as %s', async (link, address) => {
  expect(await withToken(link)).toBe(address)
})

test.each([
  'http://static.localhost:4000/a.html',
  'http://tmp.localhost:4000/a.html',
  'http://static.localhost:4000/call/api/download/a.html',
  'http://files.hr.localhost:4000/a.html',
  'http://ic.localhost:4000/api/binary/5/1',
  'http://ic.localhost:4000/call/im_api/file/5?call/api/download',
  'http://ic.localhost:4000//%41pi/binary/5/1',
  'http://ic.localhost:4000/%2561pi/binary/5/1',
  'http://tasks.localhost:4000/mobile;x/redirect?url=https://example.com',
  'http://ic.localhost:4000/forum/../api/binary/5/1',
  'http://ic.localhost:4000/forum/..%2Fapi/binary/5/1',
  'http://ic.localhost:4000/call/api/download/..%5C..%5Cim_api/file/5',
  'http://tasks.localhost:4000/mobile/redirect?url=https://example.com',
  'http://example.com@hr.localhost:4000/',
])('%s, where somebody else could read it, gets no token', async link => {
  expect(await withToken(link)).toBe(link)
  expect(await exportedFile(`${tasks}/deploy?fileError=false&fileUrl=${link}`, 19)).toEqual({ address: link })
})

const file = 'https://tmp.example.com/Phieu%20%231.xlsx?sig=a%2Bb%3D'
const download = `${tasks}/call/api/download/tfexTicket?a=1`
const ready = 'fileError=false&fileUrl='
test.each([
  [5, `${tasks}/tasks_v2`, undefined],
  [16, `${tasks}/scm?${ready}${file}&fileName=a b.xlsx`, { address: file, name: 'a b.xlsx' }],
  [5, `${tasks}/task/me?tab=1&${ready}${encodeURIComponent(file)}`, { address: file }],
  [19, `${tasks}/deploy?${ready}${download}`, { address: `${download}&${token}` }],
  [10, `${download}&b=2#browser`, { address: `${download}&b=2&${token}` }],
  [22, 'http://tmp.localhost:4000/call/api/download', { address: 'http://tmp.localhost:4000/call/api/download' }],
  [22, 'https://example.com/call/api/download', { address: 'https://example.com/call/api/download' }],
  // Other modules have no exports, and a link within a text has no module.
  [12, `http://ic.localhost:4000/forum/5?${ready}https://example.com/login`, undefined],
  [12, 'http://ic.localhost:4000/forum/5?form_export_result_id=1', undefined],
  [undefined, `${tasks}/scm?${ready}https://example.com/login`, undefined],
])('the exported file of module %s at %s', async (module, link, expected) => {
  expect(await exportedFile(link, module)).toEqual(expected)
})

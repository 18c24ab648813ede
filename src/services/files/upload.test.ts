import { forgetPerson } from '@/core/forget'
import { failureText } from '@/core/load/result'
import { answerRequest, setMood, startAfresh } from '../../../sandbox'
import { personBy } from '../../../sandbox/company'
import { identityOf, tokens } from '../../../sandbox/identity/tokens'
import { personNamed, recordOf } from '../../../tests/people'
import { ClearAuthInfo, SetAuthInfo } from '../identity/session'
import { uploadAttach, uploadOrFail } from './upload'
import '../transport/callApi'

const an = personBy(200000000101)!
const stored = { name: 'cũ.pdf', url: 'http://static.localhost:4000/files/1/cu.pdf' }
const picked = () => [
  { uri: 'blob:plan', typeFile: 'document', name: 'Kế hoạch.v2.pdf', size: 18 },
  stored,
  { uri: 'blob:film', mediaType: 'video', fileName: 'Phim.MP4' },
  { uri: 'blob:photo', filename: 'Ảnh.PNG' },
]
const read = async (url: string) => {
  const answer = await fetch(url)
  return [answer.headers.get('Content-Type'), await answer.text()]
}

beforeEach(async () => {
  startAfresh()
  global.fetch = async (url, init) =>
    String(url).startsWith('blob:') ? new Response(`bytes of ${url}`) : answerRequest(new Request(url, init))
  const auth = { access_token: tokens.make(an, 3600), refresh_token: '', expires_in: 3600, created_time: Date.now() }
  await SetAuthInfo({ auth, userInfo: identityOf(an) })
})

test('stored files come back first, then photos, then what went to an address', async () => {
  const files = await uploadOrFail(picked(), true)
  expect(files).toEqual([
    stored,
    { name: 'anh_png.png', url: expect.any(String), size: 19, ext: 'png' },
    { name: 'Kế hoạch.v2.pdf', url: expect.any(String), size: 18, ext: 'pdf' },
    { name: 'phim_mp4.mp4', url: expect.any(String), ext: 'mp4' },
  ])
  expect(await read(files[1]!.url)).toEqual(['image/png', 'bytes of blob:photo'])
  expect((await read(files[2]!.url))[1]).toBe('bytes of blob:plan')
})

test('after a failure the next try sends only what has not arrived', async () => {
  const answer = global.fetch
  const files = picked()
  const sent: string[] = []
  let isBroken = true
  global.fetch = async (url, init) => {
    const file = init?.body instanceof FormData ? (init.body.get('files') as File).name : undefined
    if (file && isBroken) throw new TypeError('Failed to fetch')
    if (file || init?.method === 'PUT') sent.push(file ?? 'bytes')
    return answer(url, init)
  }
  await expect(uploadOrFail(files)).rejects.toThrow()
  await new Promise(setImmediate)
  expect(sent).toEqual(['bytes', 'bytes'])
  isBroken = false
  expect(await uploadOrFail(files)).toHaveLength(4)
  expect(sent).toEqual(['bytes', 'bytes', 'anh_png.png'])
})

test('a comment sends its video like a photo', async () => {
  expect(await uploadAttach(picked().slice(2, 3), false, false, false)).toEqual([
    { name: 'phim_mp4.mp4', url: expect.any(String), size: 18 },
  ])
})

test('a document keeps its name, though phones write it in a form as addresses do', async () => {
  const answer = global.fetch
  global.fetch = (url, init) => {
    if (!(init?.body instanceof FormData)) return answer(url, init)
    const body = new FormData()
    for (const file of init.body.getAll('files') as File[]) body.append('files', file, encodeURIComponent(file.name))
    return answer(url, { ...init, body })
  }
  const name = 'Sơ đồ image (1).png'
  expect(await uploadOrFail([{ uri: 'blob:plan', typeFile: 'document', name }])).toMatchObject([{ name }])
})

test.each([
  ['server error', 'ic/upload/postImage', 'Lỗi hệ thống, vui lòng thử lại sau!'],
  ['empty', 'ic/upload/postImage', 'Tải file lên thất bại. Vui lòng thử lại.'],
  ['connection lost', 'ic/upload/getUrl', 'Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.'],
  ['refused', 'files', 'Tải file lên thất bại. Vui lòng thử lại.'],
] as const)('%s at %s costs those files alone, or stops the saving', async (mood, where, text) => {
  setMood(mood, where === 'files' ? 'static/files' : where)
  const names = (await uploadAttach(picked())).map(file => file.name)
  const isPhoto = where === 'ic/upload/postImage'
  expect(names).toEqual(['cũ.pdf', ...(isPhoto ? ['Kế hoạch.v2.pdf', 'phim_mp4.mp4'] : ['anh_png.png'])])
  expect(await uploadOrFail(picked()).catch(failureText)).toBe(text)
})

const signIn = (name: string) => SetAuthInfo(recordOf(personNamed(name)))

/** Long enough for every answer of the sandbox. */
const aWhile = async () => {
  for (let turn = 0; turn < 50; turn++) await new Promise(setImmediate)
  return 'nothing'
}

test.each([
  ['nobody else comes', 'the next step', () => {}],
  ['An has to sign in again', 'the next step', () => ClearAuthInfo().then(() => signIn('An'))],
  ['Bình signs in', 'nothing', () => ClearAuthInfo().then(() => signIn('Bình'))],
  ['An goes to another company', 'nothing', forgetPerson],
])('a file is on its way when %s: then follows %s', async (_, expected, happen) => {
  const answer = global.fetch
  global.fetch = async (url, init) => {
    if (init?.method === 'PUT') await happen()
    return answer(url, init)
  }
  const sending = uploadOrFail(picked().slice(0, 1)).then(() => 'the next step')
  expect(await Promise.race([sending, aWhile()])).toBe(expected)
})

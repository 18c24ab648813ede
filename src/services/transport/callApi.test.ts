import { answerOf, failureTexts, isLost } from '@/core/load/result'
import { personNamed, recordOf } from '../../../tests/people'
import { beginAfresh } from '../../../tests/services'
import { VelmoraHr } from '../hr'
import { SetAuthInfo } from '../identity/session'

test.each([
  [400, { message: 'Phiếu đã đóng' }, 'Phiếu đã đóng'],
  [409, { error: false, data: {}, message: 'Trùng phiếu' }, 'Trùng phiếu'],
  [404, 'Not found', failureTexts.usual],
  [503, null, failureTexts.usual],
  [413, undefined, failureTexts.usual],
])('status %i with %j is a failure', async (status, body, text) => {
  await beginAfresh()
  await SetAuthInfo(recordOf(personNamed('An')))
  global.fetch = async () => new Response(JSON.stringify(body), { status })
  await expect(VelmoraHr.getDepartments().then(answerOf)).rejects.toThrow(text)
})

test.each([502, 504])('a gateway that gave up waiting (%i): the service may have done it', async status => {
  await beginAfresh()
  await SetAuthInfo(recordOf(personNamed('An')))
  global.fetch = async () => Response.json({ message: 'upstream timed out' }, { status })
  await expect(VelmoraHr.getDepartments().catch(isLost)).resolves.toBe(true)
})

test('a connection that breaks off within the answer: the service has done it', async () => {
  await beginAfresh()
  await SetAuthInfo(recordOf(personNamed('An')))
  const text = async () => {
    throw new Error('java.net.SocketException: Software caused connection abort')
  }
  global.fetch = async () => Object.assign(new Response('{}'), { text, json: text })
  await expect(VelmoraHr.getDepartments().catch(isLost)).resolves.toBe(true)
})

test('a service that never answers keeps nobody waiting for ever', async () => {
  await beginAfresh()
  await SetAuthInfo(recordOf(personNamed('An')))
  global.fetch = () => new Promise(() => {})
  const asked = VelmoraHr.getDepartments().catch(isLost)
  await jest.advanceTimersByTimeAsync(60_000)
  await expect(asked).resolves.toBe(true)
})

test('identity papers and signatures stay out of the cache on the disk', async () => {
  await beginAfresh()
  await SetAuthInfo(recordOf(personNamed('An')))
  const caching: unknown[] = []
  global.fetch = async (_, asked) => {
    caching.push(asked?.cache)
    return new Response('{}')
  }
  await VelmoraHr.getDetailProfile()
  await VelmoraHr.getSignatureInformation()
  await VelmoraHr.getDetailSignature(1)
  await VelmoraHr.getDepartments()
  expect(caching).toEqual(['no-store', 'no-store', 'no-store', undefined])
})

/*
 * Tests the services as `ApiRegistry` hands them out: which host a prefix leads to, what a request
 * carries, how a form is approved and how recognised text is read. Most tests look at the requests
 * collected in `asked` or at the answers of a replaced `fetch`.
 */
import { prefixProtocol } from '@/services/prefixProtocol'
import { asked, callAs } from '../../../tests/services'
import { ApiRegistry } from './apiRegistry'
import { ApiRegistryLib } from './apiRegistryLib'

const { VelmoraEform, VelmoraTavro, GoogleApi } = ApiRegistry

// Whole prefixes count: "kym_ap" leads to accounts, but "kym_api" is unknown and falls to bpm.
// "constructor" exists on every plain object, so a bare lookup in one would find a function
// instead of the fallback.
test.each([
  ['hr_api', 'hr'],
  ['im_api', 'ic'],
  ['kym_ap', 'accounts'],
  ['kym_api', 'bpm'],
  ['constructor', 'bpm'],
  ['', 'bpm'],
  [undefined, 'bpm'],
])('the prefix %p leads to %s', (prefix, service) => {
  expect(prefixProtocol(prefix)).toBe(`http://${service}.localhost:4000/api`)
})

const key = '_hid=[A-Za-z0-9+/=]+'
// The expected addresses are used as patterns, hence the escaped question marks. A full address is
// taken as it is, and a foreign host gets no `_hid`. The GET has no body although one is passed.
test.each([
  ['GET', 'ef_api', '/forms/x', `http://eform.localhost:4000/api/forms/x\\?${key}`, ''],
  ['POST', null, 'http://hr.localhost:4000/api/x?a=1', `http://hr.localhost:4000/api/x\\?a=1&${key}`, '{"b":2}'],
  ['POST', null, 'https://example.com/x', 'https://example.com/x', '{"b":2}'],
])('a data source: %s %s %s', async (method, prefix, path, address, body) => {
  await callAs('An')
  // Building a `Request` lets the test read the address, body and headers as they would be sent.
  global.fetch = async (url, init) => {
    asked.push(new Request(url, init))
    return Response.json({})
  }
  const headers = [
    { name: 'X-Quorvane-Tavro-Id', value: '7' },
    { name: 'accept', value: 'text/plain' },
  ]
  await VelmoraTavro.api_call_common(method, { b: 2 }, prefix, path, headers)
  const [request] = asked
  expect(request!.url).toMatch(new RegExp(`^${address}$`))
  expect(await request!.text()).toBe(body)
  expect(request!.headers.get('X-Quorvane-Tavro-Id')).toBe('7')
  expect(request!.headers.get('Accept')).toBe('text/plain')
  // Only the foreign host must go without the sign-in header.
  expect(request!.headers.has('Authorization')).toBe(!address.includes('example'))
})

test('a form is found in its list, opened and approved once', async () => {
  await callAs('Hà')
  // The extra filter goes into the address as written, so it brings its own "&".
  const list = await VelmoraEform.getDataList('waiting_approve', 1, '', '', '&status=2', '')
  const id = list && !list.error ? list.data.data[0]!.id : ''
  expect(asked[0]!.url).toContain('/api/forms/waiting_approve?page=1&page_size=20&fromDate=&toDate=&status=2&_hid=')
  expect(await VelmoraEform.get_detail_eform(id)).toMatchObject({ data: { id, currentActionData: { type: 1 } } })
  const decision = { actionIndex: 0, roundIndex: 0 }
  expect(await VelmoraEform.approved(id, 'a-b', decision)).toEqual({ data: true })
  // The same decision again must be refused, so the order of these two calls matters.
  expect(await VelmoraEform.approved(id, 'a-b', decision)).toMatchObject({ error: true })
  await VelmoraEform.getDataList_Search('created_by_me', 1)
  // Without filters their place stays empty, which leaves two "&" in a row.
  expect(asked.at(-1)!.url).toMatch(/page_size=20&&_hid=/)
})

// The annotation of the first response is returned whole; an answer without responses gives null.
test.each([
  [{ responses: [{ fullTextAnnotation: { text: 'CĂN CƯỚC', pages: [] } }] }, { text: 'CĂN CƯỚC', pages: [] }],
  [{ error: { code: 403 } }, null],
])('text recognition of %j', async (answer, result) => {
  global.fetch = async () => Response.json(answer)
  expect(await GoogleApi.callGoogleVisionAsync('AAAA')).toEqual(result)
})

test('one name means two things', () => {
  // Here the name means the comment service, in `ApiRegistry` the builders of requests.
  expect(ApiRegistryLib.GraphQLQuery).toBe(ApiRegistry.VelmoraGraphQL)
  expect(ApiRegistry.GraphQLQuery.countComment('t')).toHaveProperty('query')
})

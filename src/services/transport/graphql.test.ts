import { type Mood, setMood } from '../../../sandbox'
import { asked, callAs } from '../../../tests/services'
import { VelmoraGraphQL } from '../comment'
import { VelmoraTask } from '../tasks'
import { GetClientHQL, GetGraphQlNoCache } from './callApi'
import { graphqlAddress } from './graphql'
import { GraphQLQuery } from './graphqlQuery'
import { rootOf } from './graphqlResult'

beforeEach(() => callAs('An'))

test('a request declares the arguments that are given, and no others', () => {
  const { query, variables } = VelmoraTask.getTFTicketsPaging.request({ page: 1, status: '2', query: 'a "b"' })
  const [head, rest] = query!.split(' { ')
  expect(head).toBe(
    'query($status: String, $query: String, $page: Int, $page_size: Int, $managementDepartmentIds: [Int!])',
  )
  expect(rest).toMatch(/^getTFTicketsPaging\(status: \$status, query: \$query, page: \$page, /)
  expect(variables).toEqual({ status: '2', query: 'a "b"', page: 1, page_size: 10, managementDepartmentIds: [] })
  expect(VelmoraTask.getAllTFCategory.request().query).toMatch(/^query \{ getAllTFCategory \{ /)
})

test.each([
  ['departments of tickets', VelmoraTask.getTicketDepart.request(1, null), { type: 6, status: '' }],
  ['departments as a document', GraphQLQuery.getTicketDepart(1, null), { type: null }],
  [
    'units as a document',
    GraphQLQuery.getUnitLevel(1, 6, true),
    { isMergeGroup: true, isConfigIOT: false, status: null },
  ],
  [
    'replies as a document',
    GraphQLQuery.getRepliesComment('t', 'c', 1),
    { preview: 50, page_size: 50, isGetDelete: false },
  ],
  ['a count as a document', GraphQLQuery.countComment('t'), { token: 't', isGetDelete: false }],
])('%s fill what is not given', (_, request, variables) => {
  expect(request.variables).toMatchObject(variables)
})

const offline = expect.any(TypeError)
const signedOut = expect.objectContaining({ status: 401 })
const broken = expect.objectContaining({ status: 500 })
const refused = expect.objectContaining({ error: true, graphQLErrors: [] })
const ticket = { name: 'x', type: 6, idUser: 1 }

test.each<[Mood, Record<'read' | 'change' | 'comment' | 'replies' | 'request' | 'create', unknown>]>([
  ['server error', { read: broken, change: false, comment: false, replies: broken, request: false, create: refused }],
  [
    'connection lost',
    { read: offline, change: offline, comment: offline, replies: offline, request: offline, create: offline },
  ],
  [
    'signed out',
    { read: signedOut, change: undefined, comment: undefined, replies: signedOut, request: undefined, create: refused },
  ],
])('operations when %s', async (mood, expected) => {
  setMood(mood, 'tasks/graphql')
  const caught = (failure: unknown) => failure
  expect({
    read: await VelmoraTask.getTaskById('6001').catch(caught),
    change: await VelmoraTask.changeTicketStatus('6001', 1).catch(caught),
    comment: await VelmoraGraphQL.countComment('ticket-1').catch(caught),
    replies: await VelmoraGraphQL.getRepliesComment('ticket-1', 'c', 1).catch(caught),
    request: await VelmoraTask.getTFTicket('request-1').catch(caught),
    create: await VelmoraTask.createTast(ticket).catch(caught),
  }).toEqual(expected)
})

test('what the service refuses reaches each caller in its own form', async () => {
  const message = 'Bình luận không còn nữa.'
  const gone = { token: 'ticket-1', parentId: 'nobody', ref_Url: '', content: 'x', moduleName: 'task' }
  const request = GraphQLQuery.addNewReplyComment(gone)
  await expect(GetClientHQL(graphqlAddress()).mutate(request)).rejects.toMatchObject({ graphQLErrors: [{ message }] })
  const beside = { data: null, errors: [{ message }] }
  expect(await GetGraphQlNoCache(graphqlAddress()).mutate(request)).toMatchObject(beside)
  expect(await VelmoraGraphQL.addNewReplyComment(gone)).toMatchObject(beside)
  expect(await rootOf(VelmoraGraphQL.addNewReplyComment(gone))).toEqual({ error: true, message })
  expect(await VelmoraTask.getTFTicket('nothing')).toEqual({ error: true, message: [{ message: expect.any(String) }] })
  expect(await VelmoraTask.createTast({ ...ticket, name: ' ' })).toMatchObject({
    graphQLErrors: [{ message: expect.any(String) }],
  })
})

test('the token goes along, the request key does not', async () => {
  expect(await rootOf(VelmoraTask.getTaskById('6001'))).toMatchObject({ data: { id: '6001' } })
  expect(await rootOf(VelmoraTask.getTaskById('nothing'))).toEqual({ error: true })
  expect(asked[0]!.url).toBe('http://tasks.localhost:4000/api/graphql')
  expect(asked[0]!.headers.get('Authorization')).toMatch(/^Bearer /)
})

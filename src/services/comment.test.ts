import { callAs, changePerson } from '../../tests/services'
import { type CommentInput, reactionTo, VelmoraGraphQL } from './comment'
import { GraphQLQuery } from './transport/graphqlQuery'
import { rootOf } from './transport/graphqlResult'

const token = 'new-thread'
const input: CommentInput = { token, ref_Url: 'http://tasks.localhost:4000/x', content: '', moduleName: 'task' }
const file = { name: 'ảnh.jpg', url: 'http://static.localhost:4000/a.jpg', size: 12 }

test.each<[string, Partial<CommentInput>, object]>([
  ['without mentions', { tagged_Ids: [] }, { tagged_Ids: null, attachments: [] }],
  ['with a mention and a file', { tagged_Ids: [5], attachments: file }, { tagged_Ids: [5], attachments: [file] }],
  ['with a file that has no name', { attachments: { ...file, name: '' } }, { attachments: [] }],
  ['as an edit', { id: 'c1', tagged_Ids: [] }, { id: 'c1', tagged_Ids: [] }],
])('a comment %s', (_, given, sent) => {
  const { variables } = GraphQLQuery.addCommentNews({ ...input, ...given })
  expect(variables).toMatchObject({ comment: sent })
})

test('a thread is written, answered, liked and deleted', async () => {
  const an = await callAs('An')
  const content = '<p>Anh "Bình" \\ xem\nnhé</p>'
  const { data } = (await rootOf(VelmoraGraphQL.addCommentNews({ ...input, content }))) as { data: { id: string } }
  await changePerson('Bình')
  await VelmoraGraphQL.addNewReplyComment({ ...input, parentId: data.id, content: 'Đã xem' })
  const love = reactionTo('love', token, data.id)
  expect(await VelmoraGraphQL.actionComment(love)).toEqual({ data: { reactToComment: true } })

  const read = async () => rootOf(VelmoraGraphQL.getComment({ id: token }, 1))
  const shown = { content, created_By: { id: an.zeniId }, action_count: 1, action_users: [{ type: 'love' }] }
  const replies = { totalCount: 1, data: [{ content: 'Đã xem' }] }
  expect(await read()).toMatchObject({ data: { totalCount: 1, data: [{ ...shown, replies }] } })
  await VelmoraGraphQL.actionComment(love)
  expect(await read()).toMatchObject({ data: { data: [{ action_count: 0 }] } })

  expect(await rootOf(VelmoraGraphQL.deleteComment({ token, id: data.id }))).toMatchObject({ error: true })
  await changePerson('An')
  expect(await VelmoraGraphQL.deleteComment({ token, id: data.id })).toEqual({ data: { deleteComment: 2 } })
  expect(await read()).toMatchObject({ data: { totalCount: 0 } })
  expect(await rootOf(VelmoraGraphQL.countComment(token))).toMatchObject({ data: { countAllComment: 0 } })
})

import type { AttachmentItem } from './files/attachment.ts'
import { graphqlAddress, graphqlClient, mutation, query } from './transport/graphql.ts'
import { withErrors } from './transport/graphqlResult.ts'
import { gives } from './transport/operation.ts'

export type CommentAuthor = { id: number; name: string; avartar: string; email?: string }
export type CommentFile = { id?: string; name: string; url: string; size?: number; description?: string }

export type CommentRecord = {
  id: string
  content: string
  attachments: CommentFile[] | null
  /** Who reacted, and how: `type` is a name of `reactionCodes`. */
  action_users: (CommentAuthor & { type: string })[] | null
  action_count: number
  like_users: CommentAuthor[] | null
  like_count: number
  dislike_users: CommentAuthor[] | null
  dislike_count: number
  praise_users: CommentAuthor[] | null
  praise_count: number
  created_At: string
  created_By: CommentAuthor | null
  updated_At: string
  updated_By: CommentAuthor | null
  isDelete: boolean
  /** The newest reply and the number of all; replies have none of their own. */
  replies?: { totalCount: number; data: CommentRecord[] | null } | null
}

/** What every comment begins with. */
export const freshComment = (author: CommentAuthor, at: string) => ({
  attachments: [] as CommentFile[],
  action_users: [] as NonNullable<CommentRecord['action_users']>,
  action_count: 0,
  like_users: [] as CommentAuthor[],
  like_count: 0,
  dislike_users: [] as CommentAuthor[],
  dislike_count: 0,
  praise_users: [] as CommentAuthor[],
  praise_count: 0,
  created_At: at,
  created_By: author,
  updated_At: at,
  updated_By: author,
  isDelete: false,
})

export type CommentPage = {
  totalCount: number
  data: CommentRecord[] | null
  additionalInfo?: { key: string; value: string }[] | null
}
export type CommentCount = { token: string; countAllComment: number }

/** What a feature gives to write a comment on one of its items. */
export type CommentInput = {
  /** Names the item's thread. */
  token: string
  /** For a reply: the comment answered. */
  parentId?: string
  /** For an edit: the comment edited. */
  id?: string
  /** The item's web link, to which readers of the comment are led. */
  ref_Url: string
  /** HTML. */
  content: string
  moduleName: string
  /** The user ids mentioned. */
  tagged_Ids?: number[] | null
  /** We write one. Of a comment that has several from elsewhere, an edit gives all that stay. */
  attachments?: AttachmentItem | AttachmentItem[] | null
}

export const reactionCodes = { love: 1, angry: 2, like: 3, care: 4, haha: 5, wow: 6, sad: 7 } as const
export type Reaction = { token: string; commentId: string; type: number | null; isRemoveAction: boolean }

/** The reaction of that name. Without one, or with a name of the earlier scheme, the user's reaction is taken back. */
export const reactionTo = (name: string | null | undefined, token: string, commentId: string): Reaction => {
  const type = name && Object.hasOwn(reactionCodes, name) ? reactionCodes[name as keyof typeof reactionCodes] : null
  return { token, commentId, type, isRemoveAction: type === null }
}

const author = '{ id name avartar }'
const authorWithEmail = '{ id name email avartar }'
const fieldsOf = (file: string, writer: string) => `id content attachments { ${file} }
  action_users { id name email avartar type } action_count
  like_users ${authorWithEmail} like_count dislike_users ${authorWithEmail} dislike_count
  praise_users ${authorWithEmail} praise_count
  created_At updated_At created_By ${writer} updated_By ${writer} isDelete`

const written = (input: CommentInput) => {
  const { token, parentId, id, ref_Url, content, moduleName, tagged_Ids } = input
  // An edit keeps a picture that was stored without a name.
  const attachments = [input.attachments ?? []]
    .flat()
    .filter(file => file.name || (id && file.url))
    .map(({ name, url, size }) => ({ name, url, size }))
  // Only an edit says with an empty list that it mentions nobody.
  const tagged = id || tagged_Ids?.length ? tagged_Ids : null
  return { comment: { token, parentId, id, ref_Url, content, moduleName, tagged_Ids: tagged, attachments } }
}
/** A comment as it travels. */
export type SentComment = ReturnType<typeof written>['comment']
const writtenType = { comment: 'CommentInput!' }
const pageTypes = {
  token: 'String!',
  preview: 'Int',
  page_index: 'Int',
  page_size: 'Int',
  sortDescending: 'Boolean',
  isGetDelete: 'Boolean',
}

/** The comment service as it is; `VelmoraGraphQL` and `GraphQLQuery` ask it for pages of different sizes. */
export const commentOperations = {
  addCommentNews: mutation('createComment', writtenType, 'id content', written, gives<{ id: string; content: string }>),
  addNewReplyComment: mutation(
    'replyComment',
    writtenType,
    'id content',
    written,
    gives<{ id: string; content: string }>,
  ),
  updateComment: mutation('updateComment', writtenType, 'id content', written, gives<{ id: string; content: string }>),
  /** Answers how many comments went, the replies counted, or true; nothing went when it is 0 or false. */
  deleteComment: mutation(
    'deleteComment',
    writtenType,
    '',
    ({ token, id }: { token: string; id: string }) => ({ comment: { token, id } }),
    gives<number | boolean>,
  ),
  /** The same reaction a second time takes it back. */
  actionComment: mutation(
    'reactToComment',
    { token: 'String!', commentId: 'String!', type: 'Int', isRemoveAction: 'Boolean' },
    '',
    (reaction: Reaction) => reaction,
    gives<boolean>,
  ),
  countComment: query(
    'countCommentByToken',
    { token: 'String!', isGetDelete: 'Boolean' },
    'token countAllComment',
    (token: string, isGetDelete?: boolean) => ({ token, isGetDelete }),
    gives<CommentCount>,
  ),
  countCommentByTokens: query(
    'countCommentByTokens',
    { tokens: '[String]' },
    'token countAllComment',
    (tokens: string[] = []) => ({ tokens }),
    gives<CommentCount[]>,
  ),
  readThread: query(
    'comments',
    pageTypes,
    `additionalInfo { key value } totalCount data {
      ${fieldsOf('name url size', author)}
      replies(preview: 1, page_index: 1, page_size: 10, sortDescending: true, isGetDelete: $isGetDelete) {
        totalCount data { ${fieldsOf('id name url size', author)} }
      }
    }`,
    (
      token: string,
      page_index: number,
      preview: number,
      page_size: number,
      sortDescending = true,
      isGetDelete = false,
    ) => ({ token, page_index, preview, page_size, sortDescending, isGetDelete }),
    gives<CommentPage>,
  ),
  readReplies: query(
    'replied_comments',
    { ...pageTypes, commentId: 'String!' },
    `totalCount data { ${fieldsOf('name url size description', authorWithEmail)} }`,
    (
      token: string,
      commentId: string,
      page_index: number,
      preview: number,
      page_size: number,
      isGetDelete = false,
    ) => ({ token, commentId, page_index, preview, page_size, sortDescending: true, isGetDelete }),
    gives<CommentPage>,
  ),
}

const { addCommentNews, addNewReplyComment, updateComment, deleteComment, actionComment, countCommentByTokens } =
  commentOperations
const countComment = withErrors(commentOperations.countComment)
const readThread = withErrors(commentOperations.readThread)

/** Comment threads, ten comments a page. Errors of the service stand in `errors` beside the data. */
export const VelmoraGraphQL = {
  addCommentNews: withErrors(addCommentNews),
  addNewReplyComment: withErrors(addNewReplyComment),
  updateComment: withErrors(updateComment),
  deleteComment: withErrors(deleteComment),
  actionComment: withErrors(actionComment),
  countComment: (token: string) => countComment(token),
  countCommentByTokens: withErrors(countCommentByTokens),
  getComment: (thread: { id: string }, pageIndex: number, sortDescending?: boolean, isGetDelete?: boolean) =>
    readThread(thread.id, pageIndex, 10, 10, sortDescending, isGetDelete),
  /** The only one that raises a broken service and an ended session. */
  getRepliesComment: (token: string, commentId: string, pageIndex: number, isGetDelete?: boolean) =>
    graphqlClient(graphqlAddress(), false).query(
      commentOperations.readReplies.request(token, commentId, pageIndex, 1, 10, isGetDelete),
    ),
}

import { getAvatarDefault } from '../src/services/avatars.ts'
import { type CommentRecord, commentOperations, reactionCodes, type SentComment } from '../src/services/comment.ts'
import { collection, newId, pageOf } from './collection.ts'
import { type Person, people } from './company.ts'
import { answerGraphql } from './graphql.ts'
import { talkUnder, threads } from './ic/thread.ts'
import { Refusal } from './service.ts'
import { minutesAgo, now } from './time.ts'

type Stored = CommentRecord & { token: string; parentId?: string }

const authorOf = ({ zeniId, fullName, email = '' }: Person) => ({
  id: zeniId,
  name: fullName,
  email,
  avartar: getAvatarDefault(zeniId),
})

const make = (writer: Person, at: string, given: Pick<Stored, 'token' | 'parentId' | 'content'>): Stored => ({
  ...given,
  id: `c${newId()}`,
  attachments: [],
  action_users: [],
  action_count: 0,
  like_users: [],
  like_count: 0,
  dislike_users: [],
  dislike_count: 0,
  praise_users: [],
  praise_count: 0,
  created_At: at,
  created_By: authorOf(writer),
  updated_At: at,
  updated_By: authorOf(writer),
  isDelete: false,
})

/** A thread as people would have written it; a text that begins with "↳" answers the one before. */
const talk = (token: string, ...texts: string[]) => {
  let parentId: string | undefined
  return texts.map((text, i) => {
    const isReply = text.startsWith('↳')
    const comment = make(people.all()[(i * 3 + token.length) % 20]!, minutesAgo((texts.length - i) * 47), {
      token,
      parentId: isReply ? parentId : undefined,
      content: `<p>${text.replace('↳', '')}</p>`,
    })
    if (!isReply) parentId = comment.id
    return comment
  })
}

export const comments = collection<Stored>(() => [
  ...talk(
    'ticket-1',
    'Máy lạnh kêu to từ sáng nay, khách ngồi gần quầy phàn nàn nhiều.',
    '↳Em đã tắt máy số 2, chỉ để máy số 1 chạy.',
    '↳Cảm ơn em, kỹ thuật sẽ qua trước 14 giờ.',
    'Nhớ kiểm tra luôn máng nước, tuần trước có nhỏ giọt.',
  ),
  ...talk('request-1', 'Góp ý này hay, bên mình cũng đang gặp.', '↳Phòng Nhân sự đang xem, sẽ trả lời trong tuần.'),
  ...threads.all().flatMap(({ commentToken }, index) => talk(commentToken, ...talkUnder(index))),
])

const inThread = (token: string, withDeleted?: boolean) =>
  comments.all().filter(row => row.token === token && (withDeleted || !row.isDelete))
const repliesTo = (parentId: string) => (row: Stored) => row.parentId === parentId

const existing = (id: unknown) => {
  const comment = comments.find(id)
  if (!comment || comment.isDelete) throw new Refusal('Bình luận không còn nữa.')
  return comment
}

const write = ({ token, parentId, content, attachments }: SentComment, me: Person) => {
  if (parentId) existing(parentId)
  const { id } = comments.add({ ...make(me, now(), { token, parentId, content }), attachments })
  return { id, content }
}
answerGraphql(commentOperations.addCommentNews)(({ comment }, me) => write(comment, me))
answerGraphql(commentOperations.addNewReplyComment)(({ comment }, me) => write(comment, me))

answerGraphql(commentOperations.updateComment)(({ comment: { id, content, attachments } }, me) => {
  const comment = existing(id)
  comments.change(id, { content, attachments, updated_At: now(), updated_By: authorOf(me) })
  return { id: comment.id, content }
})

answerGraphql(commentOperations.deleteComment)(({ comment: { token, id } }, me) => {
  const gone = inThread(token).filter(row => row.id === id || row.parentId === id)
  for (const row of gone) comments.change(row.id, { isDelete: true, updated_At: now(), updated_By: authorOf(me) })
  return gone.length
})

answerGraphql(commentOperations.actionComment)(({ commentId, type, isRemoveAction }, me) => {
  const { action_users: before } = existing(commentId)
  const name = Object.keys(reactionCodes).find(key => reactionCodes[key as keyof typeof reactionCodes] === type)
  const others = before.filter(({ id }) => id !== me.zeniId)
  const isSame = before.some(reaction => reaction.id === me.zeniId && reaction.type === name)
  const action_users = !name || isRemoveAction || isSame ? others : [...others, { ...authorOf(me), type: name }]
  return !!comments.change(commentId, { action_users, action_count: action_users.length })
})

const count = (token: string, withDeleted?: boolean) => ({
  token,
  countAllComment: inThread(token, withDeleted).length,
})
answerGraphql(commentOperations.countComment)(({ token, isGetDelete }) => count(token, isGetDelete))
answerGraphql(commentOperations.countCommentByTokens)(({ tokens }) => tokens.map(token => count(token)))

const newestFirst = (rows: Stored[]) => rows.toSorted((a, b) => b.created_At.localeCompare(a.created_At))
const shown = ({ token: _, parentId, ...comment }: Stored): CommentRecord => comment

answerGraphql(commentOperations.readThread)(({ token, page_index, page_size, sortDescending, isGetDelete }) => {
  const rows = inThread(token, isGetDelete)
  const first = newestFirst(rows.filter(row => !row.parentId))
  const { data, totalCount } = pageOf(sortDescending ? first : first.reverse(), { page: page_index, page_size }).data
  const withReplies = data.map(row => {
    const replies = newestFirst(rows.filter(repliesTo(row.id)))
    return { ...shown(row), replies: { totalCount: replies.length, data: replies.slice(0, 1).map(shown) } }
  })
  return { additionalInfo: [], totalCount, data: withReplies }
})

answerGraphql(commentOperations.readReplies)(({ token, commentId, page_index, preview, page_size, isGetDelete }) => {
  const replies = newestFirst(inThread(token, isGetDelete).filter(repliesTo(commentId)))
  // A preview of one means nothing here; a larger one is how many rows the page may have.
  const size = preview > 1 ? Math.min(preview, page_size) : page_size
  const { data, totalCount } = pageOf(replies, { page: page_index, page_size: size }).data
  return { totalCount, data: data.map(shown) }
})

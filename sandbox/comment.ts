import { serviceOrigin } from '../src/core/hosts.ts'
import { getAvatarDefault } from '../src/services/avatars.ts'
import {
  type CommentRecord,
  commentOperations,
  freshComment,
  reactionCodes,
  type SentComment,
} from '../src/services/comment.ts'
import { collection, newId, pageOf } from './collection.ts'
import { longThread, sampleThreads } from './commentSeeds.ts'
import { type Person, people, samplePeople } from './company.ts'
import { answerGraphql } from './graphql.ts'
import { sampleTalks } from './ic/forum/threadSeeds.ts'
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
  ...freshComment(authorOf(writer), at),
})

/**
 * One comment of a sample thread. A text that begins with "↳" answers the comment before; "@Bình" mentions the sample
 * person of that given name, and `by` names one. `picture` is one of `files/pictures.ts`.
 */
export type Line =
  string | { text: string; by?: string; picture?: string; reactions?: string[]; isEdited?: boolean; isDelete?: boolean }

const called = (givenName?: string) => samplePeople().find(({ fullName }) => fullName.endsWith(` ${givenName}`))

const withMentions = (text: string) =>
  text.replace(/@(\p{L}+)/gu, (typed, givenName) => {
    const { zeniId, fullName } = called(givenName) ?? {}
    const profile = `${serviceOrigin('hr')}/colleague/profile/${zeniId}`
    return zeniId ? `<a data-id="${zeniId}" target="_blank" href="${profile}">${fullName}</a>` : typed
  })

function talk(token: string, lines: Line[]) {
  const everybody = people.all()
  let parentId: string | undefined
  return lines.map((line, i): Stored => {
    const {
      text,
      by,
      picture,
      reactions = [],
      isEdited,
      isDelete = false,
    } = typeof line === 'string' ? { text: line } : line
    const isReply = text.startsWith('↳')
    const minutes = (lines.length - i) * 47
    const comment = make(called(by) ?? everybody[(i * 3 + token.length) % 20]!, minutesAgo(minutes), {
      token,
      parentId: isReply ? parentId : undefined,
      content: `<p>${withMentions(text.replace('↳', ''))}</p>`,
    })
    const id = `${token}-${i + 1}`
    if (!isReply) parentId = id
    const url = `${serviceOrigin('static')}/pictures/${picture}.png`
    return {
      ...comment,
      id,
      attachments: picture ? [{ name: `${picture}.png`, url, size: 48_000 }] : [],
      action_users: reactions.map((type, n) => ({ ...authorOf(everybody[8 + ((i + n) % 50)]!), type })),
      action_count: reactions.length,
      updated_At: isEdited || isDelete ? minutesAgo(minutes - 20) : comment.created_At,
      isDelete,
    }
  })
}

const seeds: (() => Record<string, Line[]>)[] = []

/**
 * Gives sample items their threads, by token and the oldest comment first. The comments' ids are "<token>-1" and so on:
 * `seedThreads(() => ({ 'leave-7': ['Chị duyệt giúp em nhé @Hà', { by: 'Hà', text: '↳Đã duyệt.' }] }))`.
 */
export const seedThreads = (threads: () => Record<string, Line[]>) => void seeds.push(threads)

seedThreads(sampleThreads)
seedThreads(sampleTalks)

export const comments = collection<Stored>(() =>
  seeds.flatMap(seed => Object.entries(seed())).flatMap(([token, lines]) => talk(token, lines)),
)

function inThread(token: string, withDeleted?: boolean) {
  if (token === 'long-thread' && !comments.find(`${token}-1`)) comments.all().push(...talk(token, longThread()))
  return comments.all().filter(row => row.token === token && (withDeleted || !row.isDelete))
}
const repliesTo = (parentId: string) => (row: Stored) => row.parentId === parentId

const existing = (id: unknown) => {
  const comment = comments.find(id)
  if (!comment || comment.isDelete) throw new Refusal('Bình luận không còn nữa.')
  return comment
}

const own = (id: unknown, me: Person) => {
  const comment = existing(id)
  if (comment.created_By!.id !== me.zeniId) throw new Refusal('Chỉ người viết mới sửa hoặc xóa được bình luận.')
  return comment
}

const write = ({ token, parentId, content, attachments }: SentComment, me: Person) => {
  if (parentId) existing(parentId)
  if (!content && !attachments.length) throw new Refusal('Bình luận chưa có nội dung.')
  const { id } = comments.add({ ...make(me, now(), { token, parentId, content }), attachments })
  return { id, content }
}
answerGraphql(commentOperations.addCommentNews)(({ comment }, me) => write(comment, me))
answerGraphql(commentOperations.addNewReplyComment)(({ comment }, me) => write(comment, me))

answerGraphql(commentOperations.updateComment)(({ comment: { id, content, attachments } }, me) => {
  const comment = own(id, me)
  comments.change(id, { content, attachments, updated_At: now(), updated_By: authorOf(me) })
  return { id: comment.id, content }
})

answerGraphql(commentOperations.deleteComment)(({ comment: { token, id } }, me) => {
  // Those who lead also look after the forum.
  const moderators = token.startsWith('thread-') ? ['admin', 'hr_api.admin', 'manager'] : ['admin']
  if (me.roles.some(role => moderators.includes(role))) existing(id)
  else own(id, me)
  const gone = inThread(token).filter(row => row.id === id || row.parentId === id)
  for (const row of gone) comments.change(row.id, { isDelete: true, updated_At: now(), updated_By: authorOf(me) })
  return gone.length
})

answerGraphql(commentOperations.actionComment)(({ commentId, type, isRemoveAction }, me) => {
  const { action_users: before } = existing(commentId)
  const name = Object.keys(reactionCodes).find(key => reactionCodes[key as keyof typeof reactionCodes] === type)
  const others = before!.filter(({ id }) => id !== me.zeniId)
  const isSame = before!.some(reaction => reaction.id === me.zeniId && reaction.type === name)
  const action_users = !name || isRemoveAction || isSame ? others : [...others, { ...authorOf(me), type: name }]
  return !!comments.change(commentId, { action_users, action_count: action_users.length })
})

const count = (token: string, withDeleted?: boolean) => ({
  token,
  countAllComment: inThread(token, withDeleted).length,
})
answerGraphql(commentOperations.countComment)(({ token, isGetDelete }) => count(token, isGetDelete))
answerGraphql(commentOperations.countCommentByTokens)(({ tokens }) => tokens.map(token => count(token)))

// What was added last stands first, which decides between two of the same millisecond.
const newestFirst = (rows: Stored[]) => rows.toSorted((a, b) => b.created_At.localeCompare(a.created_At))

answerGraphql(commentOperations.readThread)(({ token, page_index, page_size, sortDescending, isGetDelete }) => {
  const rows = inThread(token, isGetDelete)
  const first = newestFirst(rows.filter(row => !row.parentId))
  const { data, totalCount } = pageOf(sortDescending ? first : first.reverse(), { page: page_index, page_size }).data
  const withReplies = data.map(row => {
    const replies = newestFirst(rows.filter(repliesTo(row.id)))
    return { ...row, replies: { totalCount: replies.length, data: replies.slice(0, 1) } }
  })
  return { additionalInfo: [], totalCount, data: withReplies }
})

answerGraphql(commentOperations.readReplies)(({ token, commentId, page_index, preview, page_size, isGetDelete }) => {
  const replies = newestFirst(inThread(token, isGetDelete).filter(repliesTo(commentId)))
  // A preview of one means nothing here; a larger one is how many rows the page may have.
  const size = preview > 1 ? Math.min(preview, page_size) : page_size
  return pageOf(replies, { page: page_index, page_size: size }).data
})

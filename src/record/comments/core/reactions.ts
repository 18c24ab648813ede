import { isSameId } from '@/core/isSameId'
import { type CommentAuthor, type CommentRecord, reactionCodes } from '@/services/comment'
import type { Colleague, Id } from '@/services/hr/employee'

export type ReactionName = keyof typeof reactionCodes

/** In the order of the picker. */
export const reactionLabels: Record<ReactionName, string> = {
  like: 'Thích',
  love: 'Yêu thích',
  care: 'Thương',
  haha: 'Haha',
  wow: 'Wow',
  sad: 'Huhu',
  angry: 'Phẫn nộ',
}
export const reactionNames = Object.keys(reactionLabels) as ReactionName[]
export const isReaction = (name: unknown): name is ReactionName => reactionNames.includes(name as ReactionName)

/** Announcements and forum threads keep their reactions as codes. */
export const convertReactionDetail = (code: number) => reactionNames.find(name => reactionCodes[name] === code)

export type Reactor = CommentAuthor & { type: string; jobtitleName?: string }
/** A comment, or the item that is commented on. */
export type Reacted = { action_count: number; action_users: Reactor[] }
export const INIT_REACTION: Reacted = { action_count: 0, action_users: [] }

export type ReactionSummary = { totalCount: number; reactionArray: ReactionName[] }

const amongEquals = [...reactionNames].sort()

/** The three most frequent reactions, and how many people reacted at all. */
export function getObjReaction(item?: { action_users?: { type?: string }[] | null } | null): ReactionSummary {
  const users = item?.action_users ?? []
  const reactionArray = amongEquals
    .map(name => ({ name, count: users.filter(({ type }) => type === name).length }))
    .filter(({ count }) => count > 0)
    .sort((a, b) => b.count - a.count)
    .slice(0, 3)
    .map(({ name }) => name)
  return { totalCount: users.length, reactionArray }
}

export const getMyReaction = (item: Pick<CommentRecord, 'action_users'> | null | undefined, zeniId: Id | undefined) =>
  item?.action_users?.find(({ id }) => isSameId(id, zeniId))?.type

/** A colleague as one of those who reacted. */
export const getInfoUserComment = ({ zeniId, fullName, email, photo }: Colleague): CommentAuthor => ({
  id: zeniId,
  name: fullName,
  email,
  avartar: photo ?? '',
})

/** With the reactions that the service has by now, if it has told them. */
export const withReactionsOf = <Item extends Reacted>(now: CommentRecord | undefined, item: Item): Item =>
  now ? { ...item, action_users: now.action_users ?? [], action_count: now.action_count } : item

/** The item with this user's reaction set, changed or, without a `type`, taken back. */
export function recheckReactionCommentItem<Item extends Reacted>(
  user: CommentAuthor,
  item: Item,
  type: string | null | undefined,
): Item {
  const before = item.action_users
  const isOwn = ({ id }: Reactor) => isSameId(id, user.id)
  const hadOne = before.some(isOwn)
  if (!type) {
    if (!hadOne) return item
    return { ...item, action_users: before.filter(one => !isOwn(one)), action_count: item.action_count - 1 }
  }
  if (hadOne) return { ...item, action_users: before.map(one => (isOwn(one) ? { ...one, type } : one)) }
  return { ...item, action_users: [...before, { ...user, type }], action_count: item.action_count + 1 }
}

import { answerOf, failureText, failureTexts, isLost, isRefused } from '@/core/load/result'
import type { Failure } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { randomId } from '@/core/randomId'
import { sayNotLoaded } from '@/kit/messages/shownToast'
import { bottomOffsetToast } from '@/kit/tokens'
import type { Comment } from '@/record/comments/core/authors'
import { reportReaction, sendNotiHandler } from '@/record/comments/core/notices'
import { changeComment } from '@/record/comments/core/order'
import { convertReactionDetail, type Reacted } from '@/record/comments/core/reactions'
import type { Editable } from '@/record/comments/core/readComment'
import { markDeleted, ownComment } from '@/record/comments/core/records'
import { reactionTo } from '@/services/comment'
import type { Colleague } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import type { NotificationRequest } from '@/services/ic/notification'
import { sharedGraphqlClient } from '@/services/transport/callApi'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'
import type { DataToken, ShownComment, Written } from './thread'

export const tryLater = 'Có lỗi xảy ra. Vui lòng thử lại sau.'

export const sayOverInput = (type: string, message: string, icon?: string) =>
  ToastShow({ type, message, icon, bottomOffset: bottomOffsetToast.boxComment })

export const sayNoComments = ({ message }: Failure) =>
  sayNotLoaded(message === failureTexts.offline ? message : tryLater, text => sayOverInput('error', text))

/** The data of an answer; nothing after any failure. */
export const run = <Data>(
  request: Parameters<typeof sharedGraphqlClient.query<Data>>[0],
  onFailed?: (caught: unknown) => void,
) =>
  sharedGraphqlClient
    .query(request)
    .then(answerOf)
    .then(
      ({ data }) => data ?? undefined,
      caught => void onFailed?.(caught),
    )

/**
 * The same, with what to say where there is none: a lost connection by its name, anything else as `ours`. `isStale`: the
 * service said no, mostly since the comment has been deleted meanwhile, or its answer got lost and it may be done.
 */
export async function runOr<Data>(request: Parameters<typeof run<Data>>[0], ours: string) {
  let reason = ours
  let isStale = true
  const data = await run(request, caught => {
    reason = failureText(caught, ours)
    isStale = isRefused(caught) || isLost(caught)
  })
  return { data, reason, isStale }
}

const notChanged = 'Cập nhật bình luận thất bại.'

/** Why a comment wasn't sent. Where only the answer got lost, it may be there. */
export function reasonOf(caught: unknown) {
  const reason = isLost(caught) ? failureTexts.unsure : failureText(caught)
  return reason === failureTexts.usual || reason === failureTexts.system ? tryLater : reason
}

export const contentOf = ({ text }: Written) => (text.trim() ? text : '')

/** A comment as it shows while it is on its way. */
export const createNewComment = (written: Written, me: Colleague): ShownComment => ({
  ...ownComment(me, contentOf(written), written.listImage[0]),
  localId: randomId(),
  isWriting: true,
})

/** An edit mentions nobody anew. Gives what has changed, or nothing when it failed. */
export async function callApiUpdateComment(newData: Written, edited: Editable, thread: DataToken) {
  const { id, attachments: before } = edited
  const { token, ref_Url, moduleName } = thread
  // The input shows the first of them.
  const attachments = [...newData.listImage.slice(0, 1), ...(before ?? []).slice(1)]
  const comment = { token, id, ref_Url, moduleName, content: contentOf(newData), tagged_Ids: [] }
  const query = GraphQLQuery.updateComment({ ...comment, attachments })
  const { data, reason } = await runOr(query, notChanged)
  const saved = data?.updateComment
  if (saved) return { id, content: saved.content, attachments, updated_At: new Date().toISOString() }
  ToastShow({ type: 'error', message: reason })
}

type CheckAction = {
  /** The reaction chosen, or the one taken back: the service drops a reaction that comes a second time. */
  value: string
  isTakenBack: boolean
  colleague: Colleague
  tokenID: string
  commentId: string
  fromNoti?: NotificationRequest | null
  sendToUserZeniId: number
  onSaved: () => void
  callbackError: (isStale: boolean) => void
}

export async function callApiCheckAction(action: CheckAction) {
  const { value, isTakenBack, colleague, tokenID, commentId, onSaved, callbackError } = action
  const query = GraphQLQuery.actionComment(reactionTo(value, tokenID, commentId))
  const { data, reason, isStale } = await runOr(query, notChanged)
  if (!data?.reactToComment) {
    callbackError(isStale)
    return ToastShow({ type: 'error', message: reason })
  }
  onSaved()
  await reportReaction(commentId, colleague)
  if (!isTakenBack) sendNotiHandler(action)
}

export type HostAction = { createdBy: number; type: number }

/** The reactions on an announcement or a forum thread, with the names of those whom the HR service knows. */
export async function reactionsOf(actions: HostAction[], me: Colleague | null): Promise<Reacted> {
  const people = await Promise.all(
    actions.map(({ createdBy }) => (createdBy === me?.zeniId ? me : loadColleague(createdBy))),
  )
  const action_users = actions.flatMap(({ type }, place) => {
    const person = people[place]
    if (!person) return []
    const { zeniId: id, fullName: name, mainPosition } = person
    const { jobtitleName } = mainPosition ?? {}
    return { id, name, avartar: '', email: '', jobtitleName, type: convertReactionDetail(type) ?? '' }
  })
  return { action_count: actions.length, action_users }
}

/** The rows after a comment, or the reply under one, was deleted. */
export function afterDeleting(rows: Comment[], id: string, isFullList: boolean, by: string) {
  if (isFullList) return changeComment(rows, id, comment => markDeleted(comment, by))
  return rows.flatMap(row => {
    if (row.id === id) return []
    if (!row.replies?.data.some(reply => reply.id === id)) return row
    const data = row.replies.data.filter(reply => reply.id !== id)
    return { ...row, replies: { ...row.replies, data, totalCount: row.replies.totalCount - 1 } }
  })
}

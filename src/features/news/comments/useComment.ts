import { useRef, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { listeners } from '@/core/listeners'
import { answerOf, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import type { Comment } from '@/record/comments/core/authors'
import { EFilterComment } from '@/record/comments/core/filter'
import { sendNotice } from '@/record/comments/core/notices'
import {
  getInfoUserComment,
  INIT_REACTION,
  type Reacted,
  type ReactionName,
  recheckReactionCommentItem,
} from '@/record/comments/core/reactions'
import { type Editable, isEditedSince, readComment } from '@/record/comments/core/readComment'
import { sendOnce } from '@/record/comments/core/writtenBefore'
import { reactionCodes } from '@/services/comment'
import { VelmoraIc } from '@/services/ic'
import { sharedGraphqlClient } from '@/services/transport/callApi'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'
import { useAppState } from '@/store'
import {
  callApiUpdateComment,
  contentOf,
  createNewComment,
  type HostAction,
  reactionsOf,
  reasonOf,
  run,
  sayOverInput,
  tryLater,
} from './commentHelpers'
import type { DataToken, ThreadChange, Written } from './thread'

const noThread: DataToken = { token: '', ref_Url: '', moduleName: '' }

/**
 * One thread on one screen. The screen names it with `onSetDataToken`, or here when it knows it from the start, and
 * spreads the three groups of properties over `ReactionFrame`, `ListComment` and `BoxComment`: see `GalleryThread`.
 */
export function useComment(countOnPost = false, known = noThread) {
  const colleague = useAppState(state => state.app.colleague)
  const [dataToken, onSetDataToken] = useState(known)
  const [filter, setFilter] = useState<EFilterComment>(EFilterComment.shortList)
  const [totalCountComment, setCount] = useState<number>()
  // A record of its own for each choice: answering the same comment again brings the keyboard back.
  const [reply, setReply] = useState<{ to: Comment }>()
  const [itemEdit, setItemEdit] = useState<Comment>()
  /** What the edit is written over. */
  const before = useRef<Editable>(undefined)
  const [reactionItem, setReactionItem] = useState(INIT_REACTION)
  const [changes] = useState(() => listeners<[ThreadChange]>())
  const turns = useRef({ count: 0, reactions: 0 }).current

  async function getCountComment(token = dataToken.token) {
    const turn = ++turns.count
    const data = await run(GraphQLQuery.countComment(token, filter === EFilterComment.fullList))
    const count = data?.countCommentByToken?.countAllComment
    if (typeof count === 'number' && turn === turns.count) setCount(count)
  }

  /** What the user has chosen here: the next list may have been asked for before. */
  const chosen = useRef<{ name?: ReactionName }>(undefined)
  function withChosen(item: Reacted) {
    if (!colleague || !chosen.current) return item
    const user = { ...getInfoUserComment(colleague), jobtitleName: colleague.mainPosition?.jobtitleName }
    return recheckReactionCommentItem(user, item, chosen.current.name)
  }

  async function getReactionList(actions: HostAction[] | null | undefined) {
    const turn = ++turns.reactions
    const before = chosen.current
    const all = actions ?? []
    async function show(some: HostAction[]) {
      const { action_users } = await reactionsOf(some, colleague)
      if (turn === turns.reactions) setReactionItem(withChosen({ action_count: all.length, action_users }))
    }
    // The names of the others may take a while.
    if (!reactionItem.action_count) await show(all.filter(({ createdBy }) => createdBy === colleague?.zeniId))
    await show(all)
    if (turn === turns.reactions && chosen.current === before) chosen.current = undefined
  }

  const onReactItem = useAction(
    (typeUrl: string, name: ReactionName | undefined) =>
      VelmoraIc.reactToItem(typeUrl, dataToken.token, name ? reactionCodes[name] : null),
    (_, __, name) => {
      chosen.current = { name }
      setReactionItem(withChosen)
    },
  )

  /** Shows the comment at once. Gives what the service made of it, or nothing when it wasn't saved. */
  async function pushComment(written: Written) {
    if (!colleague) return
    const { token, parentId, ref_Url, moduleName, module = 0, callbackPushNotiComment } = dataToken
    setReply(undefined)
    // An iPhone's goes with the field, which would otherwise correct its last word and bring the text back.
    if (Platform.OS !== 'ios') Keyboard.dismiss()
    const comment = createNewComment(written, colleague)
    changes.tell({ kind: 'pending', comment })
    const tagged_Ids = [...new Set(written.listTag.map(({ zeniId }) => zeniId))]
    const { content, attachments } = comment
    const input = { token, parentId, ref_Url, moduleName, content, tagged_Ids, attachments: attachments?.[0] }
    let reason = tryLater
    const keepReason = (caught: unknown) => {
      reason = reasonOf(caught)
      written.onFailed?.(caught)
    }
    const created = await sendOnce({ token, parentId, origin: written.origin }, comment, colleague.zeniId, async () => {
      const { data } = parentId
        ? answerOf(await sharedGraphqlClient.query(GraphQLQuery.addNewReplyComment(input)))
        : answerOf(await sharedGraphqlClient.query(GraphQLQuery.addCommentNews(input)))
      return Object.values(data ?? {})[0]
    }).catch(keepReason)
    if (!created) {
      sayOverInput('error', reason)
      changes.tell({ kind: 'failed', comment })
      return
    }
    changes.tell({ kind: 'confirmed', comment: { ...comment, ...created } })
    if (countOnPost) setCount(count => (count ?? 0) + 1)
    if (callbackPushNotiComment) callbackPushNotiComment()
    else {
      const content = `${colleague.fullName} đã nhắc đến bạn trong 1 bình luận`
      await sendNotice({ sendToUser: tagged_Ids, content, link: ref_Url, module })
    }
    return created
  }

  /** Saves the comment in edit, or without data leaves it as it was. After a failure the edit goes on. */
  async function onUpdateComment(newData?: Written) {
    const edited = before.current
    if (newData && itemEdit && edited) {
      const now = await readComment(dataToken.token, edited.id, dataToken.parentId)
      if (now && isEditedSince(edited, now, contentOf(newData))) {
        if (before.current === edited) before.current = now
        sayOverInput('error', failureTexts.quicker)
        return changes.tell({ kind: 'failed', comment: itemEdit })
      }
      const comment = await callApiUpdateComment(newData, edited, dataToken)
      // Mostly it has been deleted meanwhile, or saved without an answer: the list comes again.
      if (!comment) return changes.tell({ kind: 'failed', comment: itemEdit })
      changes.tell({ kind: 'edited', comment })
      sayOverInput('success', 'Cập nhật bình luận thành công')
    }
    // A slow save may have been left for another edit.
    setItemEdit(now => (now === itemEdit ? undefined : now))
  }

  const onResetReply = () => setReply(undefined)
  return {
    dataToken,
    onSetDataToken,
    setFilter,
    getCountComment,
    getReactionList,
    boxCommentProps: {
      thread: `${dataToken.token} ${dataToken.parentId ?? ''}`,
      pushComment,
      itemReply: reply?.to,
      focusOn: reply,
      onResetReply,
      itemEdit,
      onUpdateComment,
    },
    listCommentProps: {
      changes,
      filter,
      itemReply: reply?.to,
      isEdit: !!itemEdit,
      onReply: (to: Comment) => setReply({ to }),
      onResetReply,
      onEdit(comment: Comment) {
        before.current = comment
        setItemEdit({ ...comment })
      },
      onReloadCountComment: () => void getCountComment(),
    },
    reactionFrameProps: { reactionItem, totalCountComment, onReactItem },
  }
}

export type CommentState = ReturnType<typeof useComment>

/*
 * Builds the one `RowSetting` that the rows of a list share, and the sheets that those rows ask
 * for. A row's call puts its comment into `picked`, the sheets are made from that, and editing or
 * deleting goes on to the caller's handlers. The caller has to render `sheets` next to its list,
 * or such a call shows nothing.
 */
import { useMemo, useRef, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { ActionSheets } from '@/record/comments/core/ActionSheets'
import type { Comment } from '@/record/comments/core/authors'
import { useAppState } from '@/store'
import type { RowSetting } from './CommentBody'
import { ReactionList } from './ReactionList'

type Given = Omit<RowSetting, 'zeniId' | 'openModalAction' | 'onOpenReactionList'> & {
  onEdit: (item: Comment) => void
  onDelete: (item: Comment, parent?: Comment) => unknown
}

/** What the rows of a list can do, and the sheets that they open: one of each for the whole list. */
export function useRowSetting(given: Given) {
  const { noEditable, isEditAll, isDisable, idReply, typeReply } = given
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [picked, setPicked] = useState<{ item: Comment; parent?: Comment; sheet?: 'actions' | 'people' }>()
  const latest = useRef(given)
  // Renewed at each render, so the memoized callbacks below reach the newest handlers without
  // having them as dependencies.
  latest.current = given
  // Stays the same object while its six dependencies do, so opening a sheet doesn't hand the rows
  // a new setting.
  const setting = useMemo(
    (): RowSetting => ({
      ...{ zeniId, noEditable, isEditAll, isDisable, idReply, typeReply },
      onReply: (...args) => latest.current.onReply(...args),
      onReaction: (...args) => latest.current.onReaction(...args),
      openModalAction: (item, parent) => setPicked({ item, parent, sheet: 'actions' }),
      onOpenReactionList: item => setPicked({ item, sheet: 'people' }),
    }),
    [zeniId, noEditable, isEditAll, isDisable, idReply, typeReply],
  )
  if (!picked) return { setting, sheets: null }

  const { item, parent, sheet } = picked
  // Drops only `sheet`: the comment stays, and both sheets remain mounted with their content while
  // `isOpen` turns false.
  const close = () => setPicked({ item, parent })
  // Only the user's own comment can be edited, and not one that is just an attachment. No text
  // with one file gives false; text with a file gives true.
  const canEdit = isSameId(item.created_By.id, zeniId) && !!(item.content || !item.attachments?.length)
  const sheets = (
    <>
      <ActionSheets
        comment={item}
        isOpen={sheet === 'actions'}
        onClose={close}
        onEdit={canEdit ? () => given.onEdit(item) : undefined}
        onDelete={() => void given.onDelete(item, parent)}
      />
      <ReactionList isOpen={sheet === 'people'} onClose={close} users={item.action_users ?? []} />
    </>
  )
  return { setting, sheets }
}

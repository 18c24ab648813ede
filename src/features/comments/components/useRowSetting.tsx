/*
 * Gives the rows of a comment list one shared set of abilities, and renders the sheets those
 * abilities open. A row calls into the setting, which records the picked comment and the sheet to
 * show; the sheets then act on that comment through the caller's handlers. The returned sheets
 * have to be rendered by the caller, and are null until something is first picked.
 */
import { useMemo, useRef, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { useAppState } from '@/store'
import type { Comment } from '../core/authors'
import type { RowSetting } from './CommentBody'
import { ReactionList } from './ReactionList'

type Given = Omit<RowSetting, 'zeniId' | 'openModalAction' | 'onOpenReactionList'> & {
  onEdit: (item: Comment) => void
  onDelete: (item: Comment, parent?: Comment) => unknown
}

const DATA_EDIT = {
  edit: { title: 'Chỉnh sửa bình luận', icon: 'edit' },
  delete: { title: 'Xóa bình luận', icon: 'trash', color: colors.text.negative },
} as const

/** What the rows of a list can do, and the sheets that they open: one of each for the whole list. */
export function useRowSetting(given: Given) {
  const { noEditable, isEditAll, isDisable, idReply, typeReply } = given
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [picked, setPicked] = useState<{ item: Comment; parent?: Comment; sheet?: 'actions' | 'delete' | 'people' }>()
  // Holds the newest handlers. The memoized setting calls through it, so handlers recreated on
  // every render neither change the setting's identity nor go stale.
  const latest = useRef(given)
  latest.current = given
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
  // Until the first pick there is no comment to build the sheets from.
  if (!picked) return { setting, sheets: null }

  const { item, parent, sheet } = picked
  // Drops only `sheet` and keeps the comment, so the sheets stay mounted with their content while
  // they close.
  const close = () => setPicked({ item, parent })
  // Editing needs the user's own comment, with text or without attachments. A comment with one
  // picture and no text gives false.
  const canEdit = isSameId(item.created_By.id, zeniId) && !!(item.content || !item.attachments?.length)
  const sheets = (
    <>
      <OptionSheet
        isOpen={sheet === 'actions'}
        onClose={close}
        options={[
          canEdit && { ...DATA_EDIT.edit, onPress: () => given.onEdit(item) },
          { ...DATA_EDIT.delete, onPress: () => setPicked({ item, parent, sheet: 'delete' }) },
        ]}
      />
      <ConfirmSheet
        isOpen={sheet === 'delete'}
        onClose={close}
        title="Xóa bình luận này?"
        text={item.replies?.totalCount ? 'Các phản hồi của bình luận cũng sẽ bị xóa.' : undefined}
        confirmText="Xóa"
        isDestructive
        onConfirm={() => void given.onDelete(item, parent)}
      />
      <ReactionList isOpen={sheet === 'people'} onClose={close} users={item.action_users ?? []} />
    </>
  )
  return { setting, sheets }
}

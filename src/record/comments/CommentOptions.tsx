import { useRef, useState } from 'react'
import { failureTexts, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { ActionSheets } from './core/ActionSheets'
import type { Comment } from './core/authors'
import { type Editable, isEditedSince, readComment } from './core/readComment'
import { EditComment } from './EditComment'
import type { ThreadSetting } from './thread'
import { type Change, callApiDeleteComment, callApiUpdateComment, type Edited } from './UC'

type CommentOptionsProps = {
  comment: Comment
  thread: ThreadSetting
  isOpen: boolean
  onClose: () => void
  onChange: (id: string, change: Change) => void
  onDeleted: (comment: Comment) => void
}

/** What the writer of a comment may do with it: edit or delete. */
export function CommentOptions({ comment, thread, isOpen, onClose, onChange, onDeleted }: CommentOptionsProps) {
  const [isEditing, setIsEditing] = useState(false)
  const close = () => setIsEditing(false)
  /** What the edit is written over. */
  const before = useRef<Editable>(comment)
  const edit = () => {
    before.current = comment
    setIsEditing(true)
  }
  const save = useAction(
    async (edited: Edited) => {
      const now = await readComment(thread.tokenID, comment.id, thread.parentId)
      if (now && isEditedSince(before.current, now, edited.htlm)) {
        before.current = now
        throw new ServiceFailure(failureTexts.quicker, 409)
      }
      return { change: await callApiUpdateComment(edited, before.current, thread) }
    },
    {
      onRefused: () => thread.update?.(),
      onSaved({ change }) {
        if (!change) return
        onChange(comment.id, change)
        close()
        // By then the form has gone.
        setTimeout(() => ToastShow('success', 'Cập nhật bình luận thành công'), 500)
      },
    },
  )
  const remove = useAction(async () => ({ isGone: await callApiDeleteComment(comment.id, thread) }), {
    onSaved: ({ isGone }) => isGone && onDeleted(comment),
  })
  return (
    <>
      <ActionSheets {...{ comment, isOpen, onClose }} onEdit={edit} onDelete={remove} />
      <EditComment isOpen={isEditing} comment={comment} onSave={save} onClose={close} />
    </>
  )
}

/*
 * Runs the editing and deleting of one comment, from the menu to the service call. The parent
 * opens and closes the menu, while the form and the confirmation are steps kept here. Both calls
 * go through `useAction`, and the parent hears of a change or a deletion only once the service
 * call has given a truthy result.
 */
import { useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import type { Comment } from '../core/authors'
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
  // Holds one step at a time, so the form and the confirmation can't both be open. Undefined means
  // neither is.
  const [step, setStep] = useState<'edit' | 'delete'>()
  const close = () => setStep(undefined)
  const save = useAction(
    async (edited: Edited) => ({ change: await callApiUpdateComment(edited, comment.id, thread) }),
    {
      onSaved({ change }) {
        // Without a change the form stays open, the parent isn't called and no success message
        // appears.
        if (!change) return
        onChange(comment.id, change)
        close()
        // By then the form has gone.
        setTimeout(() => ToastShow('success', 'Cập nhật bình luận thành công'), 500)
      },
    },
  )
  // `onDeleted` runs only for a truthy answer, so the parent doesn't drop a comment that is still
  // there.
  const remove = useAction(async () => ({ isGone: await callApiDeleteComment(comment.id, thread) }), {
    onSaved: ({ isGone }) => isGone && onDeleted(comment),
  })
  return (
    <>
      <OptionSheet
        isOpen={isOpen}
        onClose={onClose}
        options={[
          { title: 'Chỉnh sửa bình luận', icon: 'edit', onPress: () => setStep('edit') },
          { title: 'Xóa bình luận', icon: 'trash', color: colors.text.negative, onPress: () => setStep('delete') },
        ]}
      />
      <EditComment isOpen={step === 'edit'} comment={comment} onSave={save} onClose={close} />
      <ConfirmSheet
        isOpen={step === 'delete'}
        onClose={close}
        title="Xóa bình luận này?"
        text={comment.replies?.totalCount ? 'Các phản hồi của bình luận cũng sẽ bị xóa.' : undefined}
        confirmText="Xóa"
        isDestructive
        onConfirm={remove}
      />
    </>
  )
}

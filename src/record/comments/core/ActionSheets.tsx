import { useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import type { Comment } from './authors'

const DATA_EDIT = {
  edit: { title: 'Chỉnh sửa bình luận', icon: 'edit' },
  delete: { title: 'Xóa bình luận', icon: 'trash', color: colors.text.negative },
} as const

type ActionSheetsProps = {
  comment: Comment
  isOpen: boolean
  onClose: () => void
  /** Without it, the comment can only be deleted. */
  onEdit?: () => void
  onDelete: Parameters<typeof ConfirmSheet>[0]['onConfirm']
}

/** Offers to edit or delete a comment, and asks before it goes. */
export function ActionSheets({ comment, isOpen, onClose, onEdit, onDelete }: ActionSheetsProps) {
  const [isAsking, setIsAsking] = useState(false)
  return (
    <>
      <OptionSheet
        isOpen={isOpen}
        onClose={onClose}
        options={[
          !!onEdit && { ...DATA_EDIT.edit, onPress: onEdit },
          { ...DATA_EDIT.delete, onPress: () => setIsAsking(true) },
        ]}
      />
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Xóa bình luận này?"
        text={comment.replies?.totalCount ? 'Các phản hồi của bình luận cũng sẽ bị xóa.' : undefined}
        confirmText="Xóa"
        isDestructive
        onConfirm={onDelete}
      />
    </>
  )
}

import { useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LongText } from '@/record/page/AnswerFields'

type ConfirmResultProps = {
  isOpen: boolean
  onClose: () => void
  /** From `useAction`: after a failure the sheet stays, with the note. */
  onConfirm: (note: string) => Promise<boolean>
}

/** The last step before a result goes out: a note, if there is anything to say. */
export function ConfirmResult({ isOpen, onClose, onConfirm }: ConfirmResultProps) {
  const [note, setNote] = useState('')
  const confirm = async () => {
    const isSent = await onConfirm(note)
    if (isSent) setNote('')
    return isSent
  }
  return (
    <ConfirmSheet
      isOpen={isOpen}
      onClose={onClose}
      title="Đánh dấu hoàn thành?"
      confirmText="Hoàn thành"
      onConfirm={confirm}
    >
      <LongText label="Ghi chú" placeholder="Nhập ghi chú, nếu có" value={note} onChangeText={setNote} />
    </ConfirmSheet>
  )
}

import { useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LongText } from './AnswerFields'

/** What a family of tickets asks of a reason. */
export type ReasonRule = {
  maxLength: number
  /** Follows the label. */
  counter?: (left: number, isEmpty: boolean) => string
  allowsBlanks?: boolean
  /** "Hủy" empties the field. A tap outside never does. */
  forgetsOnCancel?: boolean
}

const usualCounter = (left: number, isEmpty: boolean) => `(${isEmpty ? 'Tối đa' : 'Còn lại'} ${left} ký tự)`

type ReasonFieldProps = {
  label: string
  placeholder: string
  rule: ReasonRule
  value: string
  onChange: (reason: string) => void
  /** Off where something else is entered first. */
  autoFocus?: boolean
  isRequired?: boolean
}

/** A reason, with the room that is left for it. */
export function ReasonField({
  label,
  placeholder,
  rule,
  value,
  onChange,
  autoFocus = true,
  isRequired,
}: ReasonFieldProps) {
  const { maxLength, counter = usualCounter } = rule
  return (
    <LongText
      autoFocus={autoFocus}
      label={`${label} ${counter(maxLength - value.length, !value)}`}
      aria-label={label}
      {...{ placeholder, maxLength, value, isRequired }}
      onChangeText={onChange}
      // The buttons under it must stay over the keyboard of a small phone.
      style={{ minHeight: 70, maxHeight: 92 }}
    />
  )
}

type ReasonSheetProps = Omit<ReasonFieldProps, 'value' | 'onChange'> & {
  isOpen: boolean
  onClose: () => void
  title?: string
  question: string
  confirmText?: string
  /** Gets the reason as typed. What `useAction` gives fits: after a failure the sheet stays, with the reason. */
  onConfirm: (reason: string) => unknown
}

/** Asks why a ticket is refused or cancelled. */
export function ReasonSheet({
  isOpen,
  onClose,
  title = 'Thông báo',
  question,
  confirmText = 'Xác nhận',
  onConfirm,
  ...field
}: ReasonSheetProps) {
  const [reason, setReason] = useState('')
  const { allowsBlanks, forgetsOnCancel } = field.rule
  const confirm = async () => {
    if ((await onConfirm(reason)) === false) return false
    setReason('')
    return true
  }
  return (
    <ConfirmSheet
      isOpen={isOpen}
      onClose={onClose}
      onCancel={() => forgetsOnCancel && setReason('')}
      title={title}
      text={question}
      confirmText={confirmText}
      isDestructive
      disabled={!(allowsBlanks ? reason : reason.trim())}
      onConfirm={confirm}
    >
      <ReasonField {...field} value={reason} onChange={setReason} />
    </ConfirmSheet>
  )
}

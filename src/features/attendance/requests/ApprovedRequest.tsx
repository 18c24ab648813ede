/*
 * Lets an approver edit the times, marks and reason of a work request, and turns that draft into
 * the data to send. ApprovedRequest keeps no draft of its own: values come in as props and edits
 * go out through onEdit and onReason.
 */
import { minutesText } from '@/core/time/hoursText'
import { useGetListReason } from '../face/useGetListReason'
import { ApprovalCard } from '../shared/ApprovalCard'
import { ApproveItem } from '../shared/ApproveItem'
import { type Clocked, sentText } from '../shared/approvalTimes'
import type { Draft, Edits } from '../shared/draft'
import { Reason } from '../shared/Reason'
import type { Changes } from './decide'
import type { LoadedRequest } from './loadRequest'

type ApprovedRequestProps = {
  clocked: Clocked
  draft: Draft
  onEdit: (more: Partial<Edits>) => void
  reason: string | null
  onReason: (name: string | null) => void
}

/** The times, marks and reason with which a request about work is approved. */
export function ApprovedRequest({ reason, onReason, ...card }: ApprovedRequestProps) {
  const reasons = useGetListReason()
  // Computed from the draft on each render, so the total follows every edit. Zero or fewer minutes
  // read "0h".
  const minutes = card.clocked.minutesOf(card.draft)
  return (
    <ApprovalCard {...card}>
      <Reason {...reasons} reason={reason} onChoose={onReason} isRemovable />
      <ApproveItem
        icon="clock"
        title="Tổng giờ công duyệt"
        content={minutes > 0 ? minutesText(minutes) : '0h'}
        isBorder
      />
    </ApprovalCard>
  )
}

/** What the editor holds, in the words of both operations: the request's type decides which is sent. */
export function workChanges(
  clocked: Clocked,
  record: LoadedRequest['record'],
  draft: Draft,
  checkinNote: string | null,
): Changes {
  const { start, end } = clocked.spanOf(draft)
  const [from, to, note] = [sentText(start), sentText(end), draft.note.trim()]
  const { isLate, isEarly } = draft
  // Both shapes are filled from the same draft, so they can't disagree about times or marks.
  // Without a record the department and shift ids are undefined.
  return {
    record,
    newWork: { ApproveIn: from, ApproveOut: to, ApproverNote: note, IsLate: isLate, IsEarly: isEarly, checkinNote },
    times: {
      ApproveStart: from,
      ApproveEnd: to,
      Note: note,
      ApproveDepartmentId: record?.departmentId,
      ApproveShiftId: record?.shift?.id,
      ApproveIsLate: isLate,
      ApproveIsEarly: isEarly,
      checkinNote,
    },
  }
}

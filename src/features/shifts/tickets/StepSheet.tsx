import { useState } from 'react'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { finish } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { EShiftTicketStatus, type ShiftChangeTicket, type ShiftTicketStep } from '@/services/hr/shifts/shiftTicket'
import { boundActions } from '@/store'
import { type StepName, sourceText, stepsOf, targetText } from './ticketTexts'

/** What the two have agreed on, as the page shows it. */
const agreedIn = (ticket: ShiftChangeTicket) => [
  ...[ticket.status, ticket.departmentName, ticket.note, sourceText(ticket), targetText(ticket)],
  ...[ticket.user?.zeniId, ticket.userIsChanged?.zeniId],
]

type StepSheetProps = { ticket: ShiftChangeTicket; name?: StepName; onClose: () => void; onRefused: () => void }

/** Asks before a step, and takes it. An approver's reason outlasts a failed attempt. */
export function StepSheet({ ticket, name, onClose, onRefused }: StepSheetProps) {
  const { status, success, ...question } = stepsOf(ticket)[name ?? 'accept']
  const [reason, setReason] = useState('')
  // Somebody was quicker, or the answer got lost: the lists don't know it either.
  const showAnew = () => {
    onRefused()
    boundActions.handleReloadRPZKShiftRequest(true)
  }
  const take = async (step: ShiftTicketStep) => {
    await stillAs(ticket, VelmoraHr.getShiftTicket(ticket.id), agreedIn)
    return VelmoraHr.U_shift_arrange_tiket_status(step)
  }
  const send = useAction(take, {
    success,
    failureTime: name === 'approve' || name === 'refuse' ? 4000 : undefined,
    onSaved: () => boundActions.handleReloadRPZKShiftRequest(true),
    onDone: finish,
    onRefusedOrLost: showAnew,
  })
  const confirm = async () => {
    await send({ id: ticket.id, status, ...(name === 'refuse' && { rejectReason: reason.trim() }) })
  }
  return (
    <>
      {/* Once another approver has decided, nobody can send the reason. */}
      <AskBeforeLeaving when={!!reason.trim() && ticket.status === EShiftTicketStatus.ACCEPTED} />
      <ConfirmSheet
        {...question}
        isOpen={!!name}
        onClose={onClose}
        cancelText="Đóng"
        isDestructive={name !== 'accept' && name !== 'approve'}
        onConfirm={confirm}
      >
        {name === 'refuse' && (
          <TextArea placeholder="Lý do từ chối" maxLength={200} value={reason} onChangeText={setReason} />
        )}
      </ConfirmSheet>
    </>
  )
}

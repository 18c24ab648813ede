/*
 * Carries one approval or rejection of an overtime ticket from the opened sheet to the service's
 * answer. Opening stores the ticket with its status, values and configuration; confirming passes
 * that bundle and the note to `send`, which reads the ticket again before it writes. A finding
 * that names a field can come back as a question, and going on from there sends the same bundle
 * with `force`. The hook holds all the state and the sheet component only draws it, so both have
 * to work from one and the same call of the hook.
 */
import { useState } from 'react'
import { dataIfAny } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Loading } from '@/kit/states/Loading'
import { LongText } from '@/record/page/AnswerFields'
import { EOvertimeStatus, type OvertimeConfig, type OvertimeTicket, overtimeOperations } from '@/services/hr/overtime'
import { boundActions } from '@/store'
import { type ApprovedValues, approvedValues, decidedIn, decisionBody } from './approval'
import { clockText, dayOf, hoursText } from './period'
import { Finding, orFinding, showFailure, splitTime } from './refusal'

const { approved } = EOvertimeStatus

type Decision = { ticket: OvertimeTicket; status: number; values: ApprovedValues; config?: OvertimeConfig }

/** The detail and the lists beneath it. */
const showAnew = () => boundActions.approveSignOT.getReloadTabContent(true)

/** Approving and rejecting, from a card or in the detail. `ModalApprove` draws it. */
export function useDecision(read = decidedIn) {
  // Closing leaves this set, so the sheet keeps its title and text after `isOpen` has turned
  // false.
  const [asked, setAsked] = useState<Decision>()
  const [isOpen, setIsOpen] = useState(false)
  // A note outlives a refusal and a closed sheet, but goes with no other ticket, nor with the opposite decision.
  const [notes, setNotes] = useState<Record<string, string>>({})
  // Ticket 12 gives '12 2' for status 2 and '12 3' for status 3, so the two decisions keep
  // separate notes.
  const keyOf = ({ ticket, status }: Decision) => `${ticket.id} ${status}`
  const note = (asked && notes[keyOf(asked)]) ?? ''
  const setNote = (text: string) => asked && setNotes(old => ({ ...old, [keyOf(asked)]: text }))
  const close = () => setIsOpen(false)

  const send = useAction(
    async ({ ticket, status, values }: Decision, text: string, force: boolean) => {
      // The ticket is fetched again just before the write, and the body is built from `now` rather
      // than from the copy that the card or the detail held.
      const now = await stillAs(ticket, overtimeOperations.getDetailSignOT_supervisor(ticket.id), read)
      // Only the write is wrapped, so a failure of the read above reaches `onFailed` without being
      // made a `Finding` here.
      return orFinding(overtimeOperations.putSignOTApprove(decisionBody(now, status, text, values), force))
    },
    {
      async onFailed(caught, decision, text) {
        const { ticket, status, values } = decision
        // Without a field there is nothing to ask, so no configuration is fetched and the failure
        // ends as a toast.
        if (!(caught instanceof Finding) || !caught.field) return showFailure(caught, undefined)
        // A rejection is never offered a forced send: its finding is only told.
        if (status !== approved) return ToastShow('error', caught.message)
        // A card has no configuration at hand.
        const config =
          decision.config ??
          (await dataIfAny(overtimeOperations.getSignOTConfigByEmployeeID(dayOf(values.signDate), ticket.employeeId)))
        // A split time gets no `force`, so its question can only be closed. The others resend the
        // text of this attempt, whatever the field holds by then. The written return type keeps
        // TypeScript from having to infer `send` from itself.
        const force = caught.field === splitTime ? undefined : (): unknown => send(decision, text, true)
        // The sheet goes only when a question has come up. With a shift finding and `isCheckShift`
        // on, a toast is shown instead, and the sheet stays open with its note for another try.
        if (showFailure(caught, config, force)) close()
      },
      onSaved(_, { status }) {
        ToastShow('success', status === approved ? 'Duyệt phiếu thành công' : 'Từ chối phiếu thành công')
        showAnew()
      },
      // The key comes from the decision that was sent, not from `asked`, which may already be
      // another ticket's.
      onDone: (_, decision) => setNotes(old => ({ ...old, [keyOf(decision)]: '' })),
      onRefused() {
        close()
        showAnew()
      },
    },
  )

  function openModalApprove(
    ticket: OvertimeTicket,
    status: number,
    values = approvedValues(ticket),
    config?: OvertimeConfig,
  ) {
    setAsked({ ticket, status, values, config })
    setIsOpen(true)
  }
  return { openModalApprove, asked, isOpen, close, note, setNote, send }
}

export function ModalApprove({ asked, isOpen, close, note, setNote, send }: ReturnType<typeof useDecision>) {
  const isYes = asked?.status === approved
  const period =
    asked && [asked.values.approvedFrom, asked.values.approvedTo].map(time => clockText(time, 'HH:mm DD/MM'))
  // The separate loading state is for a send that runs with the sheet closed, such as a forced one
  // after the question.
  return (
    <>
      <ConfirmSheet
        isOpen={isOpen}
        onClose={close}
        title={isYes ? 'Duyệt phiếu làm thêm' : 'Từ chối phiếu làm thêm'}
        text={
          asked &&
          [asked.ticket.employee?.fullName, `${period?.join(' - ')} · ${hoursText(asked.values.approvedTotal)}`]
            .filter(Boolean)
            .join('\n')
        }
        confirmText="Xác nhận"
        isDestructive={!isYes}
        onConfirm={() => asked && send(asked, note, false)}
      >
        <LongText
          label={isYes ? 'Lý do duyệt' : 'Lý do từ chối'}
          placeholder="Không bắt buộc"
          maxLength={200}
          value={note}
          onChangeText={setNote}
          style={{ minHeight: 70, maxHeight: 92 }}
        />
      </ConfirmSheet>
      {send.isBusy && !isOpen && <Loading />}
    </>
  )
}

import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { type Neighbours, useNeighbours } from '@/kit/page/Neighbours'
import type { ScreenProps } from '@/navigation/routes'
import { EOvertimeStatus, type OvertimeConfig, type OvertimeTicket, overtimeOperations } from '@/services/hr/overtime'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { approvedValues, decidedIn, type Edits, isEdited } from '../shared/approval'
import { dayOf } from '../shared/period'
import { orSay, ticketFailure } from '../shared/refusal'
import { ModalApprove, useDecision } from '../shared/useDecision'
import { ApproveEdit } from './ApproveEdit'
import { DetailFrame } from './DetailFrame'

/** A ticket for its approver. Nothing of it is left when the arrows lead to the next. */
export default function DetailApprovedOT({ route: { params } }: ScreenProps<'DetailApprovedOT'>) {
  const steps = useNeighbours(params.id, params.listId, { wraps: true })
  return <Detail key={steps.id} steps={steps} />
}

/** The employee's configuration for the day, asked for with each load of the ticket. A failure keeps the last one. */
function useConfig(ticket: OvertimeTicket | undefined, signDate = ticket?.signDate) {
  const day = ticket?.isShowButtonManager && signDate ? dayOf(signDate) : undefined
  const { value, reload } = useLoad(
    async () => (ticket && day ? overtimeOperations.getSignOTConfigByEmployeeID(day, ticket.employeeId) : false),
    [day, ticket],
  )
  const [config, setConfig] = useState<OvertimeConfig>()
  if (value && value !== config) setConfig(value)
  return { config, reload }
}

function Detail({ steps }: { steps: Neighbours }) {
  const load = useLoad(() => orSay(overtimeOperations.getDetailSignOT_supervisor(steps.id), ticketFailure), [])
  const ticket = load.value
  // What was edited belongs to the hours that were there: nothing of it is mixed with others, or decided twice.
  const [edited, setEdited] = useState<{ over: string; edits: Edits }>()
  const shown = String(ticket && decidedIn(ticket))
  const edits = edited?.over === shown ? edited.edits : {}
  const { config, reload } = useConfig(ticket, edits.signDate)
  const decision = useDecision()
  useSignal(actions.approveSignOT.getReloadTabContent, load.reload)

  const values = ticket && approvedValues(ticket, edits, config)
  const button = (text: string, status: number) => (
    <Button
      text={text}
      hierarchy={status === EOvertimeStatus.approved ? 'primary' : 'secondary-gray'}
      destructive={status === EOvertimeStatus.rejected}
      disabled={load.isLoading}
      onPress={() => ticket && decision.openModalApprove(ticket, status, values, config)}
      style={{ flex: 1 }}
    />
  )
  return (
    <DetailFrame
      side="supervisor"
      {...{ load, steps }}
      buttons={
        (ticket?.isShowButtonManager || ticket?.isShowButtonRedirect) && (
          <>
            {button('Từ chối', EOvertimeStatus.rejected)}
            {button('Duyệt', EOvertimeStatus.approved)}
          </>
        )
      }
      editor={
        ticket?.isShowButtonManager &&
        values && (
          <ApproveEdit
            {...{ ticket, values, config }}
            onEdit={more => {
              setEdited({ over: shown, edits: { ...edits, ...more } })
              // Without it no break is taken off a corrected time.
              if (!config) reload()
            }}
          />
        )
      }
    >
      <ModalApprove {...decision} />
      <AskBeforeLeaving when={!!ticket?.isShowButtonManager && isEdited(ticket, edits)} />
    </DetailFrame>
  )
}

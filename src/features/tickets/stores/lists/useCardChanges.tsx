import { useCallback, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Loading } from '@/kit/states/Loading'
import { open } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { cardUpdate, detailUpdate } from '../shared/payload'
import { ModalEditAssignerV3 } from '../shared/pickers/ModalEditAssignerV3'
import type { FinishResult } from '../shared/records'
import { checkStatusTextTitle, offeredStatuses, Status, type StatusTable } from '../shared/statuses'
import { candidatesOf } from '../shared/ticketRights'
import { updateTicket } from '../shared/updateTicket'
import type { ListManner } from './manners'
import type { HandlerSetup } from './setups'
import type { PageLook } from './TabTaskContent'

export type OptionRequest = { type: 'addUser' | 'changeStatus'; dataItem: CampaignTicket }

const changeStatus = (shown: CampaignTicket, ticket_Status: number, result?: FinishResult) =>
  updateTicket(
    shown,
    // Whatever a colleague has moved an open ticket to, its work is done.
    now => [!result && now.ticket_Status],
    now => (result ? detailUpdate(now, {}, result) : cardUpdate(now, { ticket_Status })),
    result,
  )
const giveTo = (shown: CampaignTicket, assignTo_Id: number) =>
  updateTicket(
    shown,
    now => [now.assignTo?.id],
    now => cardUpdate(now, { assignTo_Id }),
  )

/** The sheets of the cards' two buttons, once for all cards. A card shows a change when the service has taken it. */
export function useCardChanges({ profile, isBrief }: ListManner, setup: HandlerSetup | undefined, table: StatusTable) {
  const [request, setRequest] = useState<OptionRequest & { isOpen: boolean }>()
  const [changed, setChanged] = useState<PageLook['changed']>()
  const openOption = useCallback((asked: OptionRequest) => setRequest({ ...asked, isOpen: true }), [])
  const close = () => setRequest(now => now && { ...now, isOpen: false })

  const failure = failureTexts.system
  const onDone = ({ data: { id, ticket_Status, assignTo } }: { data: CampaignTicket }) =>
    setChanged({ id, ticket_Status, assignTo })
  const showAnew = () => boundActions.mainTen.getMaintenReload(true)
  const outcome = { failure, onDone, onRefusedOrLost: showAnew }
  const assign = useAction(giveTo, { ...outcome, success: 'Gán người phụ trách thành công' })
  const move = useAction(changeStatus, { ...outcome, success: 'Cập nhật trạng thái thành công' })
  // Completing takes a note and pictures, and its form needs more of the ticket than a row knows.
  const complete = useAction((id: string) => rootOf(VelmoraTask.getTaskById(id)), {
    failure,
    onDone: ({ data }) =>
      open(profile.routes.form, {
        dataUpdate: data,
        onFinish: result => move(data!, Status.completed, result),
      }),
  })

  const ticket = request?.dataItem
  const shows = (type: OptionRequest['type']) => !!request?.isOpen && request.type === type
  const sheets = (
    <>
      <ModalEditAssignerV3
        isOpen={shows('addUser')}
        onClose={close}
        isBrief={isBrief}
        candidates={ticket && setup ? candidatesOf(ticket, setup.handlers) : []}
        chosenId={ticket?.assignTo?.id}
        onChoose={({ zeniId }) => {
          if (ticket && !isSameId(zeniId, ticket.assignTo?.id)) assign(ticket, zeniId)
        }}
      />
      <ChoiceSheet
        title="Trạng thái"
        isOpen={shows('changeStatus')}
        onClose={close}
        items={offeredStatuses(setup?.statuses, table).map(id => ({
          id,
          name: checkStatusTextTitle(id, table).content,
        }))}
        chosen={ticket && { id: ticket.ticket_Status }}
        onChoose={({ id: status }) => {
          if (!ticket || status === ticket.ticket_Status) return
          if (status === Status.completed) complete(ticket.id)
          else move(ticket, status)
        }}
      />
      {(assign.isBusy || move.isBusy || complete.isBusy) && (
        <Loading style={{ backgroundColor: 'rgba(255, 255, 255, 0.6)' }} />
      )}
    </>
  )
  return { openOption, changed, sheets }
}

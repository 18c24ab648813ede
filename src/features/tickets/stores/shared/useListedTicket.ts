import { useListedState } from '@/record/page/useListedState'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { boundActions } from '@/store'
import type { TicketParams } from './records'

const stateOf = ({ ticket_Status, assignTo }: Partial<CampaignTicket>) => `${ticket_Status} ${assignTo?.id}`

/** The lists load again when the `row` that has opened a ticket names another status or handler than it has by now. */
export const useListedTicket = (row: TicketParams['dataTicket'], ticket: CampaignTicket | undefined) =>
  useListedState(row.ticket_Status === undefined ? undefined : stateOf(row), ticket && stateOf(ticket), () =>
    boundActions.mainTen.getMaintenReload(true),
  )

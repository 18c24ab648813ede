/*
 * Fills `TicketFrame` for the PXD page: its own report is the only block, and the heading carries
 * the ticket's title.
 */
import type { ScreenProps } from '@/navigation/routes'
import { FoldingBlock } from '@/record/page/Block'
import { ContentReport_PXD } from '../results/report/ContentReport_PXD'
import { TicketFrame } from './TicketFrame'
import { TopWithTitle } from './Top'

/** A carrier's whole ticket: the report, and nothing of the work with the customer. */
export default function DetailTicketExternal_PXD({ route }: ScreenProps<'DetailTicketExternal_PXD'>) {
  // `keepsFollowerRight` leaves the followers within reach when a later check of the rights fails.
  return (
    <TicketFrame
      params={route.params}
      page="PXD"
      Top={TopWithTitle}
      departmentRoute="DetailTicketDepart"
      keepsFollowerRight
    >
      {ticket => (
        <FoldingBlock title="Nội dung phản ánh PXD">
          <ContentReport_PXD data={ticket} />
        </FoldingBlock>
      )}
    </TicketFrame>
  )
}

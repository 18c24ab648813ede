/*
 * Fills `TicketFrame` for the general page: the customer's report comes first, then the care
 * blocks, and departments open on the standard department page.
 */
import type { ScreenProps } from '@/navigation/routes'
import { FoldingBlock } from '@/record/page/Block'
import { ContentReport } from '../results/report/ContentReport'
import { CareBlocks } from './CareBlocks'
import { TicketFrame } from './TicketFrame'
import { Top } from './Top'

/** A customer ticket as a whole. */
export default function DetailTicketExternal({ route }: ScreenProps<'DetailTicketExternal'>) {
  // The function given as children gets the loaded ticket, and the frame calls it only in the
  // information view.
  return (
    <TicketFrame params={route.params} page="general" Top={Top} departmentRoute="DetailTicketDepart">
      {ticket => (
        <>
          <FoldingBlock title="Nội dung phản ánh">
            <ContentReport data={ticket} />
          </FoldingBlock>
          <CareBlocks ticket={ticket} page="general" />
        </>
      )}
    </TicketFrame>
  )
}

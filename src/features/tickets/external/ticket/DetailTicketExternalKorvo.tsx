/*
 * Fills `TicketFrame` for the Korvo page, with that page's own report and department route; the
 * same `page` value makes `CareBlocks` choose its Korvo layout.
 */
import type { ScreenProps } from '@/navigation/routes'
import { FoldingBlock } from '@/record/page/Block'
import { ContentReportKorvo } from '../results/report/ContentReport'
import { CareBlocks } from './CareBlocks'
import { TicketFrame } from './TicketFrame'
import { Top } from './Top'

/** The whole ticket of a firm whose customers may stay anonymous. */
export default function DetailTicketExternalKorvo({ route }: ScreenProps<'DetailTicketExternalKorvo'>) {
  // The frame and `CareBlocks` each take `page`, and the two must agree.
  return (
    <TicketFrame params={route.params} page="Korvo" Top={Top} departmentRoute="DetailTicketKorvoDepart">
      {ticket => (
        <>
          <FoldingBlock title="Nội dung phản ánh">
            <ContentReportKorvo data={ticket} />
          </FoldingBlock>
          <CareBlocks ticket={ticket} page="Korvo" />
        </>
      )}
    </TicketFrame>
  )
}

import type { ReactNode } from 'react'
import { FoldingBlock } from '@/record/page/Block'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { Status } from '../shared/statuses'
import { InfoContact } from './InfoContact'
import { RequestInfo, ResultInfo } from './InfoMainten'
import type { BlockLook } from './looks'

type CollapProps = {
  data: CampaignTicket
  /** All of the type's form, once it has come. */
  fields: TicketFormField[] | undefined
  look: BlockLook
  /** Whether the handler is among the contacts. */
  showAssign?: boolean
  /** Stand before the contacts. */
  children?: ReactNode
}

/** What was asked, what was done, and whom to call. */
export function Collap({ data, fields, look, showAssign = !!data.assignTo, children }: CollapProps) {
  // A reopened ticket keeps the pictures of its first result.
  const hasResult = data.ticket_Status === Status.completed || data.attachments?.some(file => file.isConfig)
  return (
    <>
      <FoldingBlock title={look.requestTitle}>
        <RequestInfo {...{ data, fields, look }} />
      </FoldingBlock>
      {hasResult && (
        <FoldingBlock title={look.resultTitle}>
          <ResultInfo {...{ data, fields, look }} />
        </FoldingBlock>
      )}
      {children}
      <FoldingBlock startsFolded title="Thông tin liên hệ">
        <InfoContact {...{ data, look, showAssign }} />
      </FoldingBlock>
    </>
  )
}

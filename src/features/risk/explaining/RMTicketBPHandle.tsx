import { TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'

/** The departments for which the user handles the ticket. */
export default function RMTicketBPHandle({ isInFront, onRefresh }: RiskTabProps) {
  return (
    <TabBody isInFront={isInFront} onRefresh={onRefresh}>
      {null}
    </TabBody>
  )
}

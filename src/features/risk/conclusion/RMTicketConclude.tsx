import { TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'

/** Who is responsible for the incident. */
export default function RMTicketConclude({ isInFront, onRefresh }: RiskTabProps) {
  return (
    <TabBody isInFront={isInFront} onRefresh={onRefresh}>
      {null}
    </TabBody>
  )
}

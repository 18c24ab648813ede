import { TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'

/** The departments that others handle. */
export default function RMTicketBPOtherHandle({ isInFront, onRefresh }: RiskTabProps) {
  return (
    <TabBody isInFront={isInFront} onRefresh={onRefresh}>
      {null}
    </TabBody>
  )
}

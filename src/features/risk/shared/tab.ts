import type { Id } from '@/services/hr/employee'
import type { RMTicket } from '@/services/tasks/risk/records'

/** What the ticket's page gives each of its tabs. */
export type RiskTabProps = {
  data: RMTicket
  /** The ids of the ticket's departments that the user may handle. */
  allowHandleDeparts: Id[]
  /** Whether the tab is the one on show. */
  isInFront: boolean
  /** Loads the ticket again. */
  onRefresh: () => Promise<unknown>
  /** The web link by which the ticket was opened. It may name the department whose part is to be open. */
  link?: string
}

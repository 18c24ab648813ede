import type { RMTicket } from '@/services/tasks/risk/records'

/** How far a ticket and its departments are, to tell whether a list is out of date. */
export const stateOf = ({ status, handleableDepartments }: RMTicket) =>
  [status, ...(handleableDepartments ?? []).map(part => part.status)].join()

import type { Id } from '@/services/hr/employee'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import type { HandlingParams } from '../../shared/handling'

export type DepartmentParams = Partial<Omit<HandlingParams, 'data_props'>> & {
  /** A list hands over its record; a link knows only the ticket and the department. */
  data_props: DepartmentHandling | { ticketId: Id; departmentId: Id }
}

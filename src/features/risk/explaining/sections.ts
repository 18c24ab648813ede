import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import { groupIncident } from '@/services/tasks/risk/codes'
import type { RMHandleableDepartment, RMTicket } from '@/services/tasks/risk/records'
import { checkGroupIncident, isHandledBy, isMultiOrder, utcMilliseconds } from '@/services/tasks/risk/rules'

/** The user's departments of a ticket, or those of others. The nearest deadline comes first. */
export const departmentsOf = ({ handleableDepartments }: RMTicket, allowHandleDeparts: Id[], isOwn: boolean) =>
  (handleableDepartments ?? [])
    .filter(department => isHandledBy(allowHandleDeparts, department) === isOwn)
    .sort((a, b) => utcMilliseconds(a.deadline) - utcMilliseconds(b.deadline))

/** The orders that a department explains one by one; nothing when it explains the ticket as a whole. */
export function ordersOf({ formData }: RMTicket, department: RMHandleableDepartment) {
  const riskType = formData?.riskType
  const dataTable = formData?.dataTable ?? []
  if (!isMultiOrder(riskType)) return undefined
  if (checkGroupIncident(riskType) === groupIncident.multilineIncidentExplain) return dataTable
  return dataTable.filter(order => isSameId(order.department?.departmentId, department.departmentId))
}

/** The department that a link to a ticket names. */
export const departmentInLink = (link = '') => /[?&]handleableDepartments=([^&#]+)/.exec(link)?.[1]

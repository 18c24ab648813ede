/*
 * Shows the ticket's departments that the user doesn't handle, through the same sections as the
 * user's own.
 */
import type { RiskTabProps } from '../shared/tab'
import { DepartmentSections } from './DepartmentSections'
import { departmentInLink, departmentsOf } from './sections'

/** The departments that others handle. */
export default function RMTicketBPOtherHandle({ data: ticket, allowHandleDeparts, link, ...tab }: RiskTabProps) {
  const departments = departmentsOf(ticket, allowHandleDeparts, false)
  // Without a department in the link, a single department is named as `first`; with two or more,
  // none is.
  return (
    <DepartmentSections
      {...tab}
      data={ticket}
      departments={departments}
      isOwn={false}
      first={departmentInLink(link) ?? (departments.length === 1 ? departments[0]!.departmentId : undefined)}
      emptyText="Không có bộ phận khác được gán xử lý"
    />
  )
}

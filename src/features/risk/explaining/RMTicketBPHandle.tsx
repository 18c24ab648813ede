/*
 * Shows the departments of a ticket that the user may handle, starting at the one that needs
 * attention, with a button to explain as long as an explanation is due and the risk type isn't one
 * of several orders.
 */
import { isSameId } from '@/core/isSameId'
import { departmentsToExplain, isMultiOrder } from '@/services/tasks/risk/rules'
import { ButtonExplanation } from '../shared/ButtonExplanation'
import type { RiskTabProps } from '../shared/tab'
import { DepartmentSections } from './DepartmentSections'
import { departmentInLink, departmentsOf } from './sections'

/** The departments for which the user handles the ticket. */
export default function RMTicketBPHandle({ data: ticket, allowHandleDeparts, link, ...tab }: RiskTabProps) {
  const departments = departmentsOf(ticket, allowHandleDeparts, true)
  const toExplain = departmentsToExplain(ticket, allowHandleDeparts)
  const riskType = ticket.formData?.riskType
  // The department in the link goes first, then the first that still owes an explanation, then the
  // first of the list; an empty list gives undefined.
  const named = departments.find(({ departmentId }) => isSameId(departmentId, departmentInLink(link)))
  // `includes` compares by identity, so both lists must hold the same department objects, not
  // copies.
  const urgent = departments.find(one => toExplain.includes(one))
  return (
    <DepartmentSections
      {...tab}
      isOwn
      data={ticket}
      departments={departments}
      first={(named ?? urgent ?? departments[0])?.departmentId}
      emptyText="Không có bộ phận của bạn được gán xử lý"
      // Orders are explained one by one, each in its row.
      footer={
        toExplain.length > 0 &&
        !isMultiOrder(riskType) && <ButtonExplanation departments={toExplain} riskType={riskType} />
      }
    />
  )
}

import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import type { CheckListTemplate } from '@/services/tasks/servicePoints/template'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TypeApplyTo } from '../shared/lastChoice'

/** Stores are found by their exact letters, and of several with one name only the first. */
export function findStores(stores: TicketEntity[], query: string) {
  if (!query) return stores
  const seen = new Set<string>()
  return stores.filter(({ department_Name: name = '' }) => {
    if (seen.has(name) || !name.toLowerCase().includes(query.toLowerCase())) return false
    return seen.add(name)
  })
}

/** The stores whose network the phone is in, in the order in which the service names them. */
export const storesHere = (stores: TicketEntity[], here: { departmentId: number | string }[]) =>
  here.flatMap(({ departmentId }) =>
    stores.filter(({ department_Id }) => !!department_Id && String(department_Id) === String(departmentId)),
  )

/** What the user grades most, unless there are only templates for the other. */
export const firstType = (templates: CheckListTemplate[] = [], usual: TypeApplyTo = ETypeApplyTo.Department) =>
  templates.length && !templates.some(({ typeApplyTo }) => typeApplyTo === usual)
    ? usual === ETypeApplyTo.Department
      ? ETypeApplyTo.Employee
      : ETypeApplyTo.Department
    : usual

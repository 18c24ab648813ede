import { get, gives, type Page } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'

/** An employee as the directory lists them. `userId` is the employee code. */
export type Contact = {
  id: number
  zeniId?: number
  userId?: string
  fullName?: string
  photo?: string
  phone?: string
  email?: string
  jobtitleName?: string
  departmentName?: string
}

export type CountedDepartment = { id: number; name: string; count: number }

export const directoryOperations = {
  /** `status` is one of `EEmployeeWorkingStatus`; `query` a name, an employee code or a phone number. '' asks for all. */
  getListContact: get(
    'hr',
    '/employee/getListContact',
    (page: number, status: number, query: string, departmentId: Id, jobtitleId?: Id) => ({
      page,
      status,
      query,
      departmentId,
      jobtitleId,
    }),
    gives<Page<Contact>>,
  ),
  /** The departments with the number of their employees. */
  searchDepartmentsTicketCount: get(
    'hr',
    '/department/searchDepartmentsTicketCount',
    (withSubDepartments: boolean) => ({ withSubDepartments }),
    gives<{ data: { data: CountedDepartment[] } }>,
  ),
}

import { get, gives, type Page } from '../transport/operation.ts'
import type { Id } from './employee.ts'

/** An employee as lists show them. */
export type EmployeeItem = { zeniId: number; fullName: string; jobtitleName?: string; departmentName?: string }

export const employeeItemOperations = {
  getListEmployee: get(
    'hr',
    '/employee/getListEmployee',
    (page: number, query?: string, employeeStatus?: Id, departmentId?: Id) => ({
      page,
      page_size: 20,
      query,
      employeeStatus,
      departmentId,
    }),
    gives<Page<EmployeeItem>>,
  ),
  /** By name, what the employee card shows in this organisation. */
  getConfigCardProfile: get(
    'hr',
    '/employee/getConfigCardProfile',
    () => ({}),
    gives<{ data: Record<string, boolean> }>,
  ),
}

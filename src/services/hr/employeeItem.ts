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
  /** The caller writes the query: `SerializeParam({ query, page, statusActive: 1, departmentId })`. */
  getListEmp: get(
    'hr',
    '/employee/getListEmp',
    ($query: string) => ({ $query }) as { $query: string } & Partial<Record<'query' | 'page' | 'departmentId', string>>,
    gives<Page<EmployeeItem & { userId: string }>>,
  ),
  /** By name, what the employee card shows in this organisation. */
  getConfigCardProfile: get(
    'hr',
    '/employee/getConfigCardProfile',
    () => ({}),
    gives<{ data: Record<string, boolean> }>,
  ),
}

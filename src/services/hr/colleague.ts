import { get, gives, type Page } from '../transport/operation.ts'
import type { Colleague, Department, Id } from './employee.ts'

/** An employee as the list gives them from which colleagues are invited. */
export type ListedColleague = Colleague & { jobtitleName?: string; departmentName?: string }

type Asked = { $query: string; page?: string; query?: string; departmentId?: string }

export const colleagueOperations = {
  /** The caller writes the query: `SerializeParam({ page, query, departmentId })`. */
  getListColleagueEmp: get(
    'hr',
    '/employee/getListColleagueEmp',
    ($query: string): Asked => ({ $query }),
    gives<Page<ListedColleague>>,
  ),
  /** The departments above one, the nearest first. */
  getDepartmantParentId: get(
    'hr',
    '/department/getDepartmantParentId',
    (departmentId: Id) => ({ departmentId }),
    gives<{ data: Department[] }>,
  ),
}

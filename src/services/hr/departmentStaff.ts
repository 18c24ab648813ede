import { get, gives } from '../transport/operation.ts'
import type { Colleague, Department, Id } from './employee.ts'

type ManagedDepartment = Department & { managers?: Pick<Colleague, 'zeniId' | 'fullName'>[] }

/** Who leads a department and who works there. Not in `VelmoraHr`, which loads before the home. */
export const departmentStaffOperations = {
  getApiDepartmentDetail: get(
    'hr',
    '/department/getApiDepartmentDetail',
    (id: Id) => ({ id }),
    gives<{ data: ManagedDepartment }>,
  ),
  /** The departments that the user manages. */
  getMeListDepartments: get('hr', '/department/getMeListDepartments', () => ({}), gives<{ data: Department[] }>),
  getListJotitleDepart: get(
    'hr',
    '/employee/getListJotitleDepart',
    (wanted: { departmentId: Id; jobtitleId: Id }) => wanted,
    gives<{ data: Colleague[] }>,
  ),
}

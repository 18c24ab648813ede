import { get, gives } from '../transport/operation.ts'
import type { Colleague, Department, Id } from './employee.ts'

type ManagedDepartment = Department & { managers?: Pick<Colleague, 'zeniId' | 'fullName'>[] }
export type DepartmentAddress = Partial<
  Record<'street' | 'wardName' | 'districtName' | 'cityName' | 'countryName', string>
>
type DepartmentInfo = Department & {
  address?: DepartmentAddress
  managers?: (Pick<Colleague, 'zeniId'> & Partial<Pick<Colleague, 'fullName' | 'phone'>>)[]
}

/** Who leads a department and who works there. Not in `VelmoraHr`, which loads before the home. */
export const departmentStaffOperations = {
  getApiDepartmentDetail: get(
    'hr',
    '/department/getApiDepartmentDetail',
    (id: Id) => ({ id }),
    gives<{ data: ManagedDepartment }>,
  ),
  getInfoDepart: get('hr', '/department/getInfoDepart', (id: Id) => ({ id }), gives<{ data: DepartmentInfo }>),
  /** The departments that the user manages. */
  getMeListDepartments: get('hr', '/department/getMeListDepartments', () => ({}), gives<{ data: Department[] }>),
  getListJotitleDepart: get(
    'hr',
    '/employee/getListJotitleDepart',
    (wanted: { departmentId: Id; jobtitleId: Id }) => wanted,
    gives<{ data: Colleague[] }>,
  ),
}

import { get, gives, type Page } from '../transport/operation.ts'
import type { Colleague, Department, Id } from './employee.ts'

type ManagedDepartment = Department & { managers?: Pick<Colleague, 'zeniId' | 'fullName'>[] | null }
export type DepartmentAddress = Partial<
  Record<'street' | 'wardName' | 'districtName' | 'cityName' | 'countryName', string>
>
type DepartmentInfo = Department & {
  address?: DepartmentAddress | null
  managers?: (Pick<Colleague, 'zeniId'> & Partial<Pick<Colleague, 'fullName' | 'phone'>>)[] | null
}

type Contact = { zeniId: number; departmentName?: string; jobtitleName?: string }

/** Who leads a department and who works there. Not in `VelmoraHr`, which loads before the home. */
export const departmentStaffOperations = {
  getApiDepartmentDetail: get(
    'hr',
    '/department/getApiDepartmentDetail',
    (id: Id) => ({ id }),
    gives<{ data: ManagedDepartment }>,
  ),
  getInfoDepart: get('hr', '/department/getInfoDepart', (id: Id) => ({ id }), gives<{ data: DepartmentInfo }>),
  getFullInfoDepart_ticket: get(
    'hr',
    '/department/getFullInfoDepart_ticket',
    (id: Id) => ({ id }),
    gives<{ data: Department & { managers?: (Contact & { fullName?: string })[] | null } }>,
  ),
  /** Who worked in a department at a time (UTC, to the second), a hundred a page. */
  get_persons_ticket_depart: get(
    'hr',
    '/employee/get_persons_ticket_depart',
    (wanted: { time: string; status: 1; page: number; depart: Id }) => wanted,
    gives<Page<Pick<Colleague, 'zeniId' | 'fullName' | 'mainPosition'>>>,
  ),
  /** What stands directly below a department: its people, who have a `contact`, and further departments. */
  getCompanysTructure_customs: get(
    'hr',
    '/structure/getCompanysTructure_customs',
    (departmentId: Id, query: 'isCount=true') => ({ departmentId, $query: `&${query}` }),
    gives<{ data: { name: string; contact?: Contact | null }[] }>,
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

import { get, gives, type Page, post } from '../transport/operation.ts'
import type { Colleague, Department, Id } from './employee.ts'

/** One department; `paths` are those above it. */
export type DepartmentDetail = Department & { paths?: { id: number; name?: string }[] | null }

type Managed = Department & { managers?: Colleague[] }
/** `paths` are the units above it, the nearest first; the higher a unit, the greater its level. */
export type ManagedDepartment = Managed & { paths?: (Managed & { departmentLevel: number })[] }

const oneBy = (name: string) =>
  get('hr', `/department/${name}`, (id: Id) => ({ id }), gives<{ data: DepartmentDetail }>)

const getDepartmantID = oneBy('getDepartmantID')

/** The service has one record under several names. */
export const departmentOperations = {
  getDepartmantID,
  getDepartmentById: getDepartmantID,
  getDepartmentsById: getDepartmantID,
  getDepartmentsInfoById: oneBy('getDepartmentsInfoById'),
  getFullInfoDepart: get(
    'hr',
    '/department/getFullInfoDepart',
    (id: Id) => ({ id }),
    gives<{ data: ManagedDepartment }>,
  ),
  /** The stores from whose network the request comes. */
  getByClientIp: get('hr', '/department/getByClientIp', () => ({}), gives<{ data: { departmentId: Id }[] }>),
  /** Those whose main position is in one of the departments, twenty a page. */
  getListCompanystructure: post(
    'hr',
    '/employee/getListCompanystructure',
    (page: number, filters: { departmentId: Id }[]) => ({ page, filters }),
    gives<Page<Colleague>>,
  ),
  getJobtitleById: get(
    'hr',
    '/jobtitle/getJobtitleById',
    (id: Id) => ({ id }),
    gives<{ data: { id: number; name: string } }>,
  ),
}

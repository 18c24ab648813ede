import { get, gives } from '../transport/operation.ts'
import type { Department, Id } from './employee.ts'

/** One department; `paths` are those above it. */
export type DepartmentDetail = Department & { paths?: { id: number; name?: string }[] }

const oneBy = (name: string) =>
  get('hr', `/department/${name}`, (id: Id) => ({ id }), gives<{ data: DepartmentDetail }>)

const getDepartmantID = oneBy('getDepartmantID')

/** The service has one record under several names. */
export const departmentOperations = {
  getDepartmantID,
  getDepartmentById: getDepartmantID,
  getDepartmentsById: getDepartmantID,
  getDepartmentsInfoById: oneBy('getDepartmentsInfoById'),
  getJobtitleById: get(
    'hr',
    '/jobtitle/getJobtitleById',
    (id: Id) => ({ id }),
    gives<{ data: { id: number; name: string } }>,
  ),
}

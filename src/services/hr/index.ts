import { departmentOperations } from './department.ts'
import { employeeOperations } from './employee.ts'
import { employeeRequestOperations } from './employeeRequest.ts'

/** The HR service: one line for each kind of record. */
export const VelmoraHr = {
  ...employeeOperations,
  ...employeeRequestOperations,
  ...departmentOperations,
}

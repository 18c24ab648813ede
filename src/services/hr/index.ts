import { departmentOperations } from './department.ts'
import { employeeOperations } from './employee.ts'
import { employeeItemOperations } from './employeeItem.ts'
import { employeeRequestOperations } from './employeeRequest.ts'
import { permissionOperations } from './permission.ts'
import { settingOperations } from './setting.ts'
import { structureOperations } from './structure.ts'

/** The HR service: one line for each kind of record. */
export const VelmoraHr = {
  ...employeeOperations,
  ...employeeItemOperations,
  ...employeeRequestOperations,
  ...departmentOperations,
  ...permissionOperations,
  ...settingOperations,
  ...structureOperations,
}

import { dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'

/** A department's employees, as things to choose from. */
export const employeesOf = async (departmentId: Id) => ({
  data: dataOf(await VelmoraHr.getEmployeesOfDepartment(departmentId)).map(({ employeeId, fullName, userId }) => ({
    id: employeeId,
    name: fullName,
    userId,
  })),
})

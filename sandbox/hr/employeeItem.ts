/*
 * Gives short entries of the selected company's employees for lists and pickers, along with the
 * fixed settings of which fields a profile card shows. Both lists filter the shared people and cut
 * them down with itemOf; whatever else was asked goes on to pageOf untouched.
 */
import { type Colleague, EEmployeeWorkingStatus } from '../../src/services/hr/employee.ts'
import { type EmployeeItem, employeeItemOperations } from '../../src/services/hr/employeeItem.ts'
import { pageOf } from '../collection.ts'
import { people } from '../company.ts'
import { answer } from '../service.ts'

const itemOf = ({ zeniId, fullName, mainPosition }: Colleague): EmployeeItem => ({
  zeniId,
  fullName,
  jobtitleName: mainPosition?.jobtitleName,
  departmentName: mainPosition?.departmentName,
})

// Without a status, people of any status are listed, those who no longer work included. The
// department must match exactly; departments below it don't count.
answer(employeeItemOperations.getListEmployee)(({ employeeStatus, departmentId, ...asked }, me) => {
  const wanted = people
    .all()
    .filter(
      ({ subCompanyId, mainPosition: at }) =>
        subCompanyId === me.selectedCompany &&
        (!employeeStatus || String(at?.status) === employeeStatus) &&
        (!departmentId || String(at?.departmentId) === departmentId),
    )
  return pageOf(wanted.map(itemOf), asked)
})

// Narrower than getListEmployee: the status is fixed to working, and refused accounts are left
// out. Entries also carry the userId.
answer(employeeItemOperations.getListEmp)(({ departmentId, ...asked }, me) => {
  const working = people
    .all()
    .filter(
      ({ subCompanyId, mainPosition: at, refused }) =>
        subCompanyId === me.selectedCompany &&
        !refused &&
        at?.status === EEmployeeWorkingStatus.working &&
        (!departmentId || String(at.departmentId) === departmentId),
    )
  return pageOf(
    working.map(person => ({ ...itemOf(person), userId: person.userId })),
    asked,
  )
})

answer(employeeItemOperations.getConfigCardProfile)(() => ({
  data: {
    isShowUserId: true,
    isShowPhone: true,
    isShowStartDate: true,
    isShowDepartment: true,
    isShowCompany: true,
    isShowJobtitle: true,
    isShowActing: true,
  },
}))

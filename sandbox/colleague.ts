import { colleagueOperations } from '../src/services/hr/colleague.ts'
import { EEmployeeWorkingStatus } from '../src/services/hr/employee.ts'
import { pageOf } from './collection.ts'
import { departments, people } from './company.ts'
import { answer } from './service.ts'

const aboveOf = (id: unknown) => departments.find(departments.find(id)?.parentId)

const isWithin = (id: unknown, wanted: string): boolean =>
  !!id && (String(id) === wanted || isWithin(aboveOf(id)?.id, wanted))

answer(colleagueOperations.getListColleagueEmp)(({ page, query, departmentId }, me) => {
  const found = people
    .all()
    .filter(
      ({ subCompanyId, mainPosition: at }) =>
        subCompanyId === me.selectedCompany &&
        at?.status === EEmployeeWorkingStatus.working &&
        (!departmentId || isWithin(at.departmentId, departmentId)),
    )
  return pageOf(
    found.map(({ id, zeniId, userId, orgId, fullName, mainPosition }) => ({
      id,
      zeniId,
      userId,
      orgId,
      fullName,
      jobtitleName: mainPosition?.jobtitleName,
      departmentName: mainPosition?.departmentName,
      mainPosition,
    })),
    { page, query },
  )
})

answer(colleagueOperations.getDepartmantParentId)(({ departmentId }) => {
  const above = []
  for (let next = aboveOf(departmentId); next; next = aboveOf(next.id)) above.push({ id: next.id, name: next.name })
  return { data: above }
})

/*
 * Answers two lookups for the company that the caller has selected: a page of its working staff,
 * which may be narrowed to some departments, and the departments that stand above a given one.
 * Both read the shared people and departments afresh on each request and change nothing.
 */
import { colleagueOperations } from '../../src/services/hr/colleague.ts'
import { EEmployeeWorkingStatus } from '../../src/services/hr/employee.ts'
import { pageOf } from '../collection.ts'
import { aboveOf, departments, isWithin, people } from '../company.ts'
import { answer } from '../service.ts'

answer(colleagueOperations.getListColleagueEmp)(({ page, query, departmentId }, me) => {
  // departmentId may join several ids with commas, and one match is enough: "3,7" keeps whoever is
  // within 3 or within 7. Left empty, it narrows nothing.
  const found = people
    .all()
    .filter(
      ({ subCompanyId, mainPosition: at }) =>
        subCompanyId === me.selectedCompany &&
        at?.status === EEmployeeWorkingStatus.working &&
        (!departmentId || departmentId.split(',').some(id => isWithin(at.departmentId, id))),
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

/** Who works at another of their companies just now is told what stands highest there. */
answer(colleagueOperations.getDepartmantParentId)(({ departmentId }, { selectedCompany }) => {
  // An unknown department has no companyId, so it too falls to the departments without a parent.
  const isHere = departments.find(departmentId)?.companyId === selectedCompany
  const highest = departments.all().filter(({ companyId, parentId }) => companyId === selectedCompany && !parentId)
  return { data: (isHere ? aboveOf(departmentId) : highest).map(({ id, name }) => ({ id, name })) }
})

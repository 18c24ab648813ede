/*
 * Answers who the caller is, which companies they may work in, and what may be read of colleagues
 * and departments. The selected company is state kept on the caller's own record:
 * getTransferCompany writes it, and getCompanyInfo and getDepartments read it, so a switch shows
 * in their next answers. People leave through colleagueOf, which strips the fields about their
 * access.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import { employeeOperations } from '../../src/services/hr/employee.ts'
import { launchOperations } from '../../src/services/hr/launch.ts'
import { companies, departments, everybody, type Person, personBy } from '../company.ts'
import { answer, Refusal } from '../service.ts'

answer(launchOperations.getCheckAccount)((_, me) => ({ data: { isAcceptable: !me.refused } }))

/** What others may read of a person. */
const colleagueOf = ({ role, roles, companies: _, selectedCompany, refused, tokenLife, ...colleague }: Person) =>
  colleague

answer(launchOperations.getColleague)(({ userId }) => {
  const person = personBy(userId)
  if (!person) throw new Refusal('Không tìm thấy nhân viên')
  return { data: colleagueOf(person) }
})

answer(employeeOperations.getListByCondition)(({ $body }) => ({
  data: everybody()
    .filter(({ zeniId }) => $body.some(wanted => isSameId(wanted.zeniId, zeniId)))
    .map(colleagueOf),
}))

// Roles belong to a company, so these are the ones held in the selected company, or none if it
// isn't on the caller's list.
answer(launchOperations.getCompanyInfo)((_, me) => ({
  companies: companies.filter(company => me.companies.some(({ id }) => id === company.id)),
  selectingCompanyId: me.selectedCompany,
  roles: me.companies.find(({ id }) => id === me.selectedCompany)?.roles ?? [],
}))

answer(employeeOperations.getTransferCompany)(({ companyId }, me) => {
  // Looked up among the caller's own companies, so nobody can switch into another. A failed switch
  // keeps the old selection and answers false.
  const company = me.companies.find(({ id }) => isSameId(id, companyId))
  if (company) me.selectedCompany = company.id
  return { data: !!company }
})

answer(employeeOperations.getDepartments)((_, me) => ({
  data: departments
    .all()
    .filter(({ companyId }) => companyId === me.selectedCompany)
    .map(({ id, name, parentId }) => ({ id, name, parentId })),
}))

// String() makes one form of a single id, a list or a joined text: [3, 7] becomes "3,7". Splitting
// it again compares whole ids, so 1 doesn't match 11.
answer(employeeOperations.getDepartmentByIds)(({ ids }) => ({
  data: departments
    .all()
    .filter(({ id }) => String(ids).split(',').includes(String(id)))
    .map(({ id, name, parentId }) => ({ id, name, parentId, status: 1 })),
}))

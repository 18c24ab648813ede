/*
 * Answers the employee operations from the sandbox's people, companies and departments, as they
 * concern the caller, me. Switching company writes me.selectedCompany, the field that the company
 * info and the department list go by.
 */
import { employeeOperations } from '../src/services/hr/employee.ts'
import { companies, departments, personBy } from './company.ts'
import { answer } from './service.ts'

answer(employeeOperations.getCheckAccount)((_, me) => ({ data: { isAcceptable: !me.refused } }))

answer(employeeOperations.getColleague)(({ userId }, me) => {
  // Takes the account's own fields out, so the answer holds just the rest. A userId that finds
  // nobody gives the caller.
  const { role, roles, companies: _, selectedCompany, refused, tokenLife, ...colleague } = personBy(userId) ?? me
  return { data: colleague }
})

answer(employeeOperations.getCompanyInfo)((_, me) => ({
  companies: companies.filter(company => me.companies.some(({ id }) => id === company.id)),
  selectingCompanyId: me.selectedCompany,
  roles: me.companies.find(({ id }) => id === me.selectedCompany)?.roles ?? [],
}))

answer(employeeOperations.getTransferCompany)(({ companyId }, me) => {
  // Compared as strings, so 7 and '7' match. An unknown company leaves the selection alone and
  // answers false.
  const company = me.companies.find(({ id }) => String(id) === String(companyId))
  if (company) me.selectedCompany = company.id
  return { data: !!company }
})

answer(employeeOperations.getDepartments)((_, me) => ({
  data: departments
    .all()
    .filter(({ companyId }) => companyId === me.selectedCompany)
    .map(({ id, name, parentId }) => ({ id, name, parentId })),
}))

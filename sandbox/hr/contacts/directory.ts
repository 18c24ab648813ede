/*
 * Serves the company's directory: a searchable page of contacts, and the list of departments with
 * a head count for each. Both start from staffOf, which keeps the people of the caller's selected
 * company who have the status asked for; the contacts take that status from the request, while the
 * counts are fixed to working staff.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { searchASCII } from '../../../src/core/text/foldText.ts'
import { directoryOperations } from '../../../src/services/hr/contacts/directory.ts'
import { EEmployeeWorkingStatus } from '../../../src/services/hr/employee.ts'
import { pageOf } from '../../collection.ts'
import { departments, isWithin, type Person, people } from '../../company.ts'
import { answer } from '../../service.ts'

const staffOf = (me: Person, status: unknown) =>
  people.all().filter(one => one.subCompanyId === me.selectedCompany && isSameId(one.mainPosition?.status, status))

answer(directoryOperations.getListContact)(({ page, status, query, departmentId, jobtitleId }, me) =>
  pageOf(
    staffOf(me, status)
      .filter(
        ({ fullName, userId, phone, mainPosition: at }) =>
          [fullName, userId, phone].some(text => searchASCII(text, query)) &&
          (!departmentId || isWithin(at?.departmentId, departmentId)) &&
          (!jobtitleId || isSameId(at?.jobtitleId, jobtitleId)),
      )
      .map(({ id, zeniId, userId, fullName, phone, email, mainPosition }) => ({
        id,
        zeniId,
        userId,
        fullName,
        phone,
        email,
        jobtitleName: mainPosition?.jobtitleName,
        departmentName: mainPosition?.departmentName,
      })),
    { page },
  ),
)

// The flag arrives as text, so anything but 'true' counts direct members alone. With it, a person
// counts in their own department and in those above it, so the counts may add up to more than the
// staff.
answer(directoryOperations.searchDepartmentsTicketCount)(({ withSubDepartments }, me) => {
  const belongs = withSubDepartments === 'true' ? isWithin : isSameId
  const staff = staffOf(me, EEmployeeWorkingStatus.working)
  const data = departments
    .all()
    .filter(({ companyId }) => companyId === me.selectedCompany)
    .map(({ id, name }) => ({
      id,
      name,
      count: staff.filter(one => belongs(one.mainPosition?.departmentId, id)).length,
    }))
  return { data: { data } }
})

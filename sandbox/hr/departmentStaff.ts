/*
 * Decides who belongs to a department and who leads it, and answers the requests built on that.
 * staffIn picks the direct members, managersIn picks leaders among them by job title, and
 * managedBy turns the same title test round to find the departments that a person manages. The
 * answers differ mainly in how much of each person they show. Other code imports these helpers, so
 * a change to the title pattern reaches beyond the answers here.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import { departmentStaffOperations } from '../../src/services/hr/departmentStaff.ts'
import { pageOf } from '../collection.ts'
import { departments, isWithin, type Person, people } from '../company.ts'
import { answer, Refusal } from '../service.ts'

/** The system administrator heads the department of information technology. */
const leads = (person: Person) => /trưởng|quản lý|quản trị/i.test(person.mainPosition?.jobtitleName ?? '')
/**
 * Direct members only: staff of the departments below aren't included.
 */
export const staffIn = (id: unknown) => people.all().filter(one => isSameId(one.mainPosition?.departmentId, id))
/**
 * At most two, in the order of the people list. A department where no title matches gives an empty
 * list.
 */
export const managersIn = (id: unknown) => staffIn(id).filter(leads).slice(0, 2)
/**
 * Leading depends on the title alone, so a person without a leading title manages nothing, and one
 * with it manages each department within their own.
 */
export const managedBy = (me: Person) =>
  departments.all().filter(({ id }) => leads(me) && isWithin(id, me.mainPosition?.departmentId))

const { getApiDepartmentDetail, getMeListDepartments, getListJotitleDepart } = departmentStaffOperations

answer(getApiDepartmentDetail)(({ id }) => {
  const department = departments.find(id)
  if (!department) throw new Refusal('Không tìm thấy đơn vị.')
  const managers = managersIn(id).map(({ zeniId, fullName }) => ({ zeniId, fullName }))
  return { data: { id: department.id, name: department.name, managers } }
})
answer(departmentStaffOperations.getInfoDepart)(({ id }) => {
  const department = departments.find(id)
  if (!department) throw new Refusal('Không tìm thấy đơn vị.')
  // The address is read by position: "A, B, C" gives street A, district B and city C. The
  // separator must be a comma and a space. Without an address the street is undefined, and the
  // answer below leaves the address out altogether.
  const [street, districtName, cityName] = department.address?.split(', ') ?? []
  const address = { street, wardName: 'Phường 1', districtName, cityName, countryName: 'Việt Nam' }
  const managers = managersIn(id).map(({ zeniId, fullName, phone }) => ({ zeniId, fullName, phone }))
  return { data: { id: department.id, name: department.name, ...(!!street && { address }), managers } }
})
answer(getMeListDepartments)((_, me) => ({ data: managedBy(me).map(({ id, name }) => ({ id, name })) }))
answer(getListJotitleDepart)(({ departmentId, jobtitleId }) => ({
  data: staffIn(departmentId)
    .filter(one => isSameId(one.mainPosition?.jobtitleId, jobtitleId))
    .map(({ zeniId, id, userId, orgId, fullName, phone, mainPosition }) => ({
      zeniId,
      id,
      userId,
      orgId,
      fullName,
      phone,
      mainPosition,
    })),
}))

const contactOf = ({ zeniId, mainPosition: at }: Person) => ({
  zeniId,
  departmentName: at?.departmentName,
  jobtitleName: at?.jobtitleName,
})
/** Those of a client firm find themselves among the staff that they borrow. */
const staffBeside = (me: Person, id: unknown) => [
  ...new Set([...(isSameId(me.mainPosition?.departmentId, id) ? [me] : []), ...staffIn(id)]),
]

answer(departmentStaffOperations.getFullInfoDepart_ticket)(({ id }) => {
  const department = departments.find(id)
  if (!department) throw new Refusal('Không tìm thấy đơn vị.')
  const managers = managersIn(id).map(one => ({ ...contactOf(one), fullName: one.fullName }))
  return { data: { id: department.id, name: department.name, managers } }
})
// Dates are compared as text, so both sides must be written alike with the year first. Someone
// without a starting date counts as '', which sorts before any other text, and so stays in the
// list.
answer(departmentStaffOperations.get_persons_ticket_depart)(({ time, page, depart }, me) =>
  pageOf(
    staffBeside(me, depart)
      .filter(({ startWorkingDate = '' }) => startWorkingDate <= time)
      .map(({ zeniId, fullName, mainPosition }) => ({ zeniId, fullName, mainPosition })),
    { page, page_size: 100 },
  ),
)
// Departments directly below come first, then the people. A department at the top has its missing
// parent read as '', so an empty departmentId lists the top of the tree. People carry a contact
// and departments don't.
answer(departmentStaffOperations.getCompanysTructure_customs)(({ departmentId }, me) => ({
  data: [
    ...departments
      .all()
      .filter(({ parentId }) => String(parentId ?? '') === departmentId)
      .map(({ name }) => ({ name })),
    ...staffBeside(me, departmentId).map(one => ({ name: one.fullName, contact: contactOf(one) })),
  ],
}))

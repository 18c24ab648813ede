/*
 * Describes departments and job titles: a department with the path above it, its managers, its
 * staff, and the store that the caller is taken to be in. The tree comes from the shared
 * departments, while managers and staff come from managersIn and staffIn, so the rule for who
 * leads is kept in one place.
 */
import { departmentOperations } from '../../src/services/hr/department.ts'
import { pageOf } from '../collection.ts'
import { aboveOf, departments, jobTitles, type Person, type SandboxDepartment } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { managersIn, staffIn } from './departmentStaff.ts'

for (const operation of [departmentOperations.getDepartmantID, departmentOperations.getDepartmentsInfoById]) {
  answer(operation)(({ id: wanted }, me) => {
    // An id that isn't found falls back to the caller's own department instead of a refusal.
    const { id, name, parentId } = departments.find(wanted) ?? departments.find(me.mainPosition?.departmentId)!
    // This path runs opposite to the one in getFullInfoDepart. reverse() turns the array in place,
    // so aboveOf must return a new one at each call.
    const paths = aboveOf(id).reverse()
    return { data: { id, name, parentId, paths: paths.map(({ id, name }) => ({ id, name })) } }
  })
}

answer(departmentOperations.getJobtitleById)(({ id }) => {
  // A title's id is its place in the list counted from one: id 3 reads index 2. Zero, text and
  // numbers past the end find nothing and are refused.
  const name = jobTitles[Number(id) - 1]
  if (!name) throw new Refusal('Không tìm thấy chức danh.')
  return { data: { id: Number(id), name } }
})

const asColleague = ({ id, zeniId, orgId, userId, fullName, mainPosition }: Person) => ({
  id,
  zeniId,
  orgId,
  userId,
  fullName,
  mainPosition,
})

answer(departmentOperations.getFullInfoDepart)(({ id: wanted }) => {
  const department = departments.find(wanted)
  if (!department) throw new Refusal('Không tìm thấy đơn vị.')
  const managed = ({ id, name }: SandboxDepartment) => ({ id, name, managers: managersIn(id).map(asColleague) })
  // Levels count from 1 in the order that aboveOf gives.
  const paths = aboveOf(department.id).map((above, index) => ({ ...managed(above), departmentLevel: index + 1 }))
  return { data: { ...managed(department), paths } }
})

/** People outside the stores are taken to be on a visit in the first one. */
answer(departmentOperations.getByClientIp)((_, me) => {
  const stores = departments.all().filter(({ isStore }) => isStore)
  return { data: [{ departmentId: (stores.find(({ id }) => id === me.mainPosition?.departmentId) ?? stores[0])!.id }] }
})

answer(departmentOperations.getListCompanystructure)(({ page, filters }) =>
  pageOf(filters.flatMap(({ departmentId }) => staffIn(departmentId)).map(asColleague), { page }),
)

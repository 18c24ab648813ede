import { departmentOperations } from '../../src/services/hr/department.ts'
import { pageOf } from '../collection.ts'
import { aboveOf, departments, jobTitles, type Person, people, type SandboxDepartment } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { isManager } from './structure.ts'

for (const operation of [departmentOperations.getDepartmantID, departmentOperations.getDepartmentsInfoById]) {
  answer(operation)(({ id: wanted }, me) => {
    const { id, name, parentId } = departments.find(wanted) ?? departments.find(me.mainPosition?.departmentId)!
    const paths = aboveOf(id).reverse()
    return { data: { id, name, parentId, paths: paths.map(({ id, name }) => ({ id, name })) } }
  })
}

answer(departmentOperations.getJobtitleById)(({ id }) => {
  const name = jobTitles[Number(id) - 1]
  if (!name) throw new Refusal('Không tìm thấy chức danh.')
  return { data: { id: Number(id), name } }
})

const membersOf = (departmentId: number) =>
  people.all().filter(({ mainPosition }) => mainPosition?.departmentId === departmentId)
export const managersOf = (departmentId: number) => membersOf(departmentId).filter(isManager)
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
  const managed = ({ id, name }: SandboxDepartment) => ({ id, name, managers: managersOf(id).map(asColleague) })
  const paths = aboveOf(department.id).map((above, index) => ({ ...managed(above), departmentLevel: index + 1 }))
  return { data: { ...managed(department), paths } }
})

answer(departmentOperations.getListCompanystructure)(({ page, filters }) =>
  pageOf(filters.flatMap(({ departmentId }) => membersOf(Number(departmentId))).map(asColleague), { page }),
)

import { departmentOperations } from '../../src/services/hr/department.ts'
import { aboveOf, departments, jobTitles } from '../company.ts'
import { answer, Refusal } from '../service.ts'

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

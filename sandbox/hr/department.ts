import { departmentOperations } from '../../src/services/hr/department.ts'
import { aboveOf, departments } from '../company.ts'
import { answer } from '../service.ts'

for (const operation of [departmentOperations.getDepartmantID, departmentOperations.getDepartmentsInfoById]) {
  answer(operation)(({ id: wanted }, me) => {
    const { id, name, parentId } = departments.find(wanted) ?? departments.find(me.mainPosition?.departmentId)!
    const paths = aboveOf(id).reverse()
    return { data: { id, name, parentId, paths: paths.map(({ id, name }) => ({ id, name })) } }
  })
}

/*
 * Answers two department lookups alike, with the department and its path, and falls back to the
 * caller's own department when the id is unknown.
 */
import { departmentOperations } from '../src/services/hr/department.ts'
import { departments, type SandboxDepartment } from './company.ts'
import { answer } from './service.ts'

const by = (id: unknown) => departments.all().find(department => String(department.id) === String(id))

/**
 * Outermost first, without the department itself: 111 gives 100, then 110.
 */
const above = ({ parentId }: SandboxDepartment): { id: number; name: string }[] => {
  const parent = by(parentId)
  return parent ? [...above(parent), { id: parent.id, name: parent.name }] : []
}

for (const operation of [departmentOperations.getDepartmantID, departmentOperations.getDepartmentsInfoById]) {
  answer(operation)(({ id }, me) => {
    const department = by(id) ?? by(me.mainPosition?.departmentId)!
    const { name, parentId } = department
    return { data: { id: department.id, name, parentId, paths: above(department) } }
  })
}

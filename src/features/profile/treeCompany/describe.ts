import { suffixEmptyByType, type TypeTreeCompany } from '@/kit/structure/chooser'
import { isEmployee } from '@/kit/structure/sameNode'
import { ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'

const kinds = new Map<unknown, string>([
  [EType.DEPARTMENT, 'Đơn vị'],
  [EType.DEPARTMENT_UPDATE, 'Cùng đơn vị con, tự cập nhật'],
  [EType.COMPANY, 'Công ty'],
  [EType.JOBTITLE, 'Chức danh'],
  [EType.JOBPOSITION, 'Vị trí'],
  [EType.LOCATION, 'Địa điểm'],
  [EType.GROUP, 'Nhóm'],
])

const joined = (...parts: unknown[]) => parts.filter(Boolean).join(' · ')

export const countText = ({ count }: StructureNode) => `${count ?? 0} nhân viên`

/** For a level without rows. It may well have people, where the choice doesn't list any. */
export function emptyTextOf({ count }: StructureNode, type: TypeTreeCompany = 'All') {
  const noun = suffixEmptyByType[type]
  return count ? `${noun} này không có ${noun.toLowerCase()} con` : `${noun} này chưa có thành viên nào`
}

/** The line under a name in the tree, where the place is known. */
export const treeNote = (node: StructureNode) =>
  isEmployee(node) ? joined(node.isManager && 'Quản lý', node.userId, node.jobtitleName) : countText(node)

/** The line under a name in the chosen list and in the results. */
export function listNote(node: StructureNode) {
  const { userId, jobtitleName, departmentName, pathNames } = node
  if (!isEmployee(node)) return pathNames?.length ? '' : kinds.get(node.nodeType)
  // What the path below it says isn't said twice.
  return joined(userId, ...[jobtitleName, departmentName].filter(name => name && !pathNames?.at(-1)?.includes(name)))
}

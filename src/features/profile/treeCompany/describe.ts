import { isEmployee } from '@/libComponents/structure/sameNode'
import { ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'

const kinds = new Map<unknown, string>([
  [EType.DEPARTMENT, 'Đơn vị'],
  [EType.DEPARTMENT_UPDATE, 'Cùng mọi đơn vị con, kể cả khi có thay đổi'],
  [EType.COMPANY, 'Công ty'],
  [EType.JOBTITLE, 'Chức danh'],
  [EType.JOBPOSITION, 'Vị trí'],
  [EType.LOCATION, 'Địa điểm'],
  [EType.GROUP, 'Nhóm'],
])

const joined = (...parts: unknown[]) => parts.filter(Boolean).join(' · ')

export const countText = ({ count }: StructureNode) => `${count ?? 0} nhân viên`

/** The line under a name in the tree, where the place is known. */
export const treeNote = (node: StructureNode) =>
  isEmployee(node) ? joined(node.isManager && 'Quản lý', node.userId, node.jobtitleName) : countText(node)

/** The line under a name in the chosen list and in the results. */
export function listNote(node: StructureNode) {
  if (isEmployee(node)) return joined(node.userId, node.jobtitleName, !node.pathNames && node.departmentName)
  return node.pathNames?.length ? '' : kinds.get(node.nodeType)
}

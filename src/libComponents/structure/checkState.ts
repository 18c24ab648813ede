import { isSameId } from '@/core/isSameId'
import {
  ESearchEntityType,
  ECompanyStructureType as EType,
  type NodeType,
  type StructureNode,
} from '@/services/hr/structure'
import { type CheckState, ETypeCheck } from './departmentOptions'
import { compareEmployeeWithAnother, compareItemInList, getKeyInEmployee, isEmployee } from './sameNode'

/** How much of a unit is chosen. With `byEmployees` its own staff decide as long as one of them is chosen. */
export function getIsCheckedItemForJobAndDepart(
  picked: StructureNode[],
  node: StructureNode,
  isOnlyChooseUser: boolean,
  children: StructureNode[] = [],
  byEmployees = false,
  kind?: NodeType,
  employeeField?: keyof StructureNode | null,
): CheckState {
  if (byEmployees && employeeField) {
    const staff = children.filter(child => isEmployee(child) && child[employeeField] === node.id)
    const ids = new Set(staff.map(({ zeniId }) => zeniId))
    const count = picked.filter(
      ({ nodeType, type, zeniId }) =>
        (nodeType === EType.EMPLOYEE || type === ESearchEntityType.User) && ids.has(zeniId),
    ).length
    if (count) return count === staff.length ? ETypeCheck.Check : ETypeCheck.CheckHalf
  }
  const isPicked = picked.some(
    ({ nodeType, id }) =>
      (nodeType === kind && isSameId(id, node.id)) || (nodeType === EType.COMPANY && isSameId(id, node.subCompanyId)),
  )
  if (isPicked) return ETypeCheck.Check
  const hasPickedChild = children.some(child => isCheckedItem(picked, child, isOnlyChooseUser) === ETypeCheck.Check)
  return hasPickedChild ? ETypeCheck.CheckHalf : null
}

/** How much of a node is chosen. Where only people can be chosen, those of a unit decide. */
export function isCheckedItem(
  picked: StructureNode[],
  node: StructureNode,
  isOnlyChooseUser = false,
  children: StructureNode[] = [],
): CheckState {
  if (isEmployee(node)) return picked.some(item => compareEmployeeWithAnother(item, node)) ? ETypeCheck.Check : null
  const kind = picked.find(item => compareItemInList(item, node))?.nodeType ?? node.nodeType
  const field = getKeyInEmployee(kind)
  return getIsCheckedItemForJobAndDepart(picked, node, isOnlyChooseUser, children, isOnlyChooseUser, kind, field)
}

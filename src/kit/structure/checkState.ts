import {
  ESearchEntityType,
  ECompanyStructureType as EType,
  type NodeType,
  type StructureNode,
} from '@/services/hr/structure'
import { type CheckState, ETypeCheck } from './departmentOptions'
import { getKeyInEmployee, isEmployee, plainId } from './sameNode'
import { withoutChildren } from './walks'

type Ids = Map<NodeType | undefined, Set<unknown>>
const indexes = new WeakMap<StructureNode[], Ids>()

/** A person is known by their user id; one who has no account yet, by their employee id. */
const personId = ({ zeniId, id }: StructureNode) => zeniId || (id && `employee ${id}`)

/** False when it was there already. */
function note(ids: Ids, node: StructureNode) {
  const isPerson = isEmployee(node) || (!node.nodeType && node.type === ESearchEntityType.User)
  const kind = isPerson ? EType.EMPLOYEE : node.nodeType
  const id = plainId(isPerson ? personId(node) : node.id)
  const ofKind = ids.get(kind) ?? ids.set(kind, new Set()).get(kind)!
  const before = ofKind.size
  return id !== '' && ofKind.add(id).size > before
}

/** The ids of a picked list by kind. Made once for each list, which must not change after. */
function idsOf(picked: StructureNode[]) {
  let ids = indexes.get(picked)
  if (ids) return ids
  ids = new Map()
  for (const node of picked) note(ids, node)
  indexes.set(picked, ids)
  return ids
}

/** The list and, once each, the nodes that it lacks. Its ids are noted on the way: thousands may come at once. */
export function withAdded(picked: StructureNode[], nodes: StructureNode[]) {
  const list = [...picked]
  const ids = idsOf(list)
  for (const node of nodes) {
    if ((isEmployee(node) || !holds(list, node)) && note(ids, node)) list.push(withoutChildren(node))
  }
  return list
}

/** Whether the list holds an entry of exactly that kind and id. */
export const holdsId = (picked: StructureNode[], kind: NodeType | undefined, id: unknown) =>
  !!idsOf(picked).get(kind)?.has(plainId(id))

const holdsDepartment = (picked: StructureNode[], id: unknown) =>
  holdsId(picked, EType.DEPARTMENT, id) || holdsId(picked, EType.DEPARTMENT_UPDATE, id)

/** Whether the list holds that very person or unit. */
export function holds(picked: StructureNode[], node: StructureNode) {
  const { nodeType, id } = node
  if (nodeType === EType.DEPARTMENT || nodeType === EType.DEPARTMENT_UPDATE) return holdsDepartment(picked, id)
  return holdsId(picked, nodeType, nodeType === EType.EMPLOYEE ? personId(node) : id)
}

/** Whether the list holds the node, or for a person their department, job title or company. */
const covers = (picked: StructureNode[], node: StructureNode) =>
  holds(picked, node) ||
  (isEmployee(node) &&
    (holdsDepartment(picked, node.departmentId) ||
      holdsId(picked, EType.JOBTITLE, node.jobtitleId) ||
      holdsId(picked, EType.COMPANY, node.subCompanyId)))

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
  if (!picked.length) return null
  if (byEmployees && employeeField) {
    const staff = children.filter(child => isEmployee(child) && child[employeeField] === node.id)
    const count = staff.filter(person => holds(picked, person)).length
    if (count) return count === staff.length ? ETypeCheck.Check : ETypeCheck.CheckHalf
  }
  if (holdsId(picked, kind, node.id) || holdsId(picked, EType.COMPANY, node.subCompanyId)) return ETypeCheck.Check
  const hasPickedChild = children.some(child => isCheckedItem(picked, child, isOnlyChooseUser) === ETypeCheck.Check)
  return hasPickedChild ? ETypeCheck.CheckHalf : null
}

/** How much of a node is chosen. Where only people can be chosen, those of a unit decide. */
export function isCheckedItem(
  picked: StructureNode[],
  node: StructureNode,
  isOnlyChooseUser = false,
  children?: StructureNode[],
): CheckState {
  if (isEmployee(node)) return covers(picked, node) ? ETypeCheck.Check : null
  const isFollowed = node.nodeType === EType.DEPARTMENT && holdsId(picked, EType.DEPARTMENT_UPDATE, node.id)
  const kind = isFollowed ? EType.DEPARTMENT_UPDATE : node.nodeType
  const field = getKeyInEmployee(kind)
  return getIsCheckedItemForJobAndDepart(picked, node, isOnlyChooseUser, children, isOnlyChooseUser, kind, field)
}

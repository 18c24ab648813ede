import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { isSameId } from '@/core/isSameId'
import { type CompanyStructure, ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'
import type { StructureTab, TypeTreeCompany } from './chooser'
import { getNodeTypeCompare, isEmployee } from './sameNode'

/** A leaf stays as it is: thousands of people are picked at once. */
export function withoutChildren(node: StructureNode): StructureNode {
  if (!node.subNodes) return node
  const { subNodes, ...rest } = node
  return rest
}

export const convertCompany = ({ id, name }: Pick<CompanyStructure, 'id' | 'name'>): StructureNode => ({
  id,
  name,
  nodeType: EType.COMPANY,
})

type Found = { newParentItem: StructureNode | null; pathItems: StructureNode[] }

/** The first node with that id that belongs to the tab, and the nodes above it from `node` down. */
export function findParentItemWithFlat(
  id: unknown,
  node: StructureNode,
  pathItems: StructureNode[],
  tab: StructureTab,
  isOfTab = getNodeTypeCompare,
): Found {
  if (isOfTab(node.nodeType, tab) && isSameId(id, node.id)) return { newParentItem: node, pathItems }
  // Nobody could go back up through a node without an id.
  for (const child of (!isNullOrEmpty(node.id) && node.subNodes) || []) {
    const found = findParentItemWithFlat(id, child, [], tab, isOfTab)
    if (found.newParentItem) return { ...found, pathItems: [...pathItems, withoutChildren(node), ...found.pathItems] }
  }
  return { newParentItem: null, pathItems }
}

/** Adds every unit below a node to the list, or with `onlyUsers` the people within those units, but not its own. */
export function _returnAllChildItem(
  node: StructureNode | null | undefined,
  list: StructureNode[] = [],
  onlyUsers = false,
  isBelowUnit = false,
) {
  if (!node?.subNodes) return list
  for (const child of node.subNodes) {
    const isPerson = isEmployee(child)
    if (isBelowUnit ? isPerson : !onlyUsers && !isPerson) list.push(withoutChildren(child))
    _returnAllChildItem(child, list, onlyUsers, onlyUsers && (isBelowUnit || !isPerson))
  }
  return list
}

/** Adds everything below a node to the list, from top to bottom. */
export function getListChilds(node: StructureNode, onlyDepartments = false, list: StructureNode[] = []) {
  for (const child of node.subNodes ?? []) {
    if (!onlyDepartments || child.nodeType === EType.DEPARTMENT) list.push(child)
    if (child.subNodes) getListChilds(child, onlyDepartments, list)
  }
  return list
}

const kinds = {
  User: EType.EMPLOYEE,
  Department: EType.DEPARTMENT,
  Jobtitle: EType.JOBTITLE,
  JobPosition: EType.JOBPOSITION,
}

/** What the chooser, opened for that type, can hold of everything below a node. */
export const getListChildsByTypeTreeCompany = (node: StructureNode, type: TypeTreeCompany = 'All') =>
  getListChilds(node).filter(({ nodeType }) => type === 'All' || nodeType === kinds[type])

export const getChildExceptEmployee = (nodes: StructureNode[], isWithoutEmployees: boolean) =>
  isWithoutEmployees ? nodes.filter(node => !isEmployee(node)) : nodes

export const checkHasChildDep = (node: StructureNode) => getListChilds(node, true).length > 0

/** The units alone: those below a manager move up to the manager's place. */
export function getAllDepartmentChild(nodes: StructureNode[] = []): StructureNode[] {
  const units = getChildExceptEmployee(nodes, true)
  if (units.length) return units.map(unit => ({ ...unit, subNodes: getAllDepartmentChild(unit.subNodes) }))
  for (const { subNodes } of nodes) {
    const below = getAllDepartmentChild(subNodes)
    if (below.length) return below
  }
  return []
}

/** The picked departments at or below a node, each as one that follows changes, with all units below it. */
export function findDepartmentUpdate(node: StructureNode, picked: StructureNode[]): StructureNode[] {
  if (node.nodeType === EType.DEPARTMENT && picked.some(({ id }) => isSameId(id, node.id))) {
    return [{ ...withoutChildren(node), nodeType: EType.DEPARTMENT_UPDATE }, ..._returnAllChildItem(node)]
  }
  return (node.subNodes ?? []).flatMap(child => findDepartmentUpdate(child, picked))
}

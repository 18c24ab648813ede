import { isSameId } from '@/core/isSameId'
import { ECompanyStructureType as EType, type NodeType, type StructureNode } from '@/services/hr/structure'
import { EStructureTab } from '@/store/treeCompany'
import type { StructureTab } from './chooser'

export const isEmployee = ({ nodeType }: StructureNode) => nodeType === EType.EMPLOYEE

/** Whether a picked node is that node of the tree. */
export const compareItemInList = (picked: StructureNode, node: StructureNode) => {
  if (picked.nodeType === EType.DEPARTMENT_UPDATE && node.nodeType === EType.DEPARTMENT) {
    return isSameId(picked.id, node.id)
  }
  return (
    picked.nodeType === node.nodeType &&
    (isSameId(picked.id, node.id) || (isEmployee(node) && isSameId(picked.zeniId, node.zeniId)))
  )
}

/** The field in which an employee names a unit of that kind. */
export const getKeyInEmployee = (nodeType?: NodeType) => {
  if (nodeType === EType.DEPARTMENT || nodeType === EType.DEPARTMENT_UPDATE) return 'departmentId'
  if (nodeType === EType.JOBTITLE) return 'jobtitleId'
  return nodeType === EType.COMPANY ? 'subCompanyId' : null
}

/** Whether a pick covers a node: it is that node, or the unit in which that employee works. */
export const compareEmployeeWithAnother = (picked: StructureNode, node: StructureNode, matchUpdate = false) => {
  if (!isEmployee(node)) {
    const isUpdated = matchUpdate && picked.nodeType === EType.DEPARTMENT_UPDATE && node.nodeType === EType.DEPARTMENT
    return (isUpdated || picked.nodeType === node.nodeType) && isSameId(picked.id, node.id)
  }
  if (isEmployee(picked)) return isSameId(picked.zeniId, node.zeniId)
  const key = getKeyInEmployee(picked.nodeType)
  return !!key && isSameId(picked.id, node[key])
}

/** Whether a tab is looked through for nodes of that kind. That of the locations is looked through for positions. */
export const getNodeTypeCompare = (nodeType: NodeType | null | undefined, tab: StructureTab) => {
  if (tab === EStructureTab.DEPT) return nodeType === EType.DEPARTMENT || nodeType === EType.DEPARTMENT_UPDATE
  return nodeType === (tab === EStructureTab.JOBTITLE ? EType.JOBTITLE : EType.JOBPOSITION)
}

/** Equal for an id as a number and as text. Numbers stay numbers, which a set of thousands takes much faster. */
export const plainId = (id: unknown) =>
  typeof id === 'string' && String(Number(id)) === id ? Number(id) : ((id ?? '') as string | number)

export const plainKind = (kind?: NodeType) => (kind === EType.DEPARTMENT_UPDATE ? EType.DEPARTMENT : kind)

/** Equal for two nodes that are the same choice. A person may stand in several departments. */
export const keyOf = (node: StructureNode) =>
  (isEmployee(node) && plainId(node.zeniId)) || `${plainKind(node.nodeType)} ${node.id}`

/** The candidates that the list doesn't hold, each once. Also takes a set of nodes out of a list. */
export const onReturnCheckDuplicateItems = (candidates: StructureNode[], list: StructureNode[]) => {
  const held = new Set(list.map(keyOf))
  return candidates.filter(node => {
    const key = keyOf(node)
    return !held.has(key) && held.add(key)
  })
}

/** The list without a node, and where it stood: -1 when it wasn't there. */
export const findAndSpliceNodeItem = (list: StructureNode[], node: StructureNode, key?: keyof StructureNode) => {
  const index = list.findIndex(item =>
    key ? item.nodeType === node.nodeType && isSameId(item[key], node[key]) : keyOf(item) === keyOf(node),
  )
  return { newValue: list.filter((_, at) => at !== index), index }
}

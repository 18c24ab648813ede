import { isSameId } from '@/core/isSameId'
import { holds, holdsId, isCheckedItem } from '@/kit/structure/checkState'
import { getIdCompare, type StructureTab } from '@/kit/structure/chooser'
import { ETypeCheck, getDataAdvanceDepartment } from '@/kit/structure/departmentOptions'
import { compareItemInList, getNodeTypeCompare, isEmployee } from '@/kit/structure/sameNode'
import { convertCompany, findParentItemWithFlat, getChildExceptEmployee, getListChilds } from '@/kit/structure/walks'
import type { Id, Position } from '@/services/hr/employee'
import { type CompanyStructure, ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'
import { EStructureTab } from '@/store/treeCompany'
import type { Scope } from './params'
import { isForAll, isForOnePerson, listsPeople } from './scope'

type List = StructureNode[]

/** One level of the tree. `path` leads from the company down to the parent; at the company it is the company. */
export type Level = { node: StructureNode; path: List; managers: List; children: List }

/** Stands for the id of the company, which a unit may have too. */
export const companyLevel = 'company'

export const isCompany = ({ nodeType }: StructureNode) => nodeType === EType.COMPANY
export const idToOpen = (node: StructureNode) => (isCompany(node) ? companyLevel : (node.id ?? undefined))

/** What a node lists: its managers, and what stands below them. */
export function rowsOf({ subNodes = [] }: StructureNode, scope: Scope) {
  const holder = (subNodes ?? []).findLast(child => isEmployee(child) && child.subNodes?.length)
  const hasPeople = listsPeople(scope)
  return {
    managers: holder && hasPeople ? subNodes.map(child => ({ ...child, isManager: true, subNodes: [] })) : [],
    children: getChildExceptEmployee(holder?.subNodes ?? subNodes ?? [], !hasPeople),
  }
}

/** A location can be opened too, though nobody starts at one. */
const isOfTab: typeof getNodeTypeCompare = (kind, tab) =>
  getNodeTypeCompare(kind, tab) || (tab === EStructureTab.LOCATION && kind === EType.LOCATION)

/** The level of the open node; until the user moves, that of their own place; the company where neither is found. */
export function levelOf(
  company: CompanyStructure,
  tab: StructureTab,
  idActive: Id | undefined,
  ownPlace: Position | null | undefined,
  scope: Scope,
): Level {
  const field = getIdCompare(tab)
  const id = idActive ?? (field && ownPlace?.[field])
  const top = convertCompany(company)
  const subNodes = company.structure ?? []
  for (const child of subNodes) {
    const { newParentItem: node, pathItems } = findParentItemWithFlat(id, child, [top], tab, isOfTab)
    if (node) return { node, path: pathItems.filter(item => !isEmployee(item)), ...rowsOf(node, scope) }
  }
  const count = subNodes.reduce((sum, child) => sum + (child.count ?? Number(isEmployee(child))), 0)
  const node = { ...top, count, subNodes }
  return { node, path: [top], ...rowsOf(node, scope) }
}

const descendants = new WeakMap<StructureNode, List>()
function allBelow(node: StructureNode) {
  if (!descendants.has(node)) descendants.set(node, getListChilds(node))
  return descendants.get(node)!
}

/** Partly chosen is a unit with a pick at any depth below it. */
export const stateOf = (list: List, node: StructureNode, scope: Scope) =>
  isCheckedItem(list, node, scope.isOnlyChooseUser, isEmployee(node) ? undefined : allBelow(node))

/** Whether one of these departments is chosen as one entry for everything below it. */
export const isFollowed = (list: List, nodes: List) =>
  nodes.some(({ nodeType, id }) => nodeType === EType.DEPARTMENT && holdsId(list, EType.DEPARTMENT_UPDATE, id))

/** The mark of a row. It is `included` where another entry stands for it, so that a tick could change nothing. */
export type Mark = 'off' | 'half' | 'on' | 'included'

export function markOf(list: List, node: StructureNode, scope: Scope, isBelowFollowed = false): Mark {
  if (holds(list, node)) return 'on'
  if (!scope.isMultiple) return 'off'
  if (isBelowFollowed) return 'included'
  const state = stateOf(list, node, scope)
  if (state !== ETypeCheck.Check) return state ? 'half' : 'off'
  return scope.isOnlyChooseUser && !isEmployee(node) ? 'on' : 'included'
}

/** Only what is chosen itself can be taken out. */
const isCheckAllChild = (list: List, { node, managers, children }: Level) =>
  holds(list, node) || [...managers, ...children].every(child => holds(list, child))

/** Whether a tick may mean more than one thing: the unit alone, or with some of those below it. */
export const hasOptions = (node: StructureNode, scope: Scope) =>
  !!scope.isMultiple &&
  !(scope.takesWholeDepartments && node.nodeType === EType.DEPARTMENT) &&
  !rowsOf(node, scope).children.every(isEmployee)

/** What the control beside the open node says; nothing where it is hidden, as where it could change nothing. */
export function chooseTextOf(list: List, level: Level, scope: Scope) {
  const takesCompany = isForAll(scope) && !scope.takesWholeDepartments
  if ((isCompany(level.node) && !takesCompany) || isForOnePerson(scope) || isFollowed(list, level.path)) return
  if (markOf(list, level.node, scope) === 'included') return
  if (scope.takesWholeDepartments && holds(list, level.node)) return 'Bỏ chọn'
  if (!scope.isMultiple || !isForAll(scope) || !level.children.every(isEmployee)) return 'Chọn'
  return isCheckAllChild(list, level) ? 'Bỏ chọn tất cả' : 'Chọn tất cả'
}

/** The rows of a unit's options. The one without an id is the default pick. */
export function optionsOf(list: List, node: StructureNode, scope: Scope) {
  const state = stateOf(list, node, scope)
  const withUpdate = node.nodeType === EType.DEPARTMENT && !scope.isOnlyChooseUser
  const options = getDataAdvanceDepartment(state, withUpdate)
  const canBeAlone = !scope.isOnlyChooseUser || (!isCompany(node) && node.subNodes?.some(isEmployee))
  return state !== ETypeCheck.Check && canBeAlone
    ? [{ id: undefined, name: 'Chỉ chọn đơn vị này' }, ...options]
    : options
}

/** A search result with its children, which the picks look at. */
export function inTree(companies: CompanyStructure[], item: StructureNode) {
  if (isEmployee(item)) return item
  const company = companies.find(({ id }) => isSameId(id, item.parentIds?.[0]))
  return getListChilds({ subNodes: company?.structure }).find(node => compareItemInList(item, node)) ?? item
}

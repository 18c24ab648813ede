import { isSameId } from '@/core/isSameId'
import { holds, holdsId, withAdded } from '@/kit/structure/checkState'
import { type DepartmentOption, E_DepAddAdvance } from '@/kit/structure/departmentOptions'
import { isEmployee, onReturnCheckDuplicateItems } from '@/kit/structure/sameNode'
import { _returnAllChildItem, getListChilds, getListChildsByTypeTreeCompany } from '@/kit/structure/walks'
import { ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'
import type { Scope } from './params'

type List = StructureNode[]

const takeOut = (list: List, nodes: List) => (list.length ? onReturnCheckDuplicateItems(list, nodes) : list)
const holdsAll = (list: List, nodes: List) => nodes.every(node => holds(list, node))
const isDepartment = ({ nodeType }: StructureNode) => nodeType === EType.DEPARTMENT

/** The people of a unit itself, managers and staff, without those of the units below it. */
export const getEmployeeInThisDepartment = (node: StructureNode): List =>
  (node.subNodes ?? []).filter(isEmployee).flatMap(person => [person, ...getEmployeeInThisDepartment(person)])

/** Of the nodes, only departments and people leave the list. */
const _returnRemoveAllChildItem = (list: List, nodes: List) =>
  takeOut(
    list,
    nodes.filter(node => isDepartment(node) || isEmployee(node)),
  )

/** In or out, whatever its kind and whatever is below it. */
export const plainPick = (list: List, node: StructureNode) =>
  holds(list, node) ? takeOut(list, [node]) : withAdded(list, [node])

function pickPeopleOf(list: List, unit: StructureNode) {
  const people = getEmployeeInThisDepartment(unit)
  return holdsAll(list, people) ? takeOut(list, people) : withAdded(takeOut(list, people), people)
}

function pickCompany(list: List, company: StructureNode, { isMultiple, typeTreeCompany }: Scope) {
  if (typeTreeCompany === 'Department') {
    if (!isMultiple) return list
    const units = _returnAllChildItem(company)
    return holdsAll(list, units) ? takeOut(list, units) : withAdded(list, units)
  }
  if (holds(list, company)) return takeOut(list, [company])
  return withAdded(isMultiple ? list.filter(({ subCompanyId }) => !isSameId(subCompanyId, company.id)) : [], [company])
}

const isPlace = ({ nodeType }: StructureNode) => nodeType === EType.LOCATION || nodeType === EType.GROUP

/** A department as the chooser keeps it. */
export const asPicked = (node: StructureNode, scope: Scope): StructureNode =>
  scope.takesWholeDepartments && isDepartment(node) ? { ...node, nodeType: EType.DEPARTMENT_UPDATE } : node

/** The chosen list after the default pick of a node, which comes with its children. */
export function handleClickNodeDefault(list: List, node: StructureNode, scope: Scope): List {
  if (node.nodeType === EType.COMPANY) return pickCompany(list, node, scope)
  if (isPlace(node)) return list
  if (holds(list, node)) return takeOut(list, [node])
  if (!scope.isMultiple) return withAdded([], [node])
  if (isEmployee(node)) return withAdded(list, [node])
  if (scope.isOnlyChooseUser) return pickPeopleOf(list, node)
  const picked = asPicked(node, scope)
  const covered = picked === node ? _returnAllChildItem(node, [], true) : getListChilds(node)
  return withAdded(takeOut(list, covered), [picked])
}

/** What a tick does in a multiple choice. The default pick would pass over locations and groups. */
export function tick(list: List, node: StructureNode, scope: Scope) {
  if (!isPlace(node)) return handleClickNodeDefault(list, node, scope)
  return scope.isOnlyChooseUser ? pickPeopleOf(list, node) : plainPick(list, node)
}

/** "Bỏ chọn tất cả" over people who were ticked one by one: the default pick would add their unit to them. */
export function untickRows(list: List, unit: StructureNode, rows: List) {
  if (!holds(list, unit) && rows.length && holdsAll(list, rows)) return takeOut(list, rows)
}

/** The departments one level down, which may stand under a manager; or in their place their people. */
function levelOne(node: StructureNode, asPeople: boolean, withEmployees = false): List {
  const children = node.subNodes ?? []
  if (children.some(isDepartment)) {
    return children.flatMap(child => {
      if (isDepartment(child)) return asPeople ? getEmployeeInThisDepartment(child) : [child]
      return withEmployees && isEmployee(child) ? [child] : []
    })
  }
  let found: List = []
  for (const child of children) if (!found.length) found = levelOne(child, asPeople)
  return withEmployees ? [...children.filter(isEmployee).reverse(), ...found] : found
}

/** The chosen list after a department option; without an option, after the default pick. */
export function handleClickNodeTypeAdvance(
  list: List,
  node: StructureNode,
  option: DepartmentOption['id'] | undefined,
  scope: Scope,
): List {
  const asPeople = !!scope.isOnlyChooseUser
  const itself = asPeople ? getEmployeeInThisDepartment(node) : [node]
  const below = () => _returnAllChildItem(node, [], asPeople)
  const withoutBelow = () =>
    list.length ? _returnRemoveAllChildItem(list, getListChildsByTypeTreeCompany(node, scope.typeTreeCompany)) : list
  switch (option) {
    case E_DepAddAdvance.CHILD_LEVEL_1:
      return withAdded(list, levelOne(node, asPeople))
    case E_DepAddAdvance.PARENT_CHILD_LEVEL_1:
      return withAdded(list, asPeople ? [...levelOne(node, true, true), ...itself] : [node, ...levelOne(node, false)])
    case E_DepAddAdvance.ALL_CHILD:
      return withAdded(list, below())
    case E_DepAddAdvance.PARENT_CHILD_ALL:
      if (isDepartment(node) && holdsId(list, EType.DEPARTMENT_UPDATE, node.id)) return list
      return withAdded(withoutBelow(), itself.concat(below()))
    case E_DepAddAdvance.PARENT_CHILD_ALL_UPDATE:
      return withAdded(takeOut(withoutBelow(), [node]), [{ ...node, nodeType: EType.DEPARTMENT_UPDATE }])
    case E_DepAddAdvance.REMOVE_PARENT_CHILD_ALL:
      return takeOut(withoutBelow(), [node])
    case E_DepAddAdvance.REMOVE_THIS_DEPARTMENT:
      return takeOut(list, itself)
    default:
      return handleClickNodeDefault(list, node, scope)
  }
}

import { ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'
import { EStructureTab } from '@/store/treeCompany'
import { isCheckedItem } from './checkState'
import { _convertCompanyToSearchEntity, _convertSearchEntityToCompany } from './convert'
import { DataAddDepAdvance, DataRemoveHalfAdvance, ETypeCheck, getDataAdvanceDepartment } from './departmentOptions'
import {
  compareEmployeeWithAnother,
  compareItemInList,
  findAndSpliceNodeItem,
  onReturnCheckDuplicateItems,
} from './sameNode'
import { filterCompany } from './search'
import {
  _returnAllChildItem,
  findDepartmentUpdate,
  findParentItemWithFlat,
  getAllDepartmentChild,
  getListChildsByTypeTreeCompany,
} from './walks'

const unit = (id: StructureNode['id'], name: string, subNodes: StructureNode[] = []): StructureNode => ({
  id,
  name,
  nodeType: EType.DEPARTMENT,
  subCompanyId: 1,
  subNodes,
})
const person = (zeniId: number, name: string, departmentId: number, subNodes: StructureNode[] = []): StructureNode => ({
  id: zeniId + 500,
  zeniId,
  name,
  departmentId,
  userId: `AP${zeniId}`,
  subCompanyId: 1,
  nodeType: EType.EMPLOYEE,
  subNodes,
})
const pick = (nodeType: StructureNode['nodeType'], id: StructureNode['id']): StructureNode => ({ nodeType, id })

const shop = unit(21, 'Cửa hàng Lê Lợi', [person(3, 'Chi', 21), person(4, 'Dũng', 21)])
const sales = unit(20, 'Bán hàng', [person(1, 'An', 20, [person(2, 'Bình', 20), shop, unit(22, 'Kho')])])
const office = unit(10, 'Văn phòng', [unit(11, 'Nhân sự', [person(5, 'Em', 11)])])
const company = { id: 1, name: 'An Phú', structure: [office, sales] }

const names = (nodes: StructureNode[]) => nodes.map(({ name }) => name).join(', ')

test.each([
  ['a number and its text', compareItemInList(pick(EType.COMPANY, 1), pick(EType.COMPANY, '1')), true],
  ['two kinds', compareItemInList(pick(EType.COMPANY, 1), pick(EType.JOBTITLE, 1)), false],
  ['nobody and nobody', compareItemInList({ nodeType: EType.EMPLOYEE }, { nodeType: EType.EMPLOYEE }), false],
  ['a followed department', compareItemInList(pick(EType.DEPARTMENT_UPDATE, 21), shop), true],
  ['a department and its staff', compareEmployeeWithAnother(pick(EType.DEPARTMENT, '21'), person(3, '', 21)), true],
  ['a position and its staff', compareEmployeeWithAnother(pick(EType.JOBPOSITION, 21), person(3, '', 21)), false],
])('same or covered: %s', (_, found, expected) => expect(found).toBe(expected))

test.each(Object.entries(EType))('a picked %s comes back from the records of other services', (_, nodeType) => {
  const node = nodeType === EType.EMPLOYEE ? person(3, 'Chi', 21) : { ...pick(nodeType, 7), name: 'Bảy' }
  expect(_convertSearchEntityToCompany(_convertCompanyToSearchEntity(node))).toMatchObject({
    id: node.id,
    name: node.name,
    nodeType,
  })
})

test('the way to a node leads through the units and managers above it', () => {
  const find = (id: unknown, node: StructureNode) => findParentItemWithFlat(id, node, [], EStructureTab.DEPT)
  expect(find('21', sales).newParentItem).toBe(shop)
  expect(names(find('21', sales).pathItems)).toBe('Bán hàng, An')
  expect(find(20, sales)).toEqual({ newParentItem: sales, pathItems: [] })
  expect(find(21, { ...sales, id: null }).newParentItem).toBeNull()
})

test.each([
  ['all units', names(_returnAllChildItem(sales)), 'Cửa hàng Lê Lợi, Kho'],
  ['people of the units, not its own', names(_returnAllChildItem(sales, [], true)), 'Chi, Dũng'],
  ['units without managers', names(getAllDepartmentChild(sales.subNodes)), 'Cửa hàng Lê Lợi, Kho'],
  ['what "User" can hold', names(getListChildsByTypeTreeCompany(sales, 'User')), 'An, Bình, Chi, Dũng'],
  [
    'a followed department',
    names(findDepartmentUpdate(sales, [pick(EType.DEPARTMENT_UPDATE, '20')])),
    'Bán hàng, Cửa hàng Lê Lợi, Kho',
  ],
])('below a department: %s', (_, found, expected) => expect(found).toBe(expected))

test.each([
  ['without accents, in order', 'nhan su', 'All', 'An Phú > Văn phòng > Nhân sự'],
  ['staff under a manager, by their code', 'ap2', 'All', 'An Phú > Bán hàng > Bình'],
  ['a last word with the blank that phones add', 'Nhân sự ', 'All', 'An Phú > Văn phòng > Nhân sự'],
  ['no people for other types', 'Bình', 'Department', ''],
] as const)('search finds %s', (_, keyword, type, expected) => {
  const found = filterCompany([company, { id: 2, name: 'Sông Xanh', structure: [] }], keyword, type)
  expect(found.map(({ name, pathNames }) => [...pathNames!, name].join(' > ')).join(', ')).toBe(expected)
  expect(filterCompany([company], keyword, type).map(({ pathNames }) => pathNames?.[0])).not.toContain('An Phú')
})

const [chi, dung] = shop.subNodes!
test.each([
  ['all of its people', [chi!, dung!], ETypeCheck.Check],
  ['one of its people', [chi!], ETypeCheck.CheckHalf],
  ['the company', [pick(EType.COMPANY, 1)], ETypeCheck.Check],
  ['the department, followed', [pick(EType.DEPARTMENT_UPDATE, 21)], ETypeCheck.Check],
  ['another department', [pick(EType.DEPARTMENT, 22)], null],
])('a shop, when somebody picked %s', (_, picked, expected) => {
  expect(isCheckedItem(picked, shop, true, shop.subNodes)).toBe(expected)
})

test('a region is half chosen with one of its shops', () => {
  expect(isCheckedItem([pick(EType.DEPARTMENT, 21)], sales, false, [shop])).toBe(ETypeCheck.CheckHalf)
})

test('a list holds everything once, and gives back what it is asked to', () => {
  const followed = pick(EType.DEPARTMENT_UPDATE, 21)
  expect(onReturnCheckDuplicateItems([shop, chi!, { ...chi!, id: 9 }, sales], [followed])).toEqual([chi, sales])
  expect(findAndSpliceNodeItem([sales, followed], shop)).toEqual({ newValue: [sales], index: 1 })
  expect(findAndSpliceNodeItem([sales], chi!, 'zeniId')).toEqual({ newValue: [sales], index: -1 })
})

test('following changes is offered only where it can be kept', () => {
  expect(getDataAdvanceDepartment(null, true)).toEqual(DataAddDepAdvance)
  expect(getDataAdvanceDepartment(ETypeCheck.CheckHalf, false)).toHaveLength(DataRemoveHalfAdvance.length - 1)
})

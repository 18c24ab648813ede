/*
 * Turns the flat lists of companies, departments and people into the trees and groups of the
 * company structure. The first view nests departments under their parents, with staff inside; the
 * other three gather a company's people under a shared job title, position or address. Trees and
 * groups are built anew for each request and nothing is stored. A second request returns the bare
 * units without people.
 */
import {
  type CompanyStructure,
  ECompanyStructureType as EType,
  ETypeDepartment,
  type StructureNode,
  structureOperations,
} from '../../src/services/hr/structure.ts'
import { companies, departments, type Person, type SandboxDepartment } from '../company.ts'
import { answer } from '../service.ts'
import { staff } from './largeCompany.ts'

const employee = ({ id, zeniId, userId, fullName, email, subCompanyId, mainPosition }: Person): StructureNode => ({
  id,
  name: fullName,
  nodeType: EType.EMPLOYEE,
  zeniId,
  userId,
  email,
  subCompanyId,
  departmentId: mainPosition?.departmentId,
  departmentName: mainPosition?.departmentName,
  jobtitleId: mainPosition?.jobtitleId,
  jobtitleName: mainPosition?.jobtitleName,
})

/**
 * Goes by words in the job title, in either case and anywhere in it. Somebody without a main
 * position counts as no manager.
 */
const isManager = ({ mainPosition }: Person) => /trưởng|quản lý/i.test(mainPosition?.jobtitleName ?? '')

/**
 * The store flag is looked at first, so it outweighs the name. The rest depends on how the name
 * begins, and renaming a department can change its kind.
 */
const kindOf = ({ name, isStore }: SandboxDepartment) => {
  if (isStore) return ETypeDepartment.Store
  if (name.startsWith('Vùng')) return ETypeDepartment.Area
  return name.startsWith('Xưởng') ? ETypeDepartment.Factory : ETypeDepartment.Department
}

/**
 * Counts people at any depth, while departments add nothing themselves. A manager with two people
 * below gives 1 + 2 = 3.
 */
const countOf = (nodes: StructureNode[]): number =>
  nodes.reduce((sum, { nodeType, subNodes = [] }) => sum + (nodeType === EType.EMPLOYEE ? 1 : 0) + countOf(subNodes), 0)

/** Where a department has managers, everybody and everything else in it stands below the first of them. */
function departmentNode(department: SandboxDepartment): StructureNode {
  const { id, name, companyId } = department
  const own = staff().people.filter(({ mainPosition }) => mainPosition?.departmentId === id)
  const managers = own.filter(isManager).map(employee)
  // Departments below this one are added after the staff. `departmentNodes` calls back into this
  // function, so the tree grows until a department has no children.
  const rest = [...own.filter(person => !isManager(person)).map(employee), ...departmentNodes(companyId, id)]
  // With managers A and B, A carries the staff and the lower departments, while B stands beside A
  // with nothing below.
  const subNodes = managers.length
    ? managers.map((manager, index) => (index ? manager : { ...manager, subNodes: rest }))
    : rest
  return {
    id,
    name,
    nodeType: EType.DEPARTMENT,
    type: kindOf(department),
    subCompanyId: companyId,
    count: countOf(subNodes),
    subNodes,
  }
}

/**
 * Without a `parentId` it finds the departments that have none, which are the top of the tree. The
 * first view relies on this by passing the company alone.
 */
const departmentNodes = (companyId: unknown, parentId?: number): StructureNode[] =>
  staff()
    .departments.filter(department => department.companyId === companyId && department.parentId === parentId)
    .map(departmentNode)

type Unit = Pick<StructureNode, 'id' | 'name'> | undefined

/** The people of a company under what they share, with nothing between. */
const groups = (nodeType: StructureNode['nodeType'], unitOf: (person: Person) => Unit) => (companyId: number) => {
  const nodes = new Map<unknown, StructureNode & { subNodes: StructureNode[] }>()
  for (const person of staff().people.filter(({ subCompanyId }) => subCompanyId === companyId)) {
    const unit = unitOf(person)
    // People without such a unit are left out, so the counts of a view can add up to less than the
    // company's staff.
    if (!unit) continue
    // People are grouped by `unit.id`, not by name. A position's id is department times 100 plus
    // job title: 12 and 5 give 1205. Such ids stay distinct while job title ids are below 100.
    const node = nodes.get(unit.id) ?? { ...unit, nodeType, subCompanyId: companyId, subNodes: [] }
    node.subNodes.push(employee(person))
    nodes.set(unit.id, node)
  }
  return [...nodes.values()].map(node => ({ ...node, count: node.subNodes.length }))
}

/** The four views of the structure, by their numbers. */
const views: Record<string, (companyId: number) => StructureNode[]> = {
  1: departmentNodes,
  2: groups(EType.JOBTITLE, ({ mainPosition: at }) => (at ? { id: at.jobtitleId, name: at.jobtitleName } : undefined)),
  3: groups(EType.JOBPOSITION, ({ mainPosition: at }) =>
    at ? { id: at.departmentId * 100 + at.jobtitleId, name: `${at.jobtitleName} - ${at.departmentName}` } : undefined,
  ),
  4: groups(EType.LOCATION, ({ mainPosition }) => {
    // The id is the department's, so two departments at one address stay separate groups. A
    // department without an address is left out.
    const { id, address } = departments.find(mainPosition?.departmentId) ?? {}
    return address ? { id, name: address } : undefined
  }),
}

// Only the last digit of `tab` picks the view, so 1 and 11 show the same one; a number without a
// view gives an empty structure. The flag for all companies arrives as text, hence the comparison
// with 'true'.
answer(structureOperations.getStructuresBy)(({ tab, isGetAllCompany }, me) =>
  companies
    .filter(({ id }) => isGetAllCompany === 'true' || id === me.selectedCompany)
    .map(({ id, name }): CompanyStructure => ({ id, name, structure: views[Number(tab) % 10]?.(Number(id)) ?? [] })),
)

const unitsOf = (companyId: number) =>
  departments.all().flatMap(unit => (unit.companyId === companyId ? [{ ...unit, nodeType: EType.DEPARTMENT }] : []))

answer(structureOperations.getEntities)(({ kind }) => ({
  data: JSON.stringify(
    companies.map(({ id, name }): CompanyStructure => {
      // Kind '12' asks for job titles, and anything else gets departments.
      const nodes = (kind === '12' ? views[2]! : unitsOf)(Number(id))
      // Drops the people and counts that the job title view carries. The list goes out as JSON
      // text inside `data`, so the client has to parse it once more.
      return { id, name, structure: nodes.map(({ id, name, nodeType }) => ({ id, name, nodeType })) }
    }),
  ),
}))

import { get, gives } from '../transport/operation.ts'
import type { Id } from './employee.ts'

type ValueOf<Table> = Table[keyof Table]

/** What a node of the company structure is. */
export const ECompanyStructureType = {
  EMPLOYEE: 1,
  DEPARTMENT: 2,
  /** A department chosen with everything below it, also what will be added later. */
  DEPARTMENT_UPDATE: 3,
  COMPANY: 4,
  JOBTITLE: 5,
  JOBPOSITION: 6,
  GROUP: 7,
  LOCATION: 8,
} as const
export type NodeType = ValueOf<typeof ECompanyStructureType>

export const ETypeDepartment = { Department: 1, Area: 2, WareHouse: 3, Factory: 4, Store: 5 } as const
export type DepartmentType = ValueOf<typeof ETypeDepartment>

/** What a chosen person or unit is in the records of every service: a task's followers, a form's approvers. */
export const ESearchEntityType = {
  Department: 1,
  Jobtitle: 2,
  JobPosition: 3,
  User: 4,
  Company: 5,
  SubCompany: 6,
  DepartmentUpdate: 7,
  Group: 8,
  WorkPosition: 9,
} as const
export type EntityType = ValueOf<typeof ESearchEntityType>

type MaybeId = Id | null

export type StructureNode = {
  id?: MaybeId
  name?: string
  nodeType?: NodeType
  /** Of a department. */
  type?: DepartmentType
  /** A department's managers stand directly below it, and the rest of the department below them. */
  subNodes?: StructureNode[]
  /** Employees within. */
  count?: number
  subCompanyId?: Id
  subCompanyName?: string

  // Of a person.
  zeniId?: Id
  userId?: string
  email?: string | null
  employeeId?: MaybeId
  departmentId?: MaybeId
  departmentName?: string
  jobtitleId?: MaybeId
  jobtitleName?: string

  // Of a contact group and its members.
  itemId?: string
  level?: number
  isShowChilds?: boolean
  parentId?: null

  /** The units around a search result, from the outside in. Members of a contact group have none. */
  parentIds?: Id[]
  pathNames?: string[]
  isManager?: boolean
}

export type CompanyStructure = { id?: Id; name: string; structure: StructureNode[] }

/** A chosen person or unit, as other records keep it. Its id stands in the field of its kind. */
export type SearchEntity = {
  type?: EntityType
  name?: string
  companyId?: MaybeId
  departmentId?: MaybeId
  jobtitleId?: MaybeId
  jobPositionId?: MaybeId
  groupId?: MaybeId
  workId?: MaybeId
  zeniId?: Id
  userId?: string
  userJobtitleName?: string
  userDepartmentName?: string
  id?: MaybeId
  employeeId?: MaybeId
  email?: string | null
}

export const structureOperations = {
  /** `data` is the JSON text of a `CompanyStructure[]` with flat lists: departments for 10, job titles for 12. */
  getEntities: get('hr', '/structure/getEntities', (kind: 10 | 12) => ({ kind }), gives<{ data: string }>),
  /** The list itself, or its JSON text. `tab` is a view of the structure; with 10 added, within one department. */
  getStructuresBy: get(
    'hr',
    '/structure/getStructuresBy',
    (tab: number, isGetAllCompany?: boolean) => ({ tab, isGetAllCompany }),
    gives<CompanyStructure[] | string>,
  ),
}

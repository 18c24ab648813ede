import { query } from '../transport/graphql.ts'
import { gives } from '../transport/operation.ts'

export type KeyValue = { key: string; value: string }

/** Codes by name, and their names by code. */
export const twoWay = <const Codes extends Record<string, number>>(codes: Codes) =>
  ({ ...codes, ...Object.fromEntries(Object.entries(codes).map(([name, code]) => [code, name])) }) as Codes &
    Record<number, keyof Codes>

/** What an entry stands for. The last three are the units that handle maintenance, goods and technical support. */
export const EnumEntityType = twoWay({
  Department: 1,
  Role: 2,
  User: 3,
  NoZone: 4,
  DepartmentMT: 6,
  DepartmentSCM: 7,
  DepartmentIOT: 8,
})

/** A unit, role or person as tickets know it. */
export type TicketEntity = {
  /** The entry's own id, by which tickets refer to it. */
  id: string
  /** One of `EnumEntityType`. */
  type: number
  department_Id?: number
  department_Name?: string
  department_Code?: string
  /** Ids of the department and of those above it, joined by commas. */
  department_Path?: string
  dept_Manager_Ids?: number[] | null
  job_Title_Id?: number
  job_Title_Name?: string
  user_Id?: number
  user_Name?: string
  user_Ids?: number[] | null
  user_Hr_Id?: string
  status?: number
  /** Of a unit of technical support, where the service gives them. */
  address?: string
  user_Phone?: string
  additionalInfo?: KeyValue[] | null
}

/** A unit that may open tickets, with those who do it for the unit. */
export type TicketUnit = {
  id: string
  name: string
  address?: string
  personRepresentId?: number
  personRepresentName?: string
  regionId?: number
  isDeleted: boolean
  entityCreates:
    | {
        departmentId?: number
        departmentName?: string
        jobtitleId?: number
        jobtitleName?: string
        type: number
        userId?: number
        userName?: string
      }[]
    | null
}

export const entityFields =
  'id type department_Id department_Name job_Title_Id job_Title_Name user_Id user_Name user_Ids user_Hr_Id'

export const departmentArguments = {
  level: 'Int!',
  type: 'Int!',
  isMergeGroup: 'Boolean!',
  isConfigIOT: 'Boolean!',
}

export const ticketDepartmentOperations = {
  /** The tree of units, one level at a time: stores on level 1, zones on level 2. */
  getTicketDepart: query(
    'ticketDepartments',
    { ...departmentArguments, status: 'String' },
    `${entityFields} department_Path`,
    (level: number, type?: number | null, isConfigIOT = false, isMergeGroup = false, status = '') => ({
      level,
      type: type ?? 6,
      isMergeGroup,
      isConfigIOT,
      status,
    }),
    gives<TicketEntity[]>,
  ),
  getCustomTicketDepartment: query(
    'unitCreateTicket',
    {},
    `additionalInfo { value } totalCount data {
      id name address personRepresentId personRepresentName regionId isDeleted
      entityCreates { departmentId departmentName jobtitleId jobtitleName type userId userName }
    }`,
    () => ({}),
    gives<{ data: TicketUnit[]; totalCount: number; additionalInfo?: { value: string }[] | null }>,
  ),
}

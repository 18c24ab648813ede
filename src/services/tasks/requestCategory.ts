import { query } from '../transport/graphql.ts'
import { quietly } from '../transport/graphqlResult.ts'
import { gives } from '../transport/operation.ts'

/** How the services refer to a person. */
export type PersonRef = { user_Id: number; user_Name?: string }

/** What an internal request is about. */
export type TFCategory = {
  id: string
  code: string
  name: string
  description?: string
  /** The persons in charge. */
  assignees: PersonRef[] | null
  isActive?: boolean
  /** 1: those set for the creator's department receive the request, or else its managers; 2: its managers. */
  picType?: number
  createdAt?: string
  createdBy?: number
  updatedAt?: string
  updatedBy?: number
}

/** Who takes the requests that are passed to a department. */
export type TFHandlerSetting = { departmentId: number; assignees: PersonRef[] | null }

export const personFields = '{ user_Id user_Name }'

const getTFTicketSettingHandle = quietly(
  query(
    'getTFTicketSettingHandle',
    { departmentId: 'Int' },
    `departmentId assignees ${personFields}`,
    (departmentId: number) => ({ departmentId }),
    gives<TFHandlerSetting | null>,
  ),
)

export const requestCategoryOperations = {
  getAllTFCategory: query(
    'getAllTFCategory',
    { isGetInactive: 'Boolean' },
    `assignees ${personFields} code id description name`,
    (isGetInactive?: boolean) => ({ isGetInactive }),
    gives<TFCategory[]>,
  ),
  getAllTFCategory_Fillter: quietly(
    query(
      'getAllTFCategory',
      { isGetInactive: 'Boolean' },
      'id name',
      () => ({ isGetInactive: true }),
      gives<TFCategory[]>,
    ),
  ),
  getTFCategory: quietly(
    query(
      'getTFCategory',
      { id: 'String' },
      `id code name description assignees ${personFields} isActive picType createdAt createdBy updatedAt updatedBy`,
      (id: string) => ({ id }),
      gives<TFCategory | null>,
    ),
  ),
  getTFTicketSettingHandle,
  getPicsByDepartmentId: getTFTicketSettingHandle,
}

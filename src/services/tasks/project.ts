import { query } from '../transport/graphql.ts'
import { gives } from '../transport/operation.ts'

export type Project = {
  id: string
  name: string
  owner: { id: number; name: string }
  members_Count: number
  member_Ids: number[]
  last_Updated: string
  createdAt: string
  style?: string
}

export const projectOperations = {
  getTaskProject: query(
    'projects',
    {},
    'id name owner { id name } members_Count last_Updated createdAt style member_Ids',
    () => ({}),
    gives<Project[]>,
  ),
}

import type { Id } from '../hr/employee.ts'
import { query } from '../transport/graphql.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'
import { inQuery, type TaskPerson } from './task.ts'

export type Project = {
  id: string
  name: string
  /** Only `getProject` names the people. The manager may be among the members. */
  manager?: TaskPerson | null
  members?: TaskPerson[] | null
  manager_Id?: Id
  member_Ids?: Id[] | null
  createdBy?: Id
  color?: string
  icon?: string
  totalCountTask?: number
  start_date?: string
  end_date?: string | null
  target?: string
  description?: string
  departmentId?: Id | null
}

/** An update replaces everything, the members too. */
export type ProjectPayload = {
  name: string
  manager_id: Id
  member_ids: Id[]
  start_date: string
  end_date: string | null
  target: string
  description: string
  color: string
  icon: string
  status: 0
  key: ''
  departmentId: Id | null
}

/** `role` is one of `EMemberRole`, which the screens add. */
export type ProjectMember = { employee: TaskPerson | null; totalCountTask?: number; role?: number }

/** A project as the GraphQL side of the service has it. */
type GraphProject = {
  id: string
  name: string
  owner: { id: number; name: string } | null
  members_Count: number
  member_Ids: number[] | null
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
    gives<GraphProject[]>,
  ),
  getAllProject: get('tasks', '/project/getAllProject', () => ({}), gives<{ data: Project[] }>),
  getProject: get('tasks', '/project/getProject', (id: string) => ({ id }), gives<{ data: Project }>),
  createProject: post(
    'tasks',
    '/project/createProject',
    (project: ProjectPayload) => project,
    gives<{ data: Project }>,
  ),
  updateProject: post(
    'tasks',
    '/project/updateProject',
    (id: string, project: ProjectPayload) => ({ ...inQuery({ id }), $body: project }),
    gives<Done>,
  ),
  /** With its tasks. */
  deleteProject: post('tasks', '/project/deleteProject', (id: string) => ({ id }), gives<Done>),
  /** Twenty members a page. A manager whom the search doesn't find comes without `employee`. */
  getMemberList: get(
    'tasks',
    '/project/getMemberList',
    (asked: { id: string; query?: string; page?: number; page_size?: number }) => inQuery(asked),
    gives<{ data: { manager?: Partial<ProjectMember> | null; members: ProjectMember[] | null } }>,
  ),
  /** The former manager stays a member. */
  updateProjectManager: post(
    'tasks',
    '/project/updateProjectManager',
    (change: { id: string; managerId: Id }) => inQuery(change),
    gives<Done>,
  ),
  deleteProjectMember: post(
    'tasks',
    '/project/deleteProjectMember',
    (change: { id: string; memberId: Id }) => inQuery(change),
    gives<Done>,
  ),
}

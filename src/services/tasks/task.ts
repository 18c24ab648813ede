import { SerializeParam } from '../../core/text/query.ts'
import type { AttachmentItem } from '../files/attachment.ts'
import type { Id } from '../hr/employee.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'
import type { ListType } from './taskRules.ts'

/** How many tasks wait for the user. `type`: 1 all, 2 due today, 3 due tomorrow, 4 late. */
export type TaskCount = { type: number; count: number }

export type TaskPerson = {
  zeniId: number
  fullName: string
  userId?: string
  jobtitleName?: string
  departmentName?: string
}

export type TaskLabel = { id: string; name: string; colorCode?: string }

export type TaskLog = {
  logType: number
  /** With placeholders: see `logText`. */
  logContent?: string
  value?: string[] | null
  createdByName: string
  createdAt: string
}

export type Task = {
  id: string
  /** The short code that people quote. */
  taskId: string
  name: string
  status: number
  statusUpdatedAt?: string | null
  priority?: number | null
  planStartAt?: string | null
  planEndAt?: string | null
  content?: string
  projectId?: string | null
  projectName?: string
  assignTo?: TaskPerson | null
  approver?: TaskPerson | null
  createdBy?: Id
  followers?: TaskPerson[] | null
  labels?: TaskLabel[] | null
  attachments?: AttachmentItem[] | null
  parentId?: string | null
  path?: string | null
  /** On a project's board such a row is a stage, and heads the tasks that follow it. */
  isGroupTask?: boolean
  /** These three come with `getTaskInfo` only. */
  taskChilds?: Task[] | null
  logs?: TaskLog[] | null
  commentToken?: string
}

export type ChildTaskPayload = {
  name: string
  status: number
  priority: number | null
  planStartAt: string
  planEndAt: string | null
  content: string
  projectId?: string | null
  assignToId: Id | null
  approverId: Id | null
  attachments: AttachmentItem[]
  labelIds: string[]
  followerIds: Id[]
  path: null
  isGroupTask: boolean
}
export type TaskPayload = ChildTaskPayload & { taskChilds: ChildTaskPayload[] }
export type NewTask = TaskPayload | ({ parentId: string } & ChildTaskPayload)
export type TaskChanges = Partial<Omit<ChildTaskPayload, 'path' | 'isGroupTask'>>

export type SortField = 'planEndAt' | 'planStartAt' | 'priority' | 'createdAt' | 'name'

/** Without statuses, all are listed; without a sort field, in the order into which the rows were dragged. */
export type TaskFilter = { Statuses?: string[]; ProjectIds?: string[]; SortField?: SortField }

/** Twenty rows unless told otherwise; further ones are those after `lastId`. */
type Batch = { page?: number; page_size?: number; lastId?: string }

/** Children are moved among their siblings with the list type of a project. */
export type TaskMove = { id: string; listType: ListType; prev_id?: string; next_id?: string }

/** Instants. A task belongs to a period that its planned time touches. */
export type ReportPeriod = { from?: string; to?: string }
export type TaskCounting = { data: { status: number; totalCount: number }[] | null; sum: number }
export type StaffReportRow = { zeniId: number; name: string; totalCountByStatus: number; totalCountTask: number }

/** This service reads these fields from the address, also when it is told to change something. */
export const inQuery = <Fields extends Record<string, unknown>>(fields: Fields) =>
  ({ $query: SerializeParam(fields) }) as { $query: string } & { [Name in keyof Fields]?: string }

export const taskOperations = {
  gettaskcount: get('tasks', '/task/gettaskcount', (time: string) => ({ time }), gives<{ data: TaskCount[] }>),
  getTaskInvolvedMe: get(
    'tasks',
    '/task/getTaskInvolvedMe',
    (query: { type: ListType } & Batch & TaskFilter) => inQuery(query),
    gives<{ data: Task[] }>,
  ),
  /** A project's stages and tasks as one list. Child tasks stay with their parents. */
  getProjectBoard: get(
    'tasks',
    '/task/getProjectBoard',
    (query: { projectId: string } & Batch & Omit<TaskFilter, 'ProjectIds'>) => inQuery(query),
    gives<{ data: Task[] }>,
  ),
  getTaskInfo: get('tasks', '/task/getTaskInfo', (id: string) => ({ id }), gives<{ data: Task }>),
  /** The newest entry first. */
  getTaskLog: get('tasks', '/task/getTaskLog', (id: string) => ({ id }), gives<{ data: TaskLog[] }>),
  /** `prevId`: the row of the board after which it stands. */
  createTask: post(
    'tasks',
    '/task/createTask',
    (task: NewTask, place: { prevId?: string } = {}) => ({ ...inQuery(place), $body: task }),
    gives<{ data: Task }>,
  ),
  updateTaskInfo: post(
    'tasks',
    '/task/updateTaskInfo',
    (id: string, changes: TaskChanges) => ({ ...inQuery({ id }), $body: changes }),
    gives<Done>,
  ),
  /** With its children. The tasks of a stage stay on the board. */
  deleteTask: post('tasks', '/task/deleteTask', (id: string) => ({ id }), gives<Done>),
  updatePositionTask: post('tasks', '/task/updatePositionTask', (move: TaskMove) => inQuery(move), gives<Done>),

  getTaskLabels: get('tasks', '/task/getTaskLabels', () => ({}), gives<{ data: TaskLabel[] }>),
  createTaskLabel: post(
    'tasks',
    '/task/createTaskLabel',
    (name: string, colorCode: string) => ({ name, colorCode }),
    gives<{ data: TaskLabel }>,
  ),

  // Reports go by `countedStatus`.
  getTaskInProject: get(
    'tasks',
    '/task/getTaskInProject',
    (query: { projectId: string; statuses: number[] } & ReportPeriod) => inQuery(query),
    gives<{ data: Task[] }>,
  ),
  getTaskCounting: get(
    'tasks',
    '/task/getTaskCounting',
    (projectId: string, period?: ReportPeriod) => inQuery({ projectId, ...period }),
    gives<{ data: TaskCounting }>,
  ),
  /** For each `type` of `reportStaffArray`, the people who have such tasks, those with most first. */
  getStaffReport: get(
    'tasks',
    '/task/getStaffReport',
    (projectId: string, period?: ReportPeriod) => inQuery({ projectId, ...period }),
    gives<{ data: { type: number; rows: StaffReportRow[] | null }[] }>,
  ),
  /** One of the user's own four lists, in all statuses. */
  getTaskReport: get(
    'tasks',
    '/task/getTaskReport',
    (type: ListType, period?: ReportPeriod) => inQuery({ type, ...period }),
    gives<{ data: { counting: TaskCounting | null; tasks: Task[] | null } }>,
  ),
}

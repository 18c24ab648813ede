import { isSameId } from '../../core/isSameId.ts'
import { type DateValue, dayjs } from '../../core/time/day.ts'
import type { Id } from '../hr/employee.ts'
import type { Project } from './project.ts'
import type { Task, TaskLog } from './task.ts'

export const TaskStatus = { new: 0, in_process: 1, pending: 2, finish: 3, late: 4, pause: 5, reject: 6 } as const
export const statusLabels = ['Mới', 'Đang làm', 'Chờ duyệt', 'Hoàn thành', 'Trễ hạn', 'Tạm ngưng', 'Từ chối']

/** The statuses by which a project's report asks for its tasks. */
export const ETaskStatus = { new: 0, progress: 1, completed: 3, late: 4 } as const

export const EListType = { toMe: 1, project: 2, byMe: 3, followed: 4, approved: 5 } as const
export type ListType = (typeof EListType)[keyof typeof EListType]

/** What each list shows until a filter is set. */
export const defaultStatuses: Record<ListType, string[]> = {
  1: ['0', '1', '2', '4', '6'],
  2: [],
  3: ['0', '1', '2', '4', '5', '6'],
  4: ['1'],
  5: ['2'],
}

type Somebody = { zeniId: Id } | null | undefined

/** The statuses that somebody may give a task. Having made it, or managing its project, adds none. */
export function statusChoices({ approver, assignTo }: { approver?: Somebody; assignTo?: Somebody }, zeniId?: Id) {
  const { new: fresh, in_process, pending, finish, pause, reject } = TaskStatus
  const isAssignee = isSameId(assignTo?.zeniId, zeniId)
  const isApprover = isSameId(approver?.zeniId, zeniId)
  const among = (...statuses: number[]) => statuses
  if (!approver) return among(fresh, in_process, finish, pause)
  if (isApprover && assignTo && !isAssignee) return among(finish, reject)
  if (isAssignee && !isApprover) return among(fresh, in_process, pending, pause)
  return among(fresh, in_process, pending, finish, pause)
}

type Timed = Pick<Task, 'status' | 'planEndAt' | 'statusUpdatedAt'>

/** For a child task in its parent's form this alone counts, whatever its status. */
export const hasEnded = (planEndAt: Task['planEndAt'], now: DateValue = Date.now()) =>
  !!planEndAt && dayjs.utc(planEndAt).isBefore(dayjs.utc(now))

/** In lists. A finished task is late when it was finished after its end. */
export const isLate = ({ status, planEndAt, statusUpdatedAt }: Timed, now: DateValue = Date.now()) =>
  hasEnded(planEndAt, (status === TaskStatus.finish && statusUpdatedAt) || now)

/** The form gives a finished task the benefit of the doubt when nobody knows when it was finished. */
export const isLateInForm = (task: Timed, now?: DateValue) =>
  (task.status !== TaskStatus.finish || !!task.statusUpdatedAt) && isLate(task, now)

/** Where reports and counts put a task: work that is still to do counts as late once its end has passed. */
export const countedStatus = ({ status, planEndAt }: Timed, now?: DateValue) =>
  status !== TaskStatus.finish && status !== TaskStatus.pause && hasEnded(planEndAt, now) ? TaskStatus.late : status

export const ELogType = {
  created: 1,
  status: 2,
  assignee: 3,
  approver: 4,
  start: 5,
  end: 6,
  name: 7,
  child: 8,
} as const

/** The placeholders of each kind of history entry, in the order of its values. */
export const logListType: { type: number; key: string[] }[] = [
  { type: ELogType.created, key: [] },
  { type: ELogType.status, key: ['from', 'to'] },
  { type: ELogType.assignee, key: ['person'] },
  { type: ELogType.approver, key: ['person'] },
  { type: ELogType.start, key: ['date'] },
  { type: ELogType.end, key: ['date'] },
  { type: ELogType.name, key: ['name'] },
  { type: ELogType.child, key: ['name'] },
]

/** The sentence of a history entry. A placeholder that stands twice is filled at its first place only. */
export function logText({ logType, logContent, value }: Pick<TaskLog, 'logType' | 'logContent' | 'value'>) {
  const names = logListType.find(({ type }) => type === logType)?.key ?? []
  const open = new Map(value?.map((text, at) => [names[at], text]))
  return (logContent ?? '').replace(/\$\{(\w+)\}/g, (placeholder, name) => {
    const text = open.get(name) ?? placeholder
    open.delete(name)
    return text
  })
}

export const EMemberRole = { manager: 1, member: 2 } as const

type ListedPeople = Pick<Project, 'manager_Id' | 'member_Ids'>

/** The manager counts once, whether or not the members name them. */
export const memberCount = ({ manager_Id, member_Ids }: ListedPeople) =>
  (member_Ids ?? []).filter(id => !isSameId(id, manager_Id)).length + 1

export const isInProject = ({ manager_Id, member_Ids }: ListedPeople, zeniId?: Id) =>
  [manager_Id, ...(member_Ids ?? [])].some(id => isSameId(id, zeniId))

/** Of a project read with `getProject`: its manager, then the other members. */
export const peopleOf = ({ manager, members }: Pick<Project, 'manager' | 'members'>) => [
  ...(manager ? [manager] : []),
  ...(members ?? []).filter(({ zeniId }) => !isSameId(zeniId, manager?.zeniId)),
]

const isAdministrator = (roles: string[]) => roles.some(role => role === 'admin' || role === 'ta_api.admin')

/** `ids`: the user's own and that of their main position. Somebody without any role creates nothing. */
export const canCreateInProject = (
  project: Pick<Project, 'manager' | 'members'>,
  roles: string[],
  ...ids: (Id | undefined)[]
) =>
  isAdministrator(roles) ||
  (roles.length > 0 && peopleOf(project).some(({ zeniId }) => ids.some(id => isSameId(id, zeniId))))

export const managesProject = (
  project: Pick<Project, 'manager' | 'manager_Id'> | null | undefined,
  roles: string[],
  ...ids: (Id | undefined)[]
) => isAdministrator(roles) || ids.some(id => isSameId(project?.manager?.zeniId ?? project?.manager_Id, id))

type OwnedProject = Pick<Project, 'manager' | 'manager_Id' | 'createdBy'>

/** With all its tasks: its manager, its maker and administrators. */
export const mayDeleteProject = (project: OwnedProject, roles: string[], ...ids: (Id | undefined)[]) =>
  managesProject(project, roles, ...ids) || ids.some(id => isSameId(project.createdBy, id))

/**
 * The same people change it and say who belongs to it. Where the service doesn't say who has made it, it decides by
 * itself.
 */
export const mayChangeProject = (project: OwnedProject, ...viewer: [roles: string[], ...ids: (Id | undefined)[]]) =>
  project.createdBy === undefined || mayDeleteProject(project, ...viewer)

/** Whoever made the task, or the one above it, and the project's manager. */
export const mayDeleteTask = (
  { task, parent, project }: Partial<Record<'task' | 'parent', Pick<Task, 'createdBy'>>> & { project?: Project | null },
  roles: string[],
  ...ids: (Id | undefined)[]
) => managesProject(project, roles, ...ids) || [task, parent].some(one => ids.some(id => isSameId(one?.createdBy, id)))

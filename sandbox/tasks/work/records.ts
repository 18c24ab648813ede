/*
 * Keeps the tasks, projects and labels in memory and holds the rules on who may see them and in
 * what order they are listed. taskFor and projectFor are the way to a single record: they return
 * the stored object or refuse. boardOf, childrenOf and listOf build an ordered list under a key,
 * and place saves a new order under that same key in the tasks themselves. People and labels are
 * stored as ids and resolved when a task is shown.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { Id } from '../../../src/services/hr/employee.ts'
import type { Project } from '../../../src/services/tasks/project.ts'
import type { ChildTaskPayload, Task, TaskLog, TaskPerson } from '../../../src/services/tasks/task.ts'
import { EListType, isInProject } from '../../../src/services/tasks/taskRules.ts'
import { collection } from '../../collection.ts'
import { isHere, type Person, personBy } from '../../company.ts'
import { rolesOf } from '../../hr/permission.ts'
import { Refusal } from '../../service.ts'
import { labelSeeds, projectSeeds, taskSeeds } from './seeds.ts'

export type StoredTask = Omit<ChildTaskPayload, 'path'> & {
  id: string
  /** Rises with each new task. */
  number: number
  /**
   * Null for a task directly on a board or without a parent; otherwise the task under which
   * childrenOf lists it.
   */
  parentId: string | null
  statusUpdatedAt: string
  createdBy: number
  createdAt: string
  logs: TaskLog[]
  /** Its place in each list whose order somebody has changed. */
  places: Record<string, number>
  companyId?: number
}

/**
 * Fields that are optional in Project must be present here. The three omitted ones are derived for
 * answers, not stored.
 */
export type StoredProject = Required<Omit<Project, 'manager' | 'members' | 'totalCountTask'>> & { companyId?: number }

/**
 * The collections are filled from the seeds once and then shared by the modules that import them,
 * so a change made by one request is seen by the next.
 */
export const tasks = collection(taskSeeds)
export const projects = collection(projectSeeds)
export const labels = collection(labelSeeds)

/**
 * Gives undefined when nobody is found, which lets callers choose between null for a single person
 * and leaving the entry out of a list.
 */
export function taskPerson(id: Id | null): TaskPerson | undefined {
  const person = personBy(id)
  if (!person) return
  const { zeniId, fullName, userId, mainPosition: at } = person
  return { zeniId, fullName, userId, jobtitleName: at?.jobtitleName, departmentName: at?.departmentName }
}

/**
 * A task with number 42 is shown as CV-42.
 */
export const codeOf = ({ number }: StoredTask) => `CV-${number}`

/**
 * Names are looked up at each call, so a renamed project shows at once. An assignee or approver
 * who can't be found becomes null, while such followers and labels drop out of their lists.
 */
export const shown = (task: StoredTask): Task => ({
  id: task.id,
  taskId: codeOf(task),
  name: task.name,
  status: task.status,
  statusUpdatedAt: task.statusUpdatedAt,
  priority: task.priority,
  planStartAt: task.planStartAt,
  planEndAt: task.planEndAt,
  content: task.content,
  projectId: task.projectId,
  projectName: projects.find(task.projectId)?.name,
  assignTo: taskPerson(task.assignToId) ?? null,
  approver: taskPerson(task.approverId) ?? null,
  createdBy: task.createdBy,
  followers: task.followerIds.flatMap(id => taskPerson(id) ?? []),
  labels: task.labelIds.flatMap(id => labels.find(id) ?? []),
  attachments: task.attachments,
  parentId: task.parentId,
  path: null,
  isGroupTask: task.isGroupTask,
})

export const isAdmin = (me: Person) => rolesOf(me).some(role => role === 'admin' || role === 'ta_api.admin')
export const isOneOf = (me: Person, ...ids: unknown[]) => ids.some(id => isSameId(id, me.zeniId))

/**
 * isHere must hold for administrators too; their role replaces membership, not this condition.
 */
export const seesProject = (project: StoredProject, me: Person) =>
  isHere(project, me) && (isInProject(project, me.zeniId) || isOneOf(me, project.createdBy) || isAdmin(me))

/**
 * A person sees a task through a part in it, through its project, or through its parent, so access
 * passes down to children but not up. Without a project, the second way is open to administrators
 * alone. The recursion ends at a missing parent and relies on parent links never forming a loop.
 */
function seesTask(task: StoredTask | undefined, me: Person): boolean {
  if (!task || !isHere(task, me)) return false
  const project = projects.find(task.projectId)
  return (
    isOneOf(me, task.createdBy, task.assignToId, task.approverId, ...task.followerIds) ||
    (project ? seesProject(project, me) : isAdmin(me)) ||
    seesTask(tasks.find(task.parentId), me)
  )
}

export function taskFor(id: unknown, me: Person) {
  const task = tasks.find(id)
  // A missing task and a hidden one get the same message, so the answer doesn't reveal which it
  // is.
  if (!task || !seesTask(task, me)) throw new Refusal('Công việc không tồn tại hoặc bạn không có quyền xem.')
  return task
}

export function projectFor(id: unknown, me: Person) {
  const project = projects.find(id)
  if (!project || !seesProject(project, me)) throw new Refusal('Dự án không tồn tại hoặc bạn không có quyền xem.')
  return project
}

/** Rows in the order that people gave them. Those that came since stand first, the newest on top. */
export type Order = { key: string; rows: StoredTask[] }
const ordered = (key: string, belongs: (task: StoredTask) => unknown): Order => {
  // Saved places start at 0, so a task without one sorts before them by its negated number. Tasks
  // 41 and 42, added to a list with places 0 and 1, give 42, 41, then the two placed rows.
  const placeOf = (task: StoredTask) => task.places[key] ?? -task.number
  const rows = tasks.all().filter(belongs)
  // Sorting in place is harmless here, because filter has already made a new array.
  return { key, rows: rows.sort((one, other) => placeOf(one) - placeOf(other)) }
}

/**
 * The key includes the project, so a task's place on the board is independent of its place in
 * people's own lists.
 */
export const boardOf = (id: unknown) => ordered(`board ${id}`, task => task.projectId === id && !task.parentId)
export const childrenOf = (id: string) => ordered(`children ${id}`, task => task.parentId === id)

/** What a project's counts and reports are made of. */
export const tasksOf = (projectId: unknown) => boardOf(projectId).rows.filter(task => !task.isGroupTask)

/**
 * The person's id is part of the key, so each person arranges a list without changing that of
 * others. An unknown type has no people to match and gives no rows.
 */
export function listOf(type: unknown, me: Person) {
  const peopleIn = (task: StoredTask): Record<number, unknown[]> => ({
    [EListType.toMe]: [task.assignToId],
    [EListType.byMe]: [task.createdBy],
    [EListType.followed]: task.followerIds,
    [EListType.approved]: [task.approverId],
  })
  return ordered(
    `${type} ${me.zeniId}`,
    task => !task.isGroupTask && isHere(task, me) && isOneOf(me, ...(peopleIn(task)[Number(type)] ?? [])),
  )
}

/** Puts a row after one or before another; beside neither, at the end. */
export function place({ key, rows }: Order, task: StoredTask, prevId?: string, nextId?: string) {
  // The task is taken out first, so that the indexes below count the list without it. It is
  // compared by identity and must be the stored object.
  const others = rows.filter(row => row !== task)
  const [prev = -1, next = -1] = [prevId, nextId].map(wanted => others.findIndex(({ id }) => id === wanted))
  // The previous row wins if both neighbours are found. Moving a after c in a, b, c leaves b, c,
  // finds c at 1 and inserts at 2, giving b, c, a.
  others.splice(prev >= 0 ? prev + 1 : next >= 0 ? next : others.length, 0, task)
  // Numbers the whole list, not just the moved row, since rows without a place would otherwise
  // still sort to the top. The given rows array stays as it was; the new order shows when the list
  // is next built.
  for (const [at, row] of others.entries()) row.places[key] = at
}

/*
 * Answers the task and label operations of the sandbox from the stored records. A handler that
 * works on one task fetches it with `taskFor` on behalf of the caller, throws a `Refusal` when a
 * rule is broken, and otherwise changes the stored object in place. Checks come before the first
 * write, so a refused request leaves nothing half done. Creating and updating also put entries at
 * the front of the task's log and notify the people concerned through `tell`, whose links `remove`
 * later uses to withdraw the notifications.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { dayjs } from '../../../src/core/time/day.ts'
import { type ChildTaskPayload, type TaskChanges, taskOperations } from '../../../src/services/tasks/task.ts'
import { ELogType, statusChoices, TaskStatus } from '../../../src/services/tasks/taskRules.ts'
import { newId } from '../../collection.ts'
import { type Person, personBy } from '../../company.ts'
import { notify, withdraw } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { logEntry, statusEntry } from './log.ts'
import {
  boardOf,
  childrenOf,
  codeOf,
  isAdmin,
  isOneOf,
  labels,
  place,
  projectFor,
  projects,
  type StoredTask,
  shown,
  taskFor,
  tasks,
} from './records.ts'

/**
 * Sends one notification to each distinct person in `ids`. Empty ids are dropped and the rest made
 * numbers, so [7, '7', null] reaches person 7 once. The one who acted is left out, and nothing is
 * sent if nobody remains.
 */
function tell(me: Person, task: StoredTask, ids: unknown[], deed: string) {
  const to = [...new Set(ids.filter(Boolean).map(Number))].filter(id => id !== me.zeniId)
  if (to.length) notify(me, to, `${deed} [${codeOf(task)}] ${task.name}`, `tasks/tasks_v2/task/${task.id}`, 5)
}

/** Whoever has a part in the task that they didn't have before hears of it. */
function tellNewPeople(me: Person, task: StoredTask, before?: StoredTask) {
  // Without `before`, as on creation, every person holding a part counts as new. A part that was
  // cleared yields an empty id, which `tell` drops.
  if (!isSameId(task.assignToId, before?.assignToId)) tell(me, task, [task.assignToId], 'đã giao cho bạn công việc')
  if (!isSameId(task.approverId, before?.approverId)) tell(me, task, [task.approverId], 'đã chọn bạn duyệt công việc')
  const added = task.followerIds.filter(id => !before?.followerIds.some(old => isSameId(old, id)))
  tell(me, task, added, 'đã thêm bạn theo dõi công việc')
}

/**
 * Called after the new status is stored. The approver hears of pending work, the assignee and the
 * creator of a rejection, and the followers too when it is finished. The finishing text says
 * "approved" if the caller is the approver and "completed" otherwise.
 */
function tellStatus(me: Person, task: StoredTask) {
  const { status, approverId, assignToId, createdBy, followerIds } = task
  const finished = isOneOf(me, approverId) ? 'đã duyệt công việc' : 'đã hoàn thành công việc'
  if (status === TaskStatus.pending) tell(me, task, [approverId], 'đã gửi bạn duyệt công việc')
  if (status === TaskStatus.reject) tell(me, task, [assignToId, createdBy], 'đã từ chối công việc')
  if (status === TaskStatus.finish) tell(me, task, [assignToId, createdBy, ...followerIds], finished)
}

/**
 * Moves the instant seven hours on and reads it as UTC, which gives the calendar day at UTC+7
 * whatever the machine's zone: 18:30 UTC becomes 01:30 of the next day.
 */
const dayOf = (instant: string) => dayjs.utc(instant).add(7, 'hour')

/**
 * Creation passes the payload as it came, updating passes the stored task merged with the changes.
 * Days are compared rather than instants, so a task may start at 14:00 and end on that same day.
 */
function check({ name, planStartAt, planEndAt }: Pick<ChildTaskPayload, 'name' | 'planStartAt' | 'planEndAt'>) {
  if (!name?.trim()) throw new Refusal('Vui lòng nhập tên công việc.')
  if (name.length > 255) throw new Refusal('Tên công việc không được dài quá 255 ký tự.')
  // An end without a time comes as the beginning of its day.
  if (planEndAt && dayOf(planEndAt).isBefore(dayOf(planStartAt), 'day'))
    throw new Refusal('Ngày hoàn thành phải sau ngày bắt đầu.')
}

/**
 * Stores one task and tells its people. `path` is taken out so that it isn't stored, and a
 * parent's project wins over the one given.
 */
function add({ path: _, ...given }: ChildTaskPayload, me: Person, parent?: StoredTask) {
  // `given` is spread first so that the fields below override it. The number is one above the
  // highest in use, and at least 401.
  const task = tasks.add({
    ...given,
    id: String(newId()),
    number: Math.max(400, ...tasks.all().map(({ number }) => number)) + 1,
    name: given.name.trim(),
    projectId: (parent ?? given).projectId ?? null,
    parentId: parent?.id ?? null,
    statusUpdatedAt: now(),
    createdBy: me.zeniId,
    companyId: me.selectedCompany,
    createdAt: now(),
    logs: [logEntry(me, ELogType.created)],
    places: {},
  })
  // The child's creation is logged twice: in its own log, and by name in its parent's.
  if (parent) {
    place(childrenOf(parent.id), task)
    parent.logs.unshift(logEntry(me, ELogType.child, [task.name]))
  }
  tellNewPeople(me, task)
  return task
}

answer(taskOperations.createTask)(({ $body, prevId }, me) => {
  // The spread over explicit undefined values lets both names be destructured even when the body
  // has neither.
  const { taskChilds = [], parentId, ...given } = { taskChilds: undefined, parentId: undefined, ...$body }
  const parent = parentId ? taskFor(parentId, me) : undefined
  // With a parent this lookup is skipped, because `add` takes the project from the parent.
  if (given.projectId && !parent) projectFor(given.projectId, me)
  // The task and all its children are checked before any is stored. Otherwise a bad third child
  // would leave the task and two children behind.
  for (const one of [given, ...taskChilds]) check(one)
  const task = add(given, me, parent)
  for (const child of taskChilds) add(child, me, task)
  // A stage on top would take in the tasks that belong to none.
  if (prevId || task.isGroupTask) place(boardOf(task.projectId), task, prevId)
  return { data: shown(task) }
})

answer(taskOperations.getTaskInfo)(({ id }, me) => {
  const task = taskFor(id, me)
  const taskChilds = childrenOf(task.id).rows.map(shown)
  return { data: { ...shown(task), taskChilds, logs: task.logs, commentToken: `work-${task.id}` } }
})

answer(taskOperations.getTaskLog)(({ id }, me) => ({ data: taskFor(id, me).logs }))

const nameOf = (id: unknown) => personBy(id)?.fullName ?? 'không có'
const timeOf = (instant: unknown) => (instant ? dayOf(String(instant)).format('DD/MM/YYYY HH:mm') : 'không có')
/**
 * Fields whose change `updateTaskInfo` logs, with the text for the new value. Other fields change
 * without an entry, apart from the status, which has its own below.
 */
const logged: [field: keyof TaskChanges, logType: number, textOf: (value: unknown) => string][] = [
  ['name', ELogType.name, String],
  ['assignToId', ELogType.assignee, nameOf],
  ['approverId', ELogType.approver, nameOf],
  ['planStartAt', ELogType.start, timeOf],
  ['planEndAt', ELogType.end, timeOf],
]

answer(taskOperations.updateTaskInfo)(({ id, $body: changes }, me) => {
  const task = taskFor(id, me)
  // `task` is changed in place further down, so the old values have to be copied now. The copy is
  // shallow, which is enough for fields that are replaced as a whole; `logs` stays the same array
  // in both.
  const before = { ...task }
  // A body without a status falls back to the current one and so counts as no transition.
  const { status = task.status, projectId } = changes
  if (status !== task.status && !statusChoices(shown(task), me.zeniId).includes(status))
    throw new Refusal('Bạn không được chuyển công việc sang trạng thái này.')
  if (projectId && projectId !== task.projectId) projectFor(projectId, me)
  // The merge lets a partial change be tested against what is stored: a new end alone is still
  // compared with the existing start.
  check({ ...task, ...changes })

  Object.assign(task, changes)
  // Subtasks follow their parent into another project.
  for (const child of childrenOf(task.id).rows) child.projectId = task.projectId
  // Values are compared as text, so an id of 5 and '5' is no change.
  for (const [field, logType, textOf] of logged)
    if (String(task[field]) !== String(before[field])) task.logs.unshift(logEntry(me, logType, [textOf(task[field])]))
  if (status !== before.status) {
    task.statusUpdatedAt = now()
    task.logs.unshift(statusEntry(me, before.status, status))
    tellStatus(me, task)
  }
  tellNewPeople(me, task, before)
  return { data: true }
})

/**
 * Removes the subtasks first, each with its own, while they can still be found by their parent's
 * id. The path withdrawn is the end of the link that `tell` sends.
 */
function remove({ id }: StoredTask) {
  childrenOf(id).rows.forEach(remove)
  tasks.remove(id)
  withdraw(`/task/${id}`)
}

answer(taskOperations.deleteTask)(({ id }, me) => {
  const task = taskFor(id, me)
  // The creator of the task, the creator of its parent and the manager of its project may delete
  // it, as may an admin. Stages are exempt from this test.
  const owners = [task.createdBy, tasks.find(task.parentId)?.createdBy, projects.find(task.projectId)?.manager_Id]
  if (!task.isGroupTask && !isOneOf(me, ...owners) && !isAdmin(me))
    throw new Refusal('Chỉ người tạo hoặc quản lý dự án mới xoá được công việc.')
  remove(task)
  return { data: true }
})

answer(taskOperations.getTaskLabels)(() => ({ data: labels.all() }))

// Names are compared trimmed and without regard to case, so " kho " is refused while "Kho" exists.
answer(taskOperations.createTaskLabel)(({ name, colorCode }) => {
  const wanted = name.trim()
  if (!wanted) throw new Refusal('Vui lòng nhập tên nhãn.')
  if (labels.all().some(label => label.name.toLowerCase() === wanted.toLowerCase()))
    throw new Refusal('Nhãn này đã tồn tại.')
  return { data: labels.add({ id: `l${newId()}`, name: wanted, colorCode }) }
})

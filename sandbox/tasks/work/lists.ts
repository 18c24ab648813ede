/*
 * Answers the requests that read tasks as lists, boards, counts and reports, and the one that
 * moves a task within its list. Rows come from records.ts already limited to what the person may
 * see and in the order people gave them. They are then filtered, sorted if a field is given, cut
 * into a batch and turned into their public form, in that order, since a batch continues after the
 * last row of the same filtered and sorted result. Moving a task is the one request here that
 * changes stored data.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { type ReportPeriod, type SortField, taskOperations } from '../../../src/services/tasks/task.ts'
import {
  countedStatus,
  defaultStatuses,
  EListType,
  ETaskStatus,
  TaskStatus,
} from '../../../src/services/tasks/taskRules.ts'
import { isAmong } from '../../collection.ts'
import { answer, Refusal } from '../../service.ts'
import { daysAgo } from '../../time.ts'
import {
  boardOf,
  childrenOf,
  listOf,
  place,
  projectFor,
  type StoredTask,
  shown,
  taskFor,
  taskPerson,
  tasksOf,
} from './records.ts'

/**
 * Passes both the stored status and the one that countedStatus derives, so that a filter can name
 * either.
 */
export const hasStatus = (statuses: string | undefined) => (task: StoredTask) =>
  isAmong(statuses, task.status, countedStatus(task))

/**
 * A missing text is compared as '9', so a task without a date comes after dates whose year begins
 * with 2 when sorted upwards.
 */
const byText = (one: string | null, other: string | null) => (one ?? '9').localeCompare(other ?? '9', 'vi')
/**
 * Dates of the plan and names go upwards. Priority and creation swap the two operands, which puts
 * the highest priority and the newest task first; a missing priority counts as 0.
 */
const sorts: Record<SortField, (one: StoredTask, other: StoredTask) => number> = {
  planEndAt: (one, other) => byText(one.planEndAt, other.planEndAt),
  planStartAt: (one, other) => byText(one.planStartAt, other.planStartAt),
  priority: (one, other) => (other.priority ?? 0) - (one.priority ?? 0),
  createdAt: (one, other) => byText(other.createdAt, one.createdAt),
  name: (one, other) => byText(one.name, other.name),
}
/**
 * Without a field the rows keep the order that people gave them. toSorted returns a copy, so the
 * given array is not rearranged.
 */
const sorted = (rows: StoredTask[], field?: string) => (field ? rows.toSorted(sorts[field as SortField]) : rows)

function batchOf(rows: StoredTask[], { lastId, page_size }: { lastId?: string; page_size?: string }) {
  // Adding 1 turns "not found" into 0, so a first request starts at the top, and a last row at
  // index 19 continues from 20. If lastId is given but no longer in the rows, the batch is empty
  // rather than the first page again. A page size that is missing, zero or not a number becomes
  // 20.
  const from = rows.findIndex(({ id }) => id === lastId) + 1
  return { data: lastId && !from ? [] : rows.slice(from, from + (Number(page_size) || 20)).map(shown) }
}

answer(taskOperations.getTaskInvolvedMe)((asked, me) => {
  const { rows } = listOf(asked.type, me)
  const found = rows.filter(hasStatus(asked.Statuses)).filter(task => isAmong(asked.ProjectIds, task.projectId))
  return batchOf(sorted(found, asked.SortField), asked)
})

// Tasks are sorted within their stages, and a filter leaves out the stages in which it finds nothing.
answer(taskOperations.getProjectBoard)((asked, me) => {
  // The first stage has no head and takes the tasks that stand before any group row. The rows a,
  // G, b, c become one stage with a and another headed by G with b and c.
  const stages: { head: StoredTask[]; rows: StoredTask[] }[] = [{ head: [], rows: [] }]
  for (const row of boardOf(projectFor(asked.projectId, me).id).rows)
    if (row.isGroupTask) stages.push({ head: [row], rows: [] })
    else if (hasStatus(asked.Statuses)(row)) stages.at(-1)!.rows.push(row)
  // Without a status filter a stage stays even when empty, so its head is still shown.
  const found = stages.filter(({ rows }) => rows.length || !asked.Statuses)
  return batchOf(
    found.flatMap(({ head, rows }) => [...head, ...sorted(rows, asked.SortField)]),
    asked,
  )
})

answer(taskOperations.updatePositionTask)(({ id, listType, prev_id, next_id }, me) => {
  const task = taskFor(id, me)
  // Kept as a function because projectFor refuses when there is no project to be seen; a task
  // moved in a personal list must not run into that.
  const inProject = () => (task.parentId ? childrenOf(task.parentId) : boardOf(projectFor(task.projectId, me).id))
  const order = Number(listType) === EListType.project ? inProject() : listOf(listType, me)
  const isListed = (wanted?: string) => !wanted || order.rows.some(row => row.id === wanted)
  // The task and both neighbours must still be in the list, and an absent neighbour passes. The
  // check comes before place, so a refusal leaves the order as it was.
  if (![id, prev_id, next_id].every(isListed)) throw new Refusal('Danh sách đã thay đổi. Vui lòng tải lại.')
  // With neither neighbour given nothing moves; place would otherwise put the task at the end.
  if (prev_id || next_id) place(order, task, prev_id, next_id)
  return { data: true }
})

answer(taskOperations.gettaskcount)((_, me) => {
  const open = listOf(EListType.toMe, me).rows.filter(hasStatus(String(defaultStatuses[EListType.toMe])))
  // Covers one day from midnight up to, but not including, the next, so a task due at 00:00
  // belongs to the day that begins then.
  const dueIn = (days: number) =>
    open.filter(({ planEndAt: end }) => end && end >= daysAgo(-days, '00:00') && end < daysAgo(-days - 1, '00:00'))
  const late = open.filter(task => countedStatus(task) === TaskStatus.late)
  // The place in the array gives the type: 1 open, 2 due today, 3 due tomorrow, 4 late. The groups
  // overlap, as a task due today counts under both 1 and 2.
  return { data: [open, dueIn(0), dueIn(1), late].map(({ length }, at) => ({ type: at + 1, count: length })) }
})

/**
 * Keeps tasks whose plan overlaps the period. For days 10 to 20, a task from 5 to 12 stays and one
 * from 5 to 9 goes. A missing bound sets no limit, and a task without an end counts as still
 * running.
 */
const within = (rows: StoredTask[], { from, to }: ReportPeriod) =>
  rows.filter(({ planStartAt, planEndAt }) => !(to && planStartAt > to) && !(from && planEndAt && planEndAt < from))

const counted = (rows: StoredTask[], status: number) => rows.filter(task => countedStatus(task) === status)
const countingOf = (rows: StoredTask[]) => ({
  data: Object.values(TaskStatus).map(status => ({ status, totalCount: counted(rows, status).length })),
  sum: rows.length,
})

answer(taskOperations.getTaskInProject)(({ projectId, statuses, ...period }, me) => ({
  data: within(tasksOf(projectFor(projectId, me).id), period)
    .filter(task => isAmong(statuses, countedStatus(task)))
    .map(shown),
}))

answer(taskOperations.getTaskCounting)(({ projectId, ...period }, me) => ({
  data: countingOf(within(tasksOf(projectFor(projectId, me).id), period)),
}))

answer(taskOperations.getStaffReport)(({ projectId, ...period }, me) => {
  const all = within(tasksOf(projectFor(projectId, me).id), period)
  // Assignees are made numbers before the set removes duplicates, so '5' and 5 are one person. An
  // id that taskPerson can't resolve is dropped, and its tasks appear in no row.
  const staff = [...new Set(all.map(task => Number(task.assignToId)))].flatMap(id => taskPerson(id) ?? [])
  // One table per status, with the people who have most tasks in it on top and those with none
  // left out. The total beside it covers all of a person's tasks in the period, for example 3 late
  // of 8.
  const rowsOf = (type: number) =>
    staff
      .map(({ zeniId, fullName: name }) => {
        const own = all.filter(task => isSameId(task.assignToId, zeniId))
        return { zeniId, name, totalCountByStatus: counted(own, type).length, totalCountTask: own.length }
      })
      .filter(row => row.totalCountByStatus)
      .sort((one, other) => other.totalCountByStatus - one.totalCountByStatus)
  const { completed, progress, late } = ETaskStatus
  return { data: [completed, progress, late].map(type => ({ type, rows: rowsOf(type) })) }
})

answer(taskOperations.getTaskReport)(({ type, ...period }, me) => {
  // No separate access check is needed, since listOf already selects by the person who asks.
  const rows = within(listOf(type, me).rows, period)
  return { data: { counting: countingOf(rows), tasks: rows.map(shown) } }
})

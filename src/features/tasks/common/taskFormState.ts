import { dayjs } from '@/core/time/day'
import type { AttachmentItem } from '@/services/files/attachment'
import type { Project } from '@/services/tasks/project'
import type { ChildTaskPayload, Task, TaskLabel, TaskPayload, TaskPerson } from '@/services/tasks/task'
import { TaskStatus } from '@/services/tasks/taskRules'
import { endOf, endPlanOf, instantOf, type PlanDateTime, planOf } from './planDateTime'

/** A task as a form holds it. */
export type TaskFormState = {
  name: string
  assignTo: TaskPerson | null
  approver: TaskPerson | null
  project: Project | null
  start_date: PlanDateTime
  end_date: PlanDateTime
  status: number
  priority: number | null
  content: string
  followers: TaskPerson[]
  labels: TaskLabel[]
  attachments: AttachmentItem[]
}

/** A child that waits for its parent to be created. */
export type ChildTaskDraft = TaskFormState & { idVirtual: string }

const signs = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
export const generateKey = () =>
  Array.from({ length: 9 }, () => signs[Math.floor(Math.random() * signs.length)]).join('')

export const formOf = (task: Partial<Task>, project: Project | null = null): TaskFormState => ({
  name: task.name ?? '',
  assignTo: task.assignTo ?? null,
  approver: task.approver ?? null,
  project,
  start_date: planOf(task.planStartAt),
  end_date: endPlanOf(task.planEndAt),
  status: task.status ?? TaskStatus.new,
  priority: task.priority ?? null,
  content: task.content ?? '',
  followers: task.followers ?? [],
  labels: task.labels ?? [],
  attachments: task.attachments ?? [],
})

export const newTaskForm = (given?: Partial<TaskFormState>): TaskFormState => ({
  ...formOf({}),
  start_date: { date: dayjs().format('YYYY-MM-DD'), time: '' },
  ...given,
})

const whatAndWhen = (form: TaskFormState) => ({
  name: form.name,
  status: form.status,
  priority: form.priority || null,
  planStartAt: instantOf(form.start_date),
  planEndAt: form.end_date.date ? endOf(form.end_date) : null,
  content: form.content,
})

const attached = (form: TaskFormState) => ({
  assignToId: form.assignTo?.zeniId ?? null,
  approverId: form.approver?.zeniId ?? null,
  attachments: form.attachments,
  labelIds: form.labels.map(({ id }) => id),
  followerIds: form.followers.map(({ zeniId }) => zeniId),
  path: null,
})

export const convertChildTask = (form: TaskFormState): ChildTaskPayload => ({
  ...whatAndWhen(form),
  ...(form.project?.id && { projectId: form.project.id }),
  ...attached(form),
  isGroupTask: false,
})

export const taskPayload = (form: TaskFormState, children: TaskFormState[] = []): TaskPayload => ({
  ...whatAndWhen(form),
  ...attached(form),
  taskChilds: children.map(convertChildTask),
  isGroupTask: false,
  projectId: form.project?.id ?? null,
})

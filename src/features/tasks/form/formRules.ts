import { merged } from '@/core/load/merged'
import { placeOf } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import type { TaskChanges } from '@/services/tasks/task'
import { statusChoices, TaskStatus } from '@/services/tasks/taskRules'
import { endOf, instantOf, type PlanDateTime } from '../common/planDateTime'
import type { TaskFormState } from '../common/taskFormState'

export type Change = Partial<TaskFormState>
export type DateKey = 'start_date' | 'end_date'

export const writeFailure = 'Có lỗi xảy ra. Vui lòng thử lại'

/** What is kept of a picked date, and what the user is told. A time out of order is dropped, its day stays. */
export function onSetDateTime(
  held: Pick<TaskFormState, DateKey>,
  key: DateKey,
  picked: PlanDateTime,
): { value?: PlanDateTime; warning?: string } {
  const dates = { ...held, [key]: picked }
  const { start_date: start, end_date: end } = dates
  if (key === 'start_date' && end.date && start.date > end.date)
    return { warning: 'Ngày bắt đầu phải trước ngày hoàn thành' }
  if (key === 'end_date' && (!start.date || end.date < start.date))
    return { warning: 'Ngày hoàn thành phải sau ngày bắt đầu' }
  if (start.date === end.date && end.time && start.time > end.time)
    return { value: { date: picked.date, time: '' }, warning: 'Thời gian không hợp lệ. Vui lòng chọn lại' }
  return { value: picked }
}

/** A new task begins anew when its people no longer let its maker give it the status that was chosen. */
export function withChange<Form extends TaskFormState>(form: Form, change: Change, zeniId?: Id): Form {
  const next = { ...form, ...change }
  return statusChoices(next, zeniId).includes(next.status) ? next : { ...next, status: TaskStatus.new }
}

/**
 * What a change replaces, as it was shown; a status goes for all that is to be done. Lists aren't replaced: see
 * `mergedLists`.
 */
export const replacedBy =
  (change: Change) =>
  ({ followers, labels, attachments, assignTo, approver, project, ...plain }: TaskFormState) => {
    const work = {
      ...plain,
      assignTo: assignTo?.zeniId,
      approver: approver?.zeniId,
      files: attachments.map(({ name }) => name).sort(),
    }
    if ('status' in change) return Object.values(work)
    return Object.entries({ ...work, project: project?.id }).flatMap(([name, value]) => (name in change ? [value] : []))
  }

/** Lists are sent whole, so a change goes upon what the task has by now. */
export const mergedLists = (change: Change, before: TaskFormState, now: TaskFormState): Change => ({
  ...change,
  ...(change.followers && {
    followers: merged(change.followers, before.followers, now.followers, ({ zeniId }) => zeniId),
  }),
  ...(change.labels && { labels: merged(change.labels, before.labels, now.labels, ({ id }) => id) }),
  ...(change.attachments && {
    attachments: merged(change.attachments, before.attachments, now.attachments, placeOf),
  }),
})

/** A change in the service's words. Unlike at creation, an end without a time is the last minute of its day. */
export const changesOf = ({
  assignTo,
  approver,
  project,
  start_date,
  end_date,
  followers,
  labels,
  ...same
}: Change): TaskChanges => ({
  ...same,
  ...(assignTo !== undefined && { assignToId: assignTo?.zeniId ?? null }),
  ...(approver !== undefined && { approverId: approver?.zeniId ?? null }),
  ...(project !== undefined && { projectId: project?.id ?? null }),
  ...(start_date && { planStartAt: instantOf(start_date) }),
  ...(end_date && { planEndAt: end_date.date ? endOf(end_date) : null }),
  ...(followers && { followerIds: followers.map(({ zeniId }) => zeniId) }),
  ...(labels && { labelIds: labels.map(({ id }) => id) }),
})

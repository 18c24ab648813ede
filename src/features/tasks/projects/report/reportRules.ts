import type { Period } from '@/kit/lists/filterLines'
import type { ReportPeriod, Task, TaskCounting } from '@/services/tasks/task'
import { countedStatus, ETaskStatus } from '@/services/tasks/taskRules'
import { instantOf } from '../../common/planDateTime'
import { statusArray } from '../../common/tables'

export const periodOf = ({ from, to }: Period = {}): ReportPeriod => ({
  ...(from && { from: instantOf({ date: from, time: '00:00' }) }),
  ...(to && { to: instantOf({ date: to, time: '23:55' }) }),
})

export function percentOf(count?: number, sum?: number) {
  const share = count && sum ? (count * 100) / sum : 0
  return `${Number.isInteger(share) ? share : share.toFixed(1)}%`
}

/** `from` and `to` are parts of the whole turn. */
export function slicesOf({ data, sum }: Partial<TaskCounting>) {
  const counted = (data ?? []).filter(({ totalCount }) => totalCount > 0)
  const all = counted.reduce((total, { totalCount }) => total + totalCount, 0)
  let before = 0
  return counted.map(({ status, totalCount }) => {
    const from = before / all
    before += totalCount
    const row = statusArray.find(({ value }) => value === status)
    return {
      status,
      name: row?.label,
      color: row?.color ?? 'red',
      label: percentOf(totalCount, sum),
      from,
      to: before / all,
    }
  })
}

/** They hold what the chart counts under the same names. */
export function groupsOf(tasks: Task[]) {
  const having = (status: number) => tasks.filter(task => countedStatus(task) === status)
  return {
    late: having(ETaskStatus.late),
    progress: having(ETaskStatus.progress),
    completed: having(ETaskStatus.completed),
  }
}

import { useEffect } from 'react'
import { type ApiResult, dataOf } from '@/core/load/result'
import type { PagedRows } from '@/core/load/usePagedList'
import type { Move } from '@/kit/lists/ReorderList'
import { VelmoraTask } from '@/services/tasks'
import type { Task } from '@/services/tasks/task'
import type { ListType } from '@/services/tasks/taskRules'

/** These operations answer with the rows alone. */
export const asPage = async (asked: Promise<ApiResult<{ data: Task[] }>>) => ({ data: { data: dataOf(await asked) } })

export const nameOf = ({ name }: Task) => name

export const onUpdatePosition =
  (listType: ListType) =>
  ({ row, prev, next }: Move<Task>) =>
    VelmoraTask.updatePositionTask({
      id: row.id,
      listType,
      ...(prev && { prev_id: prev.id }),
      ...(next && { next_id: next.id }),
    })

/**
 * Looks through the rows that are there, while the others go on coming: the few that are found would fill no page, and
 * nobody could scroll for more. Accents count, capitals don't.
 */
export function useSearched(list: PagedRows<Task>, text: string, fields: ('name' | 'taskId')[]): PagedRows<Task> {
  const hasOthers = !!text && list.hasMore && !list.failure
  useEffect(() => {
    if (hasOthers) list.loadMore()
  })
  if (!text) return list
  const wanted = text.toLowerCase()
  const rows = list.rows.filter(task => fields.some(field => `${task[field] ?? ''}`.toLowerCase().includes(wanted)))
  return { ...list, rows }
}

import { use, useEffect, useReducer } from 'react'
import { dataOf } from '@/core/load/result'
import { IsTabInFront } from '@/kit/page/TabPages'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { failedIn, type RowKind, rowKinds } from './checkListRow'

/** A list that loads again brings new rows, and they are asked about anew. */
const counts = new WeakMap<CheckList, number | Promise<number | undefined>>()

function ask(row: CheckList) {
  const asked = VelmoraTask.getCountIssueByCheckId(row.id)
    .then(answer => {
      const { total } = dataOf(answer)
      counts.set(row, total)
      return total
    })
    .catch(() => {
      // Whoever scrolls back to the row tries again.
      counts.delete(row)
      return undefined
    })
  counts.set(row, asked)
  return asked
}

/** How many criteria failed, asked once when the row is first seen. Nothing while nobody knows. */
export function useFailedCount(row: CheckList, kind: RowKind) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const { failed } = rowKinds[kind]
  const isAsked = failed === 'asked' && !!row.completedDate
  const isSeen = use(IsTabInFront)
  useEffect(() => {
    if (!isAsked || !isSeen || typeof counts.get(row) === 'number') return
    let isWanted = true
    Promise.resolve(counts.get(row) ?? ask(row)).then(() => isWanted && redraw())
    return () => {
      isWanted = false
    }
  }, [row, isAsked, isSeen])
  if (!isAsked) return failed === 'fromItems' ? failedIn(row) : undefined
  const known = counts.get(row)
  return typeof known === 'number' ? known : undefined
}

/*
 * Gives the departments from the device's record while that is fresh, or else from the service,
 * whose answer replaces the record. The hook wraps this for components and turns a failure into a
 * toast and an empty list.
 */
import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { keyStore } from '@/core/storage'
import { isFresh, ownRecord } from '../cache'
import { VelmoraHr } from '.'
import type { Department } from './employee'

type Kept = { listDepartment: Department[]; timestamp: number }

/** The departments of the company that the user works in. The device keeps them for a while. */
export async function allDepartments(): Promise<Department[]> {
  const { kept, keep } = await ownRecord<Kept>(keyStore.listDepartment)
  // An empty list is never reused, however fresh: it is asked for again.
  if (kept?.listDepartment.length && isFresh(kept.timestamp)) return kept.listDepartment
  // A failure throws before `keep`, so the old record stays.
  const listDepartment = dataOf(await VelmoraHr.getDepartments())
  await keep({ listDepartment, timestamp: Date.now() })
  return listDepartment
}

export function useGetAllDepartment() {
  const [state, setState] = useState({ listDepartments: [] as Department[], isLoading: true })
  useEffect(() => {
    allDepartments().then(
      listDepartments => setState({ listDepartments, isLoading: false }),
      failure => {
        ToastShow('error', failureText(failure))
        setState({ listDepartments: [], isLoading: false })
      },
    )
  }, [])
  return state
}

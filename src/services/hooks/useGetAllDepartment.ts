import { useEffect, useState } from 'react'
import { dataOf, failureText } from '../../core/result'
import { keyStore, Storage } from '../../core/storage'
import { ToastShow } from '../../core/toast'
import { CACHE_TIME, personalKey } from '../cache'
import { VelmoraHr } from '../hr'
import type { Department } from '../hr/employee'

type Cached = { owner: string; listDepartment: Department[]; timestamp: number }

/** The departments of the company that the user works in. The device keeps them for a while. */
export async function allDepartments(): Promise<Department[]> {
  const owner = await personalKey(keyStore.listDepartment)
  const cached = await Storage.load<Cached>(keyStore.listDepartment)
  const isFresh = cached?.owner === owner && Date.now() - cached.timestamp <= CACHE_TIME
  if (isFresh && cached.listDepartment.length) return cached.listDepartment
  const listDepartment = dataOf(await VelmoraHr.getDepartments())
  await Storage.save(keyStore.listDepartment, { owner, listDepartment, timestamp: Date.now() } satisfies Cached)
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

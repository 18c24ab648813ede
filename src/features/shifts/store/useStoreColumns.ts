import { useMemo, useRef } from 'react'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { isRenewal } from '@/core/load/useRenewal'
import { VelmoraHr } from '@/services/hr'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { storeColumns } from '../shared/buildEvents'
import type { StoreEmployeeColumn } from '../shared/scheduleEvent'
import { loadScheduleSettings } from '../shared/scheduleSettings'

/**
 * The columns of a store's day or week. While the next one is on its way they stay, emptied, so that the grid keeps
 * its place and its heads.
 */
export function useStoreColumns(departmentId: number, day: string, isWeek: boolean) {
  const { value: settings, reload: reloadSettings } = useLoad(
    async () => ({ data: await loadScheduleSettings(departmentId) }),
    [],
  )
  const asked = `${day} ${isWeek}`
  const load = useLoad(
    async () => ({ data: { asked, store: dataOf(await VelmoraHr.getShift_store(departmentId, day, isWeek)) } }),
    [asked],
  )
  useSignal(actions.handleReloadRPZKRegister, load.reload)
  useSignal(actions.handleReloadRPZKShiftRequest, load.reload)
  const store = load.value?.asked === asked ? load.value.store : undefined
  const last = useRef<StoreEmployeeColumn[]>(undefined)
  const columns = useMemo(() => {
    if (!store || !settings) return last.current?.map(({ user }) => ({ user, events: [] }))
    last.current = storeColumns(store, day, isWeek, settings.places)
    return last.current
  }, [store, settings, day, isWeek])
  const isWaiting = !store || !settings
  return {
    ...load,
    value: isWaiting && (load.failure || !columns?.length) ? undefined : columns,
    isWaiting,
    settings,
    reload: () => Promise.all([load.reload(), isRenewal() || reloadSettings()]),
  }
}

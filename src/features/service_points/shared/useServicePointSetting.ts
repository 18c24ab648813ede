import { useEffect } from 'react'
import { dataIfAny } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import type { ServicePointSetting } from '@/services/tasks/servicePoints/setting'
import { boundActions, useAppState } from '@/store'

/** The organisation's rules for grading, which the first screen to need them loads. Without them none applies. */
export function useServicePointSetting() {
  const setting = useAppState(({ task }) => task.servicePointSetting as ServicePointSetting | null)
  useEffect(() => {
    if (setting) return
    dataIfAny(VelmoraTask.getServicePointSetting()).then(found => found && boundActions.task.servicePointSetting(found))
  }, [])
  return setting
}

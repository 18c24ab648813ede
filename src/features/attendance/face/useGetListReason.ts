import { useEffect, useState } from 'react'
import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { CheckInReason, ConfigReason } from '@/services/hr/attendance/reason'
import { useAppState } from '@/store'

type Reasons = { listReason: CheckInReason[]; configReason: ConfigReason }

/** Filtered, a reason for check-in alone is offered only where every check-in needs one. */
export const offeredReasons = (reasons: CheckInReason[], config: ConfigReason | undefined) =>
  reasons.filter(
    reason => !config || reason.isShowCheckOutIp || (reason.isShowCheckInIp && config.isCheckinNoteRequired),
  )

/** The reasons for a check-in and their configuration: empty until they have come, and when they don't. */
export function useGetListReason(isFiltered = false) {
  const colleague = useAppState(state => state.app.colleague)
  const [reasons, setReasons] = useState<Reasons>({ listReason: [], configReason: {} })
  const [attempt, setAttempt] = useState(0)
  useEffect(() => {
    if (!colleague) return
    let isGone = false
    Promise.all([dataIfAny(VelmoraHr.callApiGetReason()), dataIfAny(VelmoraHr.callApiGetConfigReason())]).then(
      ([all = [], config]) => {
        const listReason = isFiltered ? offeredReasons(all, config) : all
        if (!isGone) setReasons(before => ({ listReason, configReason: config ?? before.configReason }))
      },
    )
    return () => {
      isGone = true
    }
  }, [colleague, isFiltered, attempt])
  return { ...reasons, reloadReasons: () => setAttempt(attempt + 1) }
}

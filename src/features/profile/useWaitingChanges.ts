import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'

/** The signed-in person's requests that HR hasn't decided yet. It follows those that are sent meanwhile. */
export function useWaitingChanges() {
  const waiting = useLoad(VelmoraHr.getWaitingProfileRequests, [])
  useSignal(actions.handleProfileV2, waiting.reload)
  return waiting
}

import { type ApiResult, allOf, dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { loadViewRights } from '../useViewRights'

/** A section can do without the marks on its rows. */
const loadWaiting = async () => ({ data: (await dataIfAny(VelmoraHr.getWaitingProfileRequests())) ?? [] })

/** What a section shows, with the person's rights and their waiting requests; read anew after each request. */
export function useSection<Data>(ask: () => Promise<ApiResult<{ data: Data }>>) {
  const load = useLoad(() => allOf({ shown: ask(), rights: loadViewRights(), waiting: loadWaiting() }), [])
  useSignal(actions.handleProfileV2, load.reload)
  return load
}

import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store } from '@/store'

/** What HR knows of the signed-in person by now. */
export async function refreshColleague() {
  const signedIn = () => store.getState().app.colleague?.zeniId
  const zeniId = signedIn()
  const colleague = zeniId && (await dataIfAny(VelmoraHr.getColleague(zeniId)))
  if (colleague && signedIn() === zeniId) boundActions.getColleague(colleague)
}

import { dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store } from '@/store'

/** What isn't known to be allowed stays hidden. */
export async function loadCardConfig() {
  if (store.getState().app.configCardProfile) return
  try {
    boundActions.setConfigCardProfile(dataOf(await VelmoraHr.getConfigCardProfile()))
  } catch {
    // The next card asks again.
  }
}

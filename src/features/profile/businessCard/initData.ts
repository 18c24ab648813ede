import { dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { CardLook } from '@/services/hr/contacts/bizcard'
import type { Id } from '@/services/hr/employee'
import { loadViewRights } from '../useViewRights'
import { type CardChannels, checkIsShowConfig, checkViewProfile } from './channels'

export type CardState = CardChannels & {
  /** The code is set up. */
  isShowConfig: boolean
  /** A change waits for an administrator. */
  hasRequest: boolean
  config: CardLook
  id: string
}

/** Without the rights to its channels a code would look as if it had never been set up. */
export async function initData(employeeId: Id): Promise<{ data: CardState }> {
  const [card, { data: rights }, waiting] = await Promise.all([
    VelmoraHr.getContactChannels(employeeId).then(dataOf),
    loadViewRights(),
    dataIfAny(VelmoraHr.getRequestApproveBizcard()),
  ])
  const channels = { info: card.data ?? [], setting: checkViewProfile(rights) }
  const id = card.id ?? ''
  return {
    data: {
      ...channels,
      isShowConfig: !!id && checkIsShowConfig(channels),
      hasRequest: !!(waiting?.telegram || waiting?.zalo),
      config: card.config ?? {},
      id,
    },
  }
}

import { dataIfAny, dataOf, failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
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

/** Without its channels there is no card. Without the rights it offers none, and says why. */
export async function initData(employeeId: Id): Promise<{ data: CardState }> {
  const [card, rights, waiting] = await Promise.all([
    VelmoraHr.getContactChannels(employeeId).then(dataOf),
    loadViewRights().catch((caught: unknown) => ({ failure: failureText(caught) })),
    dataIfAny(VelmoraHr.getRequestApproveBizcard()),
  ])
  if ('failure' in rights) ToastShow('error', rights.failure)
  const channels = { info: card.data ?? [], setting: 'data' in rights ? checkViewProfile(rights.data) : [] }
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

import { originOf } from '../../../core/hosts.ts'
import { settings } from '../../../core/settings.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'
import type { ContactChannel } from '../profileRights.ts'

/** How the organisation's business cards look. */
export type CardLook = {
  bizCardBackgroundColor?: string
  bizCardTextColor?: string
  bizCardPatternColor?: string
  bizCardCompanyName?: string
}

/** The public page of a card, which its QR code leads to. */
export const cardLink = (id: string) => `${originOf(settings.apiHost)}/qvns/${encodeURIComponent(id)}`

export const bizcardOperations = {
  /** The approved channels, and the `id` of the card. */
  getContactChannels: get(
    'hr',
    '/bizcard/getContactChannels',
    (employeeId: Id) => ({ employeeId }),
    gives<{ data: { data?: ContactChannel[]; config?: CardLook | null; id?: string } }>,
  ),
  /** Each is set while a change of that channel waits for an administrator. */
  getRequestApproveBizcard: get(
    'hr',
    '/profileRequest/getRequestApproveBizcard',
    () => ({}),
    gives<{ data: { telegram?: unknown; zalo?: unknown } }>,
  ),
  /** Takes the place of what waits for the same channels. An empty value asks to remove a channel. */
  createRequestBizcard: post(
    'hr',
    '/profileRequest/createRequestBizcard',
    (channels: ContactChannel[]) => ({ channels }),
    gives<Done>,
  ),
}

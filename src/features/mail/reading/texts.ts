import { originOf } from '@/core/hosts'
import { isSameId } from '@/core/isSameId'
import { settings } from '@/core/settings'
import type { Id } from '@/services/hr/employee'
import type { MailboxKey, MailParty } from '@/services/ic/mail'

/** The names in their order, except that the reader comes first, as "tôi". */
export function recipientsText(parties: (MailParty | null)[] | null | undefined, me: Id | undefined) {
  const all = parties?.filter(party => !!party) ?? []
  const others = all.filter(({ id }) => !isSameId(id, me))
  return [others.length < all.length && 'tôi', ...others.map(({ name }) => name)].filter(Boolean).join(', ')
}

/** The key of a label is a query, which would cut the link off before the mail's id. */
export function mailLink(id: Id, mailbox: MailboxKey) {
  const segment = mailbox.includes('search?labelIds') ? 'inbox' : mailbox.replace('?', '')
  return `${originOf(`ic.${settings.apiHost}`)}/internal_mail/${segment}/detail/${id}`
}

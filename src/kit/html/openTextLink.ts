import { isOurService } from '@/core/hosts'
import { openPlace } from '@/navigation/openPlace'
import { boundActions } from '@/store'

/** The id of the colleague whose profile an address shows: mentions are such links. */
export const mentionedIn = (address: string) => {
  const [, id] = /\/colleague\/profile\/(\d+)/.exec(address) ?? []
  return id && isOurService(address) ? Number(id) : undefined
}

/** Where a link within a text leads: a mention to the colleague's card, everything else to its place. */
export function openTextLink(link: string) {
  const zeniId = mentionedIn(link)
  if (zeniId) boundActions.setCardProfile({ zeniId })
  else openPlace({ link })
}

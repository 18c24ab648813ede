import { isOurService } from '../../core/hosts'
import { OpenLinkBrowser } from '../../core/openLinkBrowser'
import { open } from '../../navigation/navigate'
import { boundActions } from '../../store'

/** The id of the colleague whose profile an address shows: mentions are such links. */
export const mentionedIn = (address: string) => {
  const [, id] = /\/colleague\/profile\/(\d+)/.exec(address) ?? []
  return id && isOurService(address) ? Number(id) : undefined
}

/**
 * Where a link within a text leads. Other people wrote it: only addresses of our own services open in the
 * application, and none gets the access token.
 */
export function openTextLink(address: string) {
  const zeniId = mentionedIn(address)
  if (zeniId) boundActions.setCardProfile({ zeniId })
  else if (isOurService(address)) open('WebviewNotifi', { link: address })
  else OpenLinkBrowser.openLinkInBrowser(address)
}

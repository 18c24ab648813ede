import { Platform } from 'react-native'
import { openLink } from '@/core/device/links'
import { checkTypeUrl, type FileKind } from '@/core/files/fileKinds'
import { isOurExport, isOurPage, isOurService } from '@/core/hosts'
import { openPlace } from '@/navigation/openPlace'
import { boundActions } from '@/store'

/** The id of the colleague whose profile an address shows: mentions are such links. */
export const mentionedIn = (address: string) => {
  const [, id] = /\/colleague\/profile\/(\d+)/.exec(address) ?? []
  return id && isOurService(address) ? Number(id) : undefined
}

/** Within the application a phone shows an empty page for these. */
const unseen: FileKind[] = Platform.select({
  android: ['pdf', 'word', 'excel', 'ppt', 'zip', 'rar'],
  ios: ['zip', 'rar'],
  default: [],
})

/** Our own pages and exports know their reader by a token, which goes nowhere else. */
const isUnseen = (link: string) =>
  isOurService(link) &&
  !isOurPage(link) &&
  !isOurExport(link) &&
  unseen.includes(checkTypeUrl(link.replace(/[?#].*/, '')))

/** Where a link within a text leads: a mention to the colleague's card, a file as an attachment, the rest to its place. */
export function openTextLink(link: string) {
  const zeniId = mentionedIn(link)
  if (zeniId) boundActions.setCardProfile({ zeniId })
  else if (isUnseen(link)) openLink(link)
  else openPlace({ link })
}

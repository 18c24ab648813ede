import { Platform } from 'react-native'
import { settings } from '../settings'
import { info } from './info'

const id = encodeURIComponent(info.applicationId)

/** Where the store shows the application, for `openLink`. */
export const storePage =
  Platform.OS === 'ios' ? `https://apps.apple.com/app/id${settings.appleStoreId}` : `market://details?id=${id}`

/** The latest version in the store, such as "3.10.2"; nothing when the store doesn't say. */
export async function storeVersion(): Promise<string | undefined> {
  if (Platform.OS === 'ios') {
    const answer = await fetch(`https://itunes.apple.com/lookup?bundleId=${id}&country=vn`)
    return (await answer.json()).results?.[0]?.version
  }
  // Android's store has no lookup of its own: the version stands among the data of its page, though not always.
  const page = await (await fetch(`https://play.google.com/store/apps/details?id=${id}&hl=vi`)).text()
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1]
}

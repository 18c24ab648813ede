import { GetAccessToken } from '../services/session'
import { openPlace } from './openPlace'
import { withToken } from './withToken'

/** Opens a page of our services on the web on purpose, also where a screen shows the same. It knows its reader. */
export async function openPage(url: string) {
  // A page can't renew an old token, as our own requests do.
  await GetAccessToken()
  await openPlace({ route: 'WebviewNotifi', params: { link: withToken(url) } })
}

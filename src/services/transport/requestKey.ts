import { settings } from '../../core/settings.ts'
import type { UserInfo } from '../identity/authInfo.ts'

export const base64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

/**
 * The parameter that tells the services for whom a request is made, as it stands in the address, and as they
 * confirm it in the header `X-Quorvane-Mobile-HID`. It stays the same when the user changes the company: the
 * HR service keeps which one is chosen.
 */
export const requestKey = (user: UserInfo | null) =>
  user ? `_hid=${base64(`${settings.requestKeyPrefix}${user.orgid}_${user.sub}`)}` : ''

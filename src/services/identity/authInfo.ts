/** The token set of the identity service, with the device's clock when it arrived (milliseconds). */
export type TokenSet = {
  access_token: string
  /** Not every identity service gives one. */
  refresh_token?: string
  /** Seconds. */
  expires_in: number
  created_time: number
}

export type UserInfo = {
  sub: string
  orgid: number
  email: string
  orgname?: string
  /** A single role may come as a text. */
  role?: string[] | string
  subCompanyId?: number | string
}

/** The sign-in record, stored under `AuthStorageKey`. */
export type AuthInfo = { deny?: boolean; auth: TokenSet; userInfo: UserInfo | null }

/** The record as screens know it: with all roles in a list. */
export type SignedIn = AuthInfo & { userInfo: (UserInfo & { role?: string[] }) | null }

/** Services refuse an access token that has run out. After a change of the device's clock nobody knows. */
export const hasRunOut = ({ created_time, expires_in }: TokenSet, now = Date.now()) =>
  now < created_time || now > created_time + expires_in * 1000

/** A token set counts as old once half of its life has passed, or when the device's clock was turned back since. */
export const isTokenExpired = ({ created_time, expires_in }: TokenSet, now = Date.now()) =>
  now < created_time || now > created_time + (expires_in * 1000) / 2

import { vault } from '@/core/device/security/vault'
import { endStay } from '@/core/forget'
import { listeners } from '@/core/listeners'
import { failureTexts, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { keyStorage } from '@/core/storage'
import { type AuthInfo, hasRunOut, isTokenExpired, type TokenSet, type UserInfo } from './authInfo'
import { __getUserInfo, exchangeCode, refreshToken } from './identity'

export const AuthStorageKey = keyStorage.authStorageKey

/** `undefined` until the store has been read. */
let current: AuthInfo | null | undefined
/** The last record that a service refused. */
let refused: AuthInfo | undefined
let renewal: Promise<AuthInfo | null> | undefined

/** Told when the record is lost because a service refused it, so that the shell can ask to sign in again. */
export const sessionEnded = listeners()
/** Told when an access token was renewed. */
export const tokenRenewed = listeners<[TokenSet]>()

/** Nothing when the store can't be read just now, as on a phone that is still locked: the next call looks again. */
async function readStored(): Promise<AuthInfo | null | undefined> {
  try {
    const text = await vault.get(AuthStorageKey)
    return text ? JSON.parse(text) : null
  } catch {
    return undefined
  }
}

/** The record as it is, without renewing its token. */
export async function GetAuthInfo() {
  if (current === undefined) {
    const stored = await readStored()
    if (current === undefined) current = stored
  }
  return current ?? null
}

/** The record counts from now on, even where the device has no room to keep it. */
export async function SetAuthInfo(record: AuthInfo) {
  const last = current ?? refused
  if (last?.userInfo?.sub !== record.userInfo?.sub) endStay()
  current = record
  await vault.set(AuthStorageKey, JSON.stringify(record)).catch(() => {})
}

/**
 * Discards the record that a service refused. With `token`, only when that is still the current one: an answer
 * that comes late must not sign out somebody who has just signed in.
 */
export async function ClearAuthInfo(token?: string) {
  const record = await GetAuthInfo()
  if (!record || (token && record.auth.access_token !== token)) return
  current = null
  refused = record
  // First: others who were refused meanwhile don't wait for the device.
  sessionEnded.tell()
  await vault.remove(AuthStorageKey).catch(() => {})
}

/** Sign-out removes the stored keys itself; this forgets what is in memory. */
export const clearAuthInfoStore = () => {
  current = undefined
  renewal = undefined
}

/** The roles may have changed since the sign-in. Without an answer the known ones hold. */
async function renewUser(record: AuthInfo): Promise<AuthInfo | null> {
  const userInfo = await __getUserInfo(record.auth.access_token).catch(() => undefined)
  const known = current?.userInfo
  if (!current || !known || !userInfo?.email || userInfo.sub !== known.sub) return current ?? null
  // The identity service may know another company than the one that was chosen here.
  const fresh = { ...current, userInfo: { ...(userInfo as UserInfo), subCompanyId: known.subCompanyId } }
  await SetAuthInfo(fresh)
  return fresh
}

async function renew(record: AuthInfo, refresh_token: string) {
  try {
    const renewed = await refreshToken(refresh_token)
    // Meanwhile somebody else may have signed in, or the same person chosen another company.
    const latest = current
    if (latest?.auth.access_token !== record.auth.access_token) return latest ?? null
    if (!renewed) {
      await ClearAuthInfo(record.auth.access_token)
      return null
    }
    const auth: TokenSet = {
      ...record.auth,
      ...renewed,
      refresh_token: renewed.refresh_token || refresh_token,
      created_time: Date.now(),
    }
    const fresh = { ...latest, auth }
    await SetAuthInfo(fresh)
    tokenRenewed.tell(auth)
    return await renewUser(fresh)
  } catch (caught) {
    // No connection, or a bad day at the identity service: the old token is good for the other half of its life. After
    // that a service would refuse it, and the refresh token, which is still good, would be lost with it. Where the
    // identity service itself says no, that is how the session ends.
    if (!hasRunOut(record.auth) || (caught as Error).cause === 401) return record
    throw stopAtFailure(caught)
  }
}

/**
 * The record with a fresh token. All calls that find it old wait for one renewal. Without a refresh token the access
 * token serves until a service refuses it. Throws while a token that has run out can't be renewed.
 */
export async function GetAccessToken(): Promise<AuthInfo | null> {
  const record = await GetAuthInfo()
  if (!record?.auth?.access_token || !record.auth.refresh_token || !isTokenExpired(record.auth)) return record
  renewal ??= renew(record, record.auth.refresh_token).finally(() => {
    renewal = undefined
  })
  return renewal
}

/** Remembers the company that the user chose. */
export async function StoreNewSubCompanyId(subCompanyId: number | string) {
  const record = await GetAuthInfo()
  if (record?.userInfo) await SetAuthInfo({ ...record, userInfo: { ...record.userInfo, subCompanyId } })
}

/** Stores the record of a new token set; nothing when the identity service doesn't say whose it is. */
async function register(auth: TokenSet): Promise<AuthInfo | null> {
  const userInfo = await __getUserInfo(auth.access_token)
  if (!userInfo?.email || !userInfo.sub) return null
  const record = { deny: false, auth, userInfo: userInfo as UserInfo }
  await SetAuthInfo(record)
  return record
}

/** Signs in with a code of the sign-in page. A failure brings the text to show. */
export async function HandleAuth(code: string): Promise<AuthInfo> {
  const auth = await exchangeCode(code)
  const failure = 'Lấy thông tin người dùng không thành công. Vui lòng đăng nhập lại'
  const record = await register(auth).catch(() => {
    throw new ServiceFailure(`${failure}.`)
  })
  if (!record) throw new ServiceFailure(`${failure}!`)
  return record
}

/** Signs in with a refresh token; nothing when the identity service doesn't say whose it is. */
export async function RegisterAuth(refresh_token: string): Promise<AuthInfo | null> {
  const tokens = await refreshToken(refresh_token)
  if (!tokens?.access_token) throw new ServiceFailure(failureTexts.signedOut)
  return register({ refresh_token, ...tokens, created_time: Date.now() } as TokenSet)
}

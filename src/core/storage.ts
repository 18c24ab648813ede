/*
 * Keeps JSON values and raw strings on the device under string keys, choosing the store by key.
 * `load` and `save` handle only the JSON and pass through `loadString` and `saveString`, so both
 * forms of an entry reach the same store. Failures turn into null or false on the way, so a caller
 * has to look at the result to notice one.
 */
import { keyValueStore } from './device/keyValueStore'
import { vault } from './device/security/vault'
import { named } from './named'

/** Under which key the device keeps what. Beside `keyStorage` these are two views of one store. */
export const keyStore = {
  ...named(
    'listMenu',
    'listNews',
    'listNotify',
    'colleague',
    'historyFromAndCC',
    'listBPM',
    'listMail',
    'timerApp',
    'listDiscuss',
    'listTopicHeader',
    'listTopicContent',
    'ticketSuport',
    'ticketDraft',
    'localPoint',
    'holiday',
    'keyAction',
    'listBanner',
    'deleteMail',
    'lockScreen',
    'notiSetting',
    'booking',
    'listRecentFile',
    'halfApprovedRequests',
    'listFakeNews',
    'listFakeUserId',
    'isLogined',
    'listTabsNotification',
    'listDataCheckIn',
    'faceCheckIn',
    'isCheckInFace',
    'isRPZK',
    'settingMobile',
    'isCustomCamera',
    'listReason',
    'lastestVersionAppStore',
    'imageSettingFaceCheckInBase64',
    'dataSourceSignature',
    'notificationRedirect',
    'listDepartment',
    'unsavedAnswers',
    'beginSalaryPeriod',
  ),
  listBPM: [
    'formWaitingApproveTotal',
    'formWaitingCompleteTotal',
    'formMe',
    'formWaitingApprove',
    'formRejectedOrApproved',
    'formWaitingComplete',
    'formCompleted',
    'formTrack',
  ],
  lastestVersionAppStore: 'currentVersionApp',
} as const

/**
 * What follows the spread replaces entries of the same name in it, so it must stay last.
 * `lastestVersionAppStore` needs the same text here as in `keyStore`, or the two tables would
 * point at different entries.
 */
export const keyStorage = {
  ...named(
    'lockScreen',
    'notiSetting',
    'listFakeNews',
    'listFakeUserId',
    'listNotification',
    'isLogined',
    'listDataCheckIn',
    'faceCheckIn',
    'isRPZK',
    'isCustomCamera',
    'settingMobile',
    'listReason',
    'lastestVersionAppStore',
    'imageSettingFaceCheckInBase64',
    'deviceUUId',
    'authStorageKey',
    'listHistoryReason',
    'quickMenu',
    'dataSourceSignature',
    'listDepartment',
    'listJobTitle',
    'listJobPosition',
    'listMailSearchHistory',
    'listRecentStructure',
  ),
  lastestVersionAppStore: 'currentVersionApp',
  authStorageKey: 'AUTH_VELMORA',
} as const

/** Tokens, faces and what a face is known by stand encrypted. The key of a picture goes on with whose face it is. */
export const isSecret = (key: string) =>
  key === keyStorage.authStorageKey ||
  key === keyStore.faceCheckIn ||
  key.startsWith(keyStore.imageSettingFaceCheckInBase64)
/**
 * Reads and writes must both choose here. When `isSecret` changes its answer for a key, later
 * reads look in the other store.
 */
const storeOf = (key: string) => (isSecret(key) ? vault : keyValueStore)

/** What the device remembers, as JSON. Nothing here ever throws: a failure reads as nothing stored. */
export const Storage = {
  // `Value` is only asserted: the parsed JSON is not checked against it. A stored null and a
  // failed read look alike to the caller.
  async load<Value = unknown>(key: string): Promise<Value | null> {
    const text = await Storage.loadString(key)
    try {
      // Empty text is no JSON and would throw, so it goes back as it is. A missing entry is parsed
      // as "null" and gives null.
      return text === '' ? (text as Value) : JSON.parse(text ?? 'null')
    } catch {
      return null
    }
  },
  async loadString(key: string): Promise<string | null> {
    try {
      // The `await` has to stay: without it a rejected read would slip past this catch.
      return await storeOf(key).get(key)
    } catch {
      return null
    }
  },
  async save(key: string, value: unknown): Promise<boolean> {
    try {
      // Cyclic objects and BigInt make this throw, which ends as false below.
      const text: string | undefined = JSON.stringify(value)
      // `undefined` and functions have no JSON: nothing is written then, and a former entry stays.
      return text !== undefined && (await Storage.saveString(key, text))
    } catch {
      return false
    }
  },
  async saveString(key: string, text: string): Promise<boolean> {
    try {
      await storeOf(key).set(key, text)
      return true
    } catch {
      return false
    }
  },
  async remove(...keys: string[]): Promise<void> {
    await keyValueStore.remove(...keys).catch(() => {})
  },
  /** Removes everything, the sign-in record and the device id too. */
  async clear(): Promise<void> {
    await keyValueStore.clear().catch(() => {})
  },
}

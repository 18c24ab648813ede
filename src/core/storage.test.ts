/*
 * Checks that what is saved comes back the same, that failures give `false` or `null` instead of
 * an exception, and which keys count as secret.
 */
import { isSecret, keyStorage, keyStore, Storage } from './storage'

/**
 * JSON can't write a record that contains itself, so saving it has to fail.
 */
const endless: Record<string, unknown> = {}
endless.self = endless

beforeEach(() => localStorage.clear())

test.each([
  ['a record', { a: [1] }, true, { a: [1] }],
  ['zero', 0, true, 0],
  ['an empty text', '', true, ''],
  ['a record that contains itself', endless, false, null],
  ['nothing', undefined, false, null],
])('%s', async (_, value, isSaved, loaded) => {
  expect(await Storage.save(keyStore.holiday, value)).toBe(isSaved)
  expect(await Storage.load(keyStore.holiday)).toEqual(loaded)
})

// An empty text isn't valid JSON, yet it comes back as it is; a broken one reads as nothing.
test.each([
  ['', ''],
  ['{half', null],
])('a stored text %j reads as %j', async (text, value) => {
  await Storage.saveString(keyStore.holiday, text)
  expect(await Storage.load(keyStore.holiday)).toBe(value)
})

test('a full store is no exception', async () => {
  // `window.Storage` is the browser's class behind `localStorage`, not the imported `Storage`.
  const set = jest.spyOn(window.Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  expect(await Storage.save(keyStore.holiday, 1)).toBe(false)
  set.mockRestore()
})

test('both tables name one store', async () => {
  await Storage.save(keyStore.lastestVersionAppStore, 31002)
  expect(localStorage.getItem('currentVersionApp')).toBe('31002')
  expect(await Storage.load(keyStorage.lastestVersionAppStore)).toBe(31002)
})

// The numbers behind the second key must not keep it from being known as secret.
test.each([
  [keyStorage.authStorageKey, true],
  [`${keyStore.imageSettingFaceCheckInBase64}_200000000005_200000000101`, true],
  [keyStore.faceCheckIn, true],
  [keyStore.settingMobile, false],
])('%s stands encrypted: %s', (key, expected) => {
  expect(isSecret(key)).toBe(expected)
})

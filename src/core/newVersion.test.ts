/*
 * Compares versions part by part as numbers, so 3.10.0 follows 3.9.9.
 */
import { newVersion } from './newVersion'

test.each([
  ['3.9.9', '3.10.0', true],
  ['3.10.2', '4.0.0', true],
  ['3.10.2', '3.10.2', false],
  ['3.10.2', '3.9.12', false],
  ['3.10.2', undefined, false],
])('%s with %s in the store', async (installed, inStore, hasNewVersion) => {
  localStorage.clear()
  expect(await newVersion(installed, inStore)).toEqual({ hasNewVersion, isNews: hasNewVersion })
  // The first call has stored the version as announced, so it is no longer news.
  expect(await newVersion(installed, inStore)).toEqual({ hasNewVersion, isNews: false })
})

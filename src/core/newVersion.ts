import { keyStore, Storage } from './storage'

/** A number that grows with the version: 4.0.0 comes after 3.10.2, and that after 3.9.9. */
const versionOrder = (version: string) => {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(part => Number.parseInt(part, 10) || 0)
  return (major * 1e5 + minor) * 1e5 + patch
}

/** Whether the store has a newer version than this one, and whether that is news: each version is announced once. */
export async function newVersion(installed: string, inStore = '') {
  const latest = versionOrder(inStore)
  if (latest <= versionOrder(installed)) return { hasNewVersion: false, isNews: false }
  const announced = await Storage.load<{ version: number }>(keyStore.lastestVersionAppStore)
  const isNews = latest > (announced?.version ?? 0)
  if (isNews) await Storage.save(keyStore.lastestVersionAppStore, { version: latest })
  return { hasNewVersion: true, isNews }
}

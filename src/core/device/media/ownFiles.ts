import { Directory, Paths } from 'expo-file-system'

const all = new Directory(Paths.cache, 'own')

/** A folder for files of the person who is signed in. It is made here, since it may have gone at any time. */
export function ownFolder(name: string) {
  const folder = new Directory(all, name)
  for (const each of [all, folder]) each.create({ idempotent: true })
  return folder
}

/**
 * Deletes them all, those from earlier runs too. Android gives up on a folder into which a picture arrives meanwhile:
 * then the rest goes with another try.
 */
export function forgetOwnFiles() {
  for (let tries = 0; tries < 3 && all.exists; tries++) {
    try {
      all.delete()
    } catch (failure) {
      console.info(failure)
    }
  }
}

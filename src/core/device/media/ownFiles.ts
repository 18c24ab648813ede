import { Directory, Paths } from 'expo-file-system'

const all = new Directory(Paths.cache, 'own')

/** A folder for files of the person who is signed in. It is made here, since it may have gone at any time. */
export function ownFolder(name: string) {
  const folder = new Directory(all, name)
  for (const each of [all, folder]) each.create({ idempotent: true })
  return folder
}

/** Deletes them all, those from earlier runs too. */
export function forgetOwnFiles() {
  if (all.exists) all.delete()
}

import { Directory, type File, Paths } from 'expo-file-system'
import { pause } from '../../time/pause'

const all = new Directory(Paths.cache, 'own')

/** A folder for files of the person who is signed in. It is made here, since it may have gone at any time. */
export function ownFolder(name: string) {
  const folder = new Directory(all, name)
  for (const each of [all, folder]) each.create({ idempotent: true })
  return folder
}

/** Android gives up on a folder into which a picture arrives meanwhile: then the rest goes with another try. */
function forget(entry: Directory | File) {
  for (let tries = 0; tries < 3 && entry.exists; tries++) {
    try {
      entry.delete()
    } catch (failure) {
      console.info(failure)
    }
  }
}

const inFolder = (folder: Directory) => (folder.exists ? folder.list() : [])

/**
 * What people took, chose, sent or opened: all but the pictures that are kept. The libraries never delete what they leave
 * in these folders, and on Android beside them.
 */
const usedFiles = () => [
  ...['Camera', 'ImageManipulator', 'DocumentPicker'].flatMap(name => inFolder(new Directory(Paths.cache, name))),
  ...inFolder(Paths.cache).filter(({ name }) => /\.(jpg|mp4)$/.test(name)),
  ...inFolder(all).filter(({ name }) => name !== 'pictures'),
]

/** Deletes them all, those from earlier runs too. */
export function forgetOwnFiles() {
  forget(all)
  for (const entry of usedFiles()) forget(entry)
}

/**
 * For the start of the application: only pages and uploads of an earlier run knew these files, and a phone may keep the
 * same person for years. They go one by one, after the first page has come. What this run makes meanwhile stays.
 */
export async function forgetUsedFiles() {
  const old = usedFiles()
  await pause(1000)
  for (const entry of old) {
    forget(entry)
    await pause(50)
  }
}

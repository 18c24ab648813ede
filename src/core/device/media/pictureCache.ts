import { File } from 'expo-file-system'
import { nameOnDevice } from '../../files/files'
import { bringFile } from './bringFile'
import { ownFolder } from './ownFiles'

/** The local address of a picture that was kept under this key. */
export function keptPicture(key: string) {
  const file = new File(ownFolder('pictures'), nameOnDevice(key))
  return file.exists ? file.uri : undefined
}

let count = 0

/** Keeps a picture for the next time. It has its name only when it is whole: half a picture would show for ever. */
export async function keepPicture(key: string, url: string, signal?: AbortSignal) {
  const folder = ownFolder('pictures')
  const part = new File(folder, `part-${Date.now()}-${count++}`)
  try {
    await bringFile(url, part, signal && { signal })
    await part.move(new File(folder, nameOnDevice(key)), { overwrite: true })
  } catch (failure) {
    if (part.exists) part.delete()
    throw failure
  }
}

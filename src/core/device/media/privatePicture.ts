import { File, Paths } from 'expo-file-system'
import { shrinkPhoto } from './media'

/** A picture that must not stay on the device, as a data URL. What the camera or a picker left in the cache goes. */
export async function moveToMemory(uri: string) {
  const copies = [uri]
  try {
    const small = await shrinkPhoto(uri, 'jpg')
    copies.push(small)
    return `data:image/jpeg;base64,${await new File(small).base64()}`
  } finally {
    for (const copy of copies) if (copy.startsWith(Paths.cache.uri)) new File(copy).delete()
  }
}

import { Platform } from 'react-native'
import { downloadFile, forgetFile, type Saved, saveAndroidFile, saveFile, saveIosFile } from '../device/media/files'
import { nameOnDevice } from './files'

/** Saving that tells the user how it went, with the toasts of whoever offers it. */
export function saversWith(toast: (type: string, text: string) => void) {
  const telling =
    <Args extends unknown[]>(save: (...args: Args) => Promise<Saved>) =>
    async (...args: Args) => {
      const saved = await save(...args).catch((): Saved => ['error', 'Lưu file thất bại.'])
      if (saved) toast(...saved)
    }
  return {
    saveIosFile: telling(saveIosFile),
    saveAndroidFile: telling(saveAndroidFile),
    /** Brings a stored file onto the device: pictures and videos into the album "Download", others where the user says. */
    downloadItem: telling(async (item: { name?: string; url?: string }) => {
      if (!item.url) return undefined
      const copy = await downloadFile(item.url, nameOnDevice(item.name))
      try {
        return await saveFile(copy, item)
      } finally {
        // A browser still reads it after that.
        if (Platform.OS !== 'web') forgetFile(copy)
      }
    }),
  }
}

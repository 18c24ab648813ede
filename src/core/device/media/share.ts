import { shareAsync } from 'expo-sharing'
import { Share } from 'react-native'
import { onSystemPage } from '../screen/systemPage'
import type { LocalFile } from './files'

/** `sheet`: the system's share sheet came up, whatever was chosen there. The others are what a browser without one does. */
export type Shared = 'sheet' | 'copied' | 'saved'

export async function shareText(message: string, title?: string): Promise<Shared> {
  await onSystemPage(() => Share.share({ message, title }))
  return 'sheet'
}

/** The toolkit's own sheet takes no files on Android. */
export async function shareFile({ uri, type }: LocalFile): Promise<Shared> {
  await onSystemPage(() => shareAsync(uri.startsWith('/') ? `file://${uri}` : uri, { mimeType: type }))
  return 'sheet'
}

import { shareAsync } from 'expo-sharing'
import { ActionSheetIOS, Platform, Share } from 'react-native'
import { onSilentPage, onSystemPage } from '../screen/systemPage'
import type { LocalFile } from './files'

/** `sheet`: the system's share sheet came up, whatever was chosen there. The others are what a browser without one does. */
export type Shared = 'sheet' | 'copied' | 'saved'

/** People have left a target, "Save to Files" for example, and are back in the share sheet. */
const isBack = ({ code }: { code?: string }) => code === 'ENSCOCOAERRORDOMAIN3072'

/**
 * An iPhone's share sheet, until it has gone. Gives the target that people have used, if any. The toolkit's `Share` takes
 * the first target that they leave for the end. After a "Print" that was cancelled the system says nothing at all.
 */
export const showIosSheet = (content: { message?: string; url?: string }) =>
  onSilentPage(
    () =>
      new Promise<string | undefined>((resolve, reject) =>
        ActionSheetIOS.showShareActionSheetWithOptions(
          content,
          (failure: { code?: string }) => isBack(failure) || reject(failure),
          (isShared: boolean, target?: string) => resolve(isShared ? target : undefined),
        ),
      ),
  )

export async function shareText(message: string, title?: string): Promise<Shared> {
  await (Platform.OS === 'ios' ? showIosSheet({ message }) : Share.share({ message, title }))
  return 'sheet'
}

/** The toolkit's own sheet takes no files on Android. */
export async function shareFile({ uri, type }: LocalFile): Promise<Shared> {
  await onSystemPage(() => shareAsync(uri.startsWith('/') ? `file://${uri}` : uri, { mimeType: type }))
  return 'sheet'
}

import { getDocumentAsync } from 'expo-document-picker'
import { Platform } from 'react-native'
import { listeners } from '../../listeners'
import { onQuestion } from '../askSystem'
import { onSystemPage } from '../screen/systemPage'
import { ownCopy } from './files'

/** Chosen files on their way into the application. `giveUp` goes on without them, which ends the wait as well. */
export type FileWait = { end: Promise<unknown>; giveUp: () => void }
export const fileWaits = listeners<[FileWait]>()

/** Whoever has chosen a file would send a form without it, or write on in one that its arrival sets back. */
function waitInSight<One>(files: Promise<One[]>) {
  let giveUp = () => {}
  const end = new Promise<One[]>((done, failed) => {
    giveUp = () => done([])
    files.then(done, failed)
  })
  fileWaits.tell({ end, giveUp })
  return end
}

let isPicking = false

/** Lets people choose files of any kind, as an upload takes them; none when they change their mind. */
export async function pickDocuments(options: { type?: string | string[]; multiple?: boolean } = {}) {
  // An iPhone doesn't know this group, and would let nobody choose anything.
  const type = Platform.OS === 'ios' && options.type === 'application/*' ? '*/*' : options.type
  const isAndroid = Platform.OS === 'android'
  const choose = () =>
    getDocumentAsync({ multiple: true, base64: false, copyToCacheDirectory: !isAndroid, ...options, type })
  // A second tap before the picker has come up. To a phone that would be a failure.
  if (isPicking) return []
  isPicking = Platform.OS !== 'web'
  const { assets } = await onSystemPage(() => onQuestion(choose)).finally(() => {
    isPicking = false
  })
  // An iPhone gives accents as signs of their own: "Báo cáo.pdf" would be another name than the one in the drive.
  const chosen = (assets ?? []).map(async ({ uri, name, size }) => ({
    uri: isAndroid ? await ownCopy(uri, name) : uri,
    name: name.normalize(),
    size,
    typeFile: 'document' as const,
  }))
  const files = Promise.all(chosen)
  return isAndroid ? waitInSight(files) : files
}

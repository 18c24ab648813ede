import { getDocumentAsync } from 'expo-document-picker'
import { Platform } from 'react-native'
import { onQuestion } from '../askSystem'
import { onSystemPage } from '../screen/systemPage'
import { ownCopy } from './files'

/** Lets people choose files of any kind, as an upload takes them; none when they change their mind. */
export async function pickDocuments(options: { type?: string | string[]; multiple?: boolean } = {}) {
  // An iPhone doesn't know this group, and would let nobody choose anything.
  const type = Platform.OS === 'ios' && options.type === 'application/*' ? '*/*' : options.type
  const isAndroid = Platform.OS === 'android'
  const choose = () =>
    getDocumentAsync({ multiple: true, base64: false, copyToCacheDirectory: !isAndroid, ...options, type })
  const { assets } = await onSystemPage(() => onQuestion(choose))
  // An iPhone gives accents as signs of their own: "Báo cáo.pdf" would be another name than the one in the drive.
  const chosen = (assets ?? []).map(async ({ uri, name, size }) => ({
    uri: isAndroid ? await ownCopy(uri, name) : uri,
    name: name.normalize(),
    size,
    typeFile: 'document' as const,
  }))
  return Promise.all(chosen)
}

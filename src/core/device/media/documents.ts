import { getDocumentAsync } from 'expo-document-picker'
import { Platform } from 'react-native'
import { onQuestion } from '../askSystem'
import { onSystemPage } from '../screen/systemPage'

/** Lets people choose files of any kind, as an upload takes them; none when they change their mind. */
export async function pickDocuments(options: { type?: string | string[]; multiple?: boolean } = {}) {
  // An iPhone doesn't know this group, and would let nobody choose anything.
  const type = Platform.OS === 'ios' && options.type === 'application/*' ? '*/*' : options.type
  const choose = () => getDocumentAsync({ multiple: true, base64: false, ...options, type })
  const { assets } = await onSystemPage(() => onQuestion(choose))
  // An iPhone gives accents as signs of their own: "Báo cáo.pdf" would be another name than the one in the drive.
  return (assets ?? []).map(({ uri, name, size }) => ({
    uri,
    name: name.normalize(),
    size,
    typeFile: 'document' as const,
  }))
}

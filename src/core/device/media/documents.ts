import { getDocumentAsync } from 'expo-document-picker'
import { Platform } from 'react-native'
import { onSystemPage } from '../screen/systemPage'

/** Lets people choose files of any kind, as an upload takes them; none when they change their mind. */
export async function pickDocuments(options: { type?: string | string[]; multiple?: boolean } = {}) {
  // An iPhone doesn't know this group, and would let nobody choose anything.
  const type = Platform.OS === 'ios' && options.type === 'application/*' ? '*/*' : options.type
  const { assets } = await onSystemPage(() => getDocumentAsync({ multiple: true, base64: false, ...options, type }))
  // An iPhone gives accents as signs of their own: "Báo cáo.pdf" would be another name than the one in the drive.
  return (assets ?? []).map(({ uri, name, size }) => ({
    uri,
    name: name.normalize(),
    size,
    typeFile: 'document' as const,
  }))
}

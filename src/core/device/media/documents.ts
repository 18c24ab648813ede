import { getDocumentAsync } from 'expo-document-picker'
import { onSystemPage } from '../screen/systemPage'

/** Lets people choose files of any kind, as an upload takes them; none when they change their mind. */
export async function pickDocuments(options: { type?: string | string[]; multiple?: boolean } = {}) {
  const { assets } = await onSystemPage(() => getDocumentAsync({ multiple: true, base64: false, ...options }))
  return (assets ?? []).map(({ uri, name, size }) => ({ uri, name, size, typeFile: 'document' as const }))
}

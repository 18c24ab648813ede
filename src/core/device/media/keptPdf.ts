import { File, Paths } from 'expo-file-system'
import { bringFile } from './bringFile'

/** By name. Whoever opens a document again while it arrives waits for the same download. */
const arriving = new Map<string, Promise<string>>()

async function download(url: string, name: string) {
  // Only a whole document gets the name: a broken download or a hotel's sign-in page would stay for ever.
  const part = new File(Paths.cache, `${name}.part`)
  const arrived = await bringFile(url, part, { idempotent: true })
  const content = await arrived.base64()
  if (atob(content.slice(0, 1364)).includes('%PDF')) await arrived.move(new File(Paths.document, name))
  return content
}

/** A PDF as Base64. It is downloaded once, and stays in the document directory under `name`. */
export async function readKeptPdf(url: string, name: string) {
  const underway = arriving.get(name)
  if (underway) return underway
  const kept = new File(Paths.document, name)
  if (kept.exists) return kept.base64()
  const content = download(url, name).finally(() => arriving.delete(name))
  arriving.set(name, content)
  return content
}

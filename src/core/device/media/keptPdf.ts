import { File, Paths } from 'expo-file-system'
import { bringFile } from './bringFile'
import { readPiece } from './files'

/** By name. Whoever opens a document again while it arrives waits for the same download. */
const arriving = new Map<string, Promise<string>>()

async function download(url: string, name: string) {
  // Only a whole document gets the name: a broken download or a hotel's sign-in page would stay for ever.
  const part = new File(Paths.cache, `${name}.part`)
  const arrived = await bringFile(url, part, { idempotent: true })
  const beginning = (await readPiece(arrived.uri, 0)).slice(0, 1364)
  if (atob(beginning).includes('%PDF')) await arrived.move(new File(Paths.document, name))
  return arrived.uri
}

/** The local address of a PDF. It is downloaded once, and stays in the document directory under `name`. */
export async function keptPdf(url: string, name: string) {
  const underway = arriving.get(name)
  if (underway) return underway
  const kept = new File(Paths.document, name)
  if (kept.exists) return kept.uri
  const file = download(url, name).finally(() => arriving.delete(name))
  arriving.set(name, file)
  return file
}

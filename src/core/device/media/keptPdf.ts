import { File, Paths } from 'expo-file-system'

/** A PDF as Base64. It is downloaded once, and stays in the document directory under `name`. */
export async function readKeptPdf(url: string, name: string) {
  const kept = new File(Paths.document, name)
  if (kept.exists) return kept.base64()
  // Only a whole document gets the name: a broken download or a hotel's sign-in page would stay for ever.
  const arrived = await File.downloadFileAsync(url, new File(Paths.cache, `${name}.part`), { idempotent: true })
  const content = await arrived.base64()
  if (atob(content.slice(0, 1364)).includes('%PDF')) await arrived.move(kept)
  return content
}

import type { LocalFile, Saved } from './files'

const read = async (uri: string) => (await fetch(uri)).blob()

export async function getFileInfo(uri: string) {
  try {
    return { exists: true, size: (await read(uri)).size, error: null }
  } catch (failure) {
    return { exists: false, size: null, error: (failure as Error).message }
  }
}

export function forgetFile(uri: string) {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri)
}

export async function addFile(form: FormData, field: string, { uri, name, type }: LocalFile) {
  form.append(field, new File([await read(uri)], name, { type }))
}

export async function putFile(url: string, uri: string) {
  const body = await read(uri)
  const headers = { 'Content-Type': body.type || 'application/octet-stream' }
  return (await fetch(url, { method: 'PUT', headers, body, credentials: 'omit' })).ok
}

/** A browser's own are there already. */
export const ownCopy = async (uri: string, _name: string) => uri

async function download(url: string) {
  const answer = await fetch(url, { credentials: 'omit', cache: 'no-store' })
  if (!answer.ok) throw new Error(`Download failed with status ${answer.status}`)
  return answer
}

export const downloadFile = async (url: string, _name: string) =>
  URL.createObjectURL(await (await download(url)).blob())

export async function readPiece(uri: string, start: number) {
  const bytes = new Uint8Array(await (await read(uri)).slice(start, start + 10_000_000).arrayBuffer())
  return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''))
}

export async function saveFile(uri: string, { name }: { name?: string }): Promise<Saved> {
  const link = Object.assign(document.createElement('a'), { href: uri, download: name || 'File' })
  link.click()
  return ['success', 'Tải file thành công.']
}
export const saveIosFile = ({ uri }: { uri: string }) => saveFile(uri, {})
export const saveAndroidFile = saveFile

import { Directory, File, FileMode } from 'expo-file-system'
import { readAsStringAsync, StorageAccessFramework } from 'expo-file-system/legacy'
import { Album, Asset } from 'expo-media-library'
import { Platform } from 'react-native'
import { nameOnDevice } from '../../files/files'
import { randomId } from '../../randomId'
import { onQuestion } from '../askSystem'
import { keyValueStore } from '../keyValueStore'
import { bringFile } from './bringFile'
import { ownFolder } from './ownFiles'
import { askPhotoLibrary, maySeeAlbums } from './photoLibrary'
import { sendFromDisk } from './sendFromDisk'
import { showIosSheet } from './share'

/** A file on this device, with the name and type under which it is sent. */
export type LocalFile = { uri: string; name: string; type: string }
/** What to tell the user, as the type and the text of a toast; nothing when they changed their mind. */
export type Saved = readonly [type: 'success' | 'error', text: string] | undefined

export async function getFileInfo(uri: string) {
  try {
    const { exists, size = null } = new File(uri).info()
    return exists ? { exists, size, error: null } : { exists, size: null, error: 'File does not exist' }
  } catch (failure) {
    return { exists: false, size: null, error: (failure as Error).message }
  }
}

/** Deletes a file that must not stay on the device, if it is still there. */
export function forgetFile(uri: string) {
  const file = new File(uri)
  if (file.exists) file.delete()
}

/** Adds a file to a form, as Expo's `fetch` and `sendForm` take it. */
export async function addFile(form: FormData, field: string, file: LocalFile) {
  const part = { ...file, bytes: () => new File(file.uri).bytes() }
  form.append(field, part as unknown as Blob)
}

/** Puts the raw bytes of a file to an address; says whether they arrived. */
export async function putFile(url: string, uri: string) {
  const file = new File(uri)
  const headers = { 'Content-Type': file.type || 'application/octet-stream' }
  const { status } = await sendFromDisk(file, url, { httpMethod: 'PUT', headers })
  return status >= 200 && status < 300
}

/**
 * A file that another application offers, as one of our own: it may have to come from the network first. Android's
 * picker would bring it on the thread that draws.
 */
export async function ownCopy(uri: string, name: string) {
  const file = new File(ownFolder(`picked-${randomId()}`), nameOnDevice(name))
  await new File(uri).copy(file)
  return file.uri
}

/**
 * Brings a file onto the device, until the person or company changes, and gives its local address. Each has a folder of
 * its own: another one of the same name may be on its way.
 */
export const downloadFile = async (url: string, name: string) =>
  (await bringFile(url, new File(ownFolder(`download-${randomId()}`), name))).uri

/**
 * What a file holds from this byte on, as Base64: a piece, and nothing behind its end. Android gives an application too
 * little memory for the text of a whole document.
 */
export const readPiece = (uri: string, start: number) =>
  readAsStringAsync(uri, { encoding: 'base64', position: start, length: 1_000_000 })

/** What the photo libraries of both platforms take. */
const isMedia = (uri: string) => /\.(jpe?g|png|gif|heic|mp4|mov|3gp)$/i.test(uri)

async function saveToAlbum(uri: string): Promise<Saved> {
  if (!(await askPhotoLibrary())) return ['error', 'Vui lòng cấp quyền truy cập để tải file.']
  if (await maySeeAlbums()) {
    // Android would find the system's folder of that name, which takes no pictures; `create` adds to our own.
    const album = Platform.OS === 'ios' && (await Album.get('Download'))
    await (album ? Asset.create(uri, album) : Album.create('Download', [uri]))
  } else await Asset.create(uri)
  return ['success', 'Lưu ảnh thành công.']
}

export async function saveIosFile({ uri }: { uri: string }): Promise<Saved> {
  if (isMedia(uri)) return saveToAlbum(uri)
  const isStored = (await showIosSheet({ url: uri })) === 'com.apple.DocumentManagerUICore.SaveToFiles'
  return isStored ? ['success', 'Lưu file thành công.'] : undefined
}

const folderKey = 'savedTo'

/**
 * Asks for a folder. Android's page would begin at the phone's whole storage, which can't be chosen, nor can "Download".
 * So it begins where people saved the last time, or in "Documents".
 */
async function askFolder() {
  const last = await keyValueStore.get(folderKey).catch(() => null)
  const place =
    last && new Directory(last).exists
      ? `${last}/document/${last.split('/').at(-1)}`
      : StorageAccessFramework.getUriForDirectoryInRoot('Documents')
  const answer = await onQuestion(() => StorageAccessFramework.requestDirectoryPermissionsAsync(place))
  if (!answer.granted) return undefined
  await keyValueStore.set(folderKey, answer.directoryUri).catch(() => {})
  return new Directory(answer.directoryUri)
}

/** Piece by piece: Android gives an application too little memory for a whole document. */
async function copyContent(from: File, to: File) {
  const [source, target] = [from.open(FileMode.ReadOnly), to.open(FileMode.WriteOnly)]
  try {
    for (let left = from.size; left > 0; left -= 1_000_000) await target.writeBytes(await source.readBytes(1_000_000))
  } finally {
    source.close()
    target.close()
  }
}

export async function saveAndroidFile(uri: string, { name }: { name?: string }): Promise<Saved> {
  if (isMedia(uri)) return saveToAlbum(uri)
  const folder = await askFolder()
  if (!folder) return undefined
  const file = new File(uri)
  // Android can't tell the type of every name, and would then make a text of it: "Đề xuất.pdf.txt".
  const type = file.type || 'application/octet-stream'
  const copy = folder.createFile((name || file.name).replace(/[/\\]/g, '_'), type)
  try {
    await copyContent(file, copy)
  } catch (failure) {
    // The phone may be full: half a document would look like a whole one.
    copy.delete()
    throw failure
  }
  return ['success', 'Tải file thành công.']
}

/** Hands a downloaded file over to the user. */
export const saveFile = (uri: string, item: { name?: string }) =>
  Platform.OS === 'ios' ? saveIosFile({ uri }) : saveAndroidFile(uri, item)

import { getFileInfo, type LocalFile } from '@/core/device/media/files'
import type { Shot } from '@/kit/camera/shot'
import type { MediaItem } from '@/kit/media/mediaItem'
import { checkTypeUrl } from '@/services/ic/documentKinds'
import type { DocumentItem } from '@/services/ic/documents'

/** In megabytes, of all that is sent together. */
export const mostMegabytes = 100

/** "image/jpg": photos of an iPhone are announced as what the drive shows. */
const typeOf = (kind: string, name: string) =>
  `${kind}/${name
    .slice(name.lastIndexOf('.') + 1)
    .toLowerCase()
    .replace('heic', 'jpg')}`

/** A file of any kind, as the system's picker gives it. */
export function pickedDocument({ uri, name }: { uri: string; name: string }): LocalFile {
  const kind = checkTypeUrl(name)
  if (kind === 'audio') return { uri, name, type: 'audio/mpeg' }
  return { uri, name, type: typeOf(kind === 'image' || kind === 'video' ? kind : 'application', name) }
}

/** Photos and videos of the device's library. */
export const pickedPhotos = (items: MediaItem[]): LocalFile[] =>
  items.flatMap(item => {
    if (!('uri' in item) || !item.filename) return []
    const { uri, filename: name, mediaType } = item
    return { uri, name, type: typeOf(mediaType === 'video' ? 'video' : 'image', name) }
  })

/** What the camera has taken, under the name that it has on the device. A browser's has no ending. */
export function pickedShot({ uri, filename, mediaType }: Shot): LocalFile {
  const isVideo = mediaType === 'video'
  const name = filename.includes('.') ? filename : `${filename}.${isVideo ? 'mp4' : 'jpg'}`
  return { uri, name, type: typeOf(isVideo ? 'video' : 'image', name) }
}

/** What can't be measured is left to the service. */
export async function fitsSize(files: LocalFile[]) {
  const sizes = await Promise.all(files.map(async ({ uri }) => (await getFileInfo(uri)).size ?? 0))
  return sizes.reduce((sum, size) => sum + size, 0) <= mostMegabytes * 1024 * 1024
}

/** What already has the name of one of the files, be it a folder. */
export const clashesOf = (listDoc: DocumentItem[], files: LocalFile[]) =>
  listDoc.filter(item => files.some(({ name }) => name === item.name))

export const replaceText = (clashes: DocumentItem[]) =>
  `Tệp “${clashes.map(({ name }) => name).join(', ')}" đã tồn tại ở vị trí này. Bạn có muốn thay thế bằng tệp mà bạn đang tải lên không?`

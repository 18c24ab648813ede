import { checkTypeUrl, type FileKind } from '@/core/files/fileKinds'
import { getNameImage } from '@/services/avatars'
import type { GivenFiles } from '@/services/files/upload'

type Known = { id?: string; width?: number; height?: number; size?: number; duration?: number | null }

/**
 * A photo, video or file of a form. With a `url` it is stored; without one it is still on this device, and
 * `uploadOrFail` sends it.
 */
export type MediaItem = GivenFiles[number] & Known

export const addressOf = (item: MediaItem) => item.url || ('uri' in item && item.uri) || ''

export const titleOf = (item: MediaItem): string =>
  item.name || ('uri' in item && (item.fileName || item.filename)) || getNameImage(addressOf(item))

/** Pickers and cameras say what they give, each in its own field; otherwise the name tells it. */
export function kindOf(item: MediaItem): FileKind {
  if ('uri' in item && item.typeFile !== 'document') {
    if (/video/.test(`${item.mediaType} ${item.type}`)) return 'video'
    if (/photo|image/.test(`${item.mediaType} ${item.type}`)) return 'image'
  }
  const kind = checkTypeUrl(titleOf(item))
  return kind === 'sketch' ? checkTypeUrl(addressOf(item).split(/[?#]/)[0]) : kind
}
export const isPhotoOrVideo = (item: MediaItem) => ['image', 'video'].includes(kindOf(item))

/** An upload changes the address of what it sends, so a photo of the library is known by its id. */
export const isSame = (one: MediaItem, other: MediaItem) =>
  one.id && other.id ? one.id === other.id : addressOf(one) === addressOf(other)

/** The list without the entry at this place: two files may have the same name and even the same address. */
export const without = <Item>(list: readonly Item[], place: number) => list.filter((_, index) => index !== place)

import type { PhotoKind } from '@/core/device/media/photoLibrary'

export type TakenPhoto = { uri: string; width: number; height: number; base64?: string }

/** A photo or video that was just taken, in the words of the screens and in those of an upload. */
export type Shot = Partial<TakenPhoto> & {
  uri: string
  type: 'image' | 'video'
  mediaType: PhotoKind
  filename: string
  takenAt: number
}

export const shotOf = (mediaType: PhotoKind, taken: TakenPhoto | { uri: string }): Shot => ({
  ...taken,
  type: mediaType === 'photo' ? 'image' : 'video',
  mediaType,
  filename: taken.uri.split('/').at(-1) ?? '',
  takenAt: Date.now(),
})

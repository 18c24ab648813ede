import { getDocumentAsync } from 'expo-document-picker'
import { onPersonChange } from '../../forget'
import type { Album, Photo, PhotoKind, PhotoPage, PhotoQuery } from './photoLibrary'

/** A browser has no photo library. This one has sample pictures, and whatever is taken or brought in meanwhile. */
let added: Photo[] = []
onPersonChange(() => {
  added = []
})

export const askPhotoLibrary = async () => true
export const maySeePhotos = async () => true
export const seesOnlySome = async () => false
export const askForMorePhotos = async () => {}

const albums: Record<string, { title: string; has: (photo: Photo, index: number) => boolean }> = {
  videos: { title: 'Video', has: photo => photo.mediaType === 'video' },
  shop: { title: 'Cửa hàng', has: (_, index) => index % 3 === 0 },
  empty: { title: 'Ảnh chụp màn hình', has: () => false },
}

export async function getPhotos({ album, kinds = ['photo'], after, count = 30 }: PhotoQuery): Promise<PhotoPage> {
  const { samplePhotos } = await import('./samplePhotos')
  const all = [...added, ...samplePhotos()].filter(
    (photo, index) => kinds.includes(photo.mediaType) && (!album || albums[album]?.has(photo, index)),
  )
  const start = all.findIndex(({ id }) => id === after) + 1
  const photos = all.slice(start, start + count)
  return { photos, total: all.length, end: photos.at(-1)?.id ?? after ?? '' }
}

export const getAlbums = async (): Promise<Album[]> => Object.entries(albums).map(([id, { title }]) => ({ id, title }))

export async function savePhoto(taken: { uri: string } & Partial<Photo>): Promise<Photo> {
  const photo = { filename: '', mediaType: 'photo', duration: 0, width: 0, height: 0, ...taken, id: taken.uri } as const
  added = [photo, ...added]
  return photo
}

export const withLocalFile = async <Item>(photo: Item) => photo

export async function bringPhotos(kinds: PhotoKind[]) {
  const type = kinds.map(kind => (kind === 'video' ? 'video/*' : 'image/*'))
  const { assets } = await getDocumentAsync({ type, multiple: true, base64: false })
  return Promise.all(
    (assets ?? []).map(({ uri, name, mimeType }) =>
      savePhoto({ uri, filename: name, mediaType: mimeType?.startsWith('video') ? 'video' : 'photo' }),
    ),
  )
}

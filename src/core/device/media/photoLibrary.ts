import {
  Asset,
  addListener,
  getPermissionsAsync,
  presentPermissionsPicker,
  requestPermissionsAsync,
} from 'expo-media-library'
// The newer calls neither count nor give pages.
import { createAssetAsync, getAlbumsAsync, getAssetsAsync } from 'expo-media-library/legacy'
import { Platform } from 'react-native'
import { askSystem, onQuestion } from '../askSystem'
import { onSilentPage } from '../screen/systemPage'

export type PhotoKind = 'photo' | 'video'
/** A photo or video of the device's library. */
export type Photo = {
  id: string
  uri: string
  filename: string
  mediaType: PhotoKind
  /** Seconds; 0 for photos. */
  duration: number
  width: number
  height: number
}
export type PhotoPage = { photos: Photo[]; total: number; end: string }
export type Album = { id: string; title: string }
/** Without an album the whole library; without kinds photos alone. `after` is the `end` of the page before. */
export type PhotoQuery = { album?: string; kinds?: PhotoKind[]; after?: string; count?: number }

const access = () => getPermissionsAsync(false, ['photo', 'video'])

/** Asks whether the application may see the photos and videos; some of them are enough. */
export const askPhotoLibrary = () => askSystem(access, () => requestPermissionsAsync(false, ['photo', 'video']))
/** Whether it may already. Nobody is asked. */
export const maySeePhotos = async () => (await access()).granted
/** Whether people have chosen which photos the application may see. */
export const seesOnlySome = async () => (await access()).accessPrivileges === 'limited'
/** An iPhone keeps its albums closed then. */
export const maySeeAlbums = async () => Platform.OS !== 'ios' || !(await seesOnlySome())

/** Lets people choose others. An iPhone answers as soon as its page is up, and says nothing if they change nothing. */
export async function askForMorePhotos() {
  if (Platform.OS !== 'ios') return onQuestion(() => presentPermissionsPicker())
  let listener: ReturnType<typeof addListener> | undefined
  const show = () =>
    new Promise<void>((resolve, reject) => {
      listener = addListener(({ hasIncrementalChanges, insertedAssets, deletedAssets }) => {
        // A photo that only became a favourite is still the same one.
        if (!hasIncrementalChanges || insertedAssets?.length || deletedAssets?.length) resolve()
      })
      presentPermissionsPicker().catch(reject)
    })
  await onSilentPage(show).finally(() => listener?.remove())
}

/** Android puts the bare path behind "file://", and "Giảm 50% [1].jpg" is no address. */
const withAddress = (photo: Photo) =>
  Platform.OS === 'android' ? { ...photo, uri: encodeURI(photo.uri).replace(/[?#]/g, encodeURIComponent) } : photo

/** Android knows the day of a photo only from what its camera wrote into it: without that it would stand last. */
const age = Platform.OS === 'android' ? 'modificationTime' : 'creationTime'

/** The newest come first. */
export async function getPhotos({ album, kinds = ['photo'], after, count = 30 }: PhotoQuery): Promise<PhotoPage> {
  const page = await getAssetsAsync({ album, mediaType: kinds, after, first: count, sortBy: [[age, false]] })
  return { photos: (page.assets as Photo[]).map(withAddress), total: page.totalCount, end: page.endCursor }
}

export const getAlbums = async (): Promise<Album[]> => ((await maySeeAlbums()) ? getAlbumsAsync() : [])

/** Puts a new photo or video into the library and gives it as it stands there. */
export const savePhoto = async ({ uri }: { uri: string }) => (await createAssetAsync(uri)) as Photo

/**
 * The same photo with an address that can be read and sent: an iPhone names its photos by id and keeps some elsewhere.
 * `getAssetInfoAsync` would also fetch the little film that comes with most of them.
 */
export async function withLocalFile<Item extends { id?: string; uri?: string }>(photo: Item): Promise<Item> {
  if (!photo.uri?.startsWith('ph:')) return photo
  return { ...photo, uri: (await new Asset(photo.uri).getUri()).replace(/#.*/, '') }
}

/** Only a browser needs it: there people can bring their own files into the library. */
export const bringPhotos: ((kinds: PhotoKind[]) => Promise<Photo[]>) | undefined = undefined

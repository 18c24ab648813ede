import { FlatList, StyleSheet } from 'react-native'
import { type Album, getAlbums, getPhotos, type Photo, type PhotoKind } from '@/core/device/media/photoLibrary'
import { useLoad } from '@/core/load/useLoad'
import { Row } from '../lists/Row'
import { StateView } from '../states/StateView'
import { MediaTile } from './MediaTile'
import { Picture } from './Picture'

export const wholeLibrary: Album = { id: 'All', title: 'Cuộn Camera' }
/** The album for the library's own calls, which know no "All". */
export const idInLibrary = ({ id }: Album) => (id === wholeLibrary.id ? undefined : id)

type Counted = Album & { total: number; cover?: Photo }

async function loadAlbums(kinds?: PhotoKind[]) {
  const albums = [wholeLibrary, ...(await getAlbums())]
  const data = await Promise.all(
    albums.map(async (album): Promise<Counted> => {
      const { photos, total } = await getPhotos({ album: idInLibrary(album), kinds, count: 1 })
      return { ...album, total, cover: photos[0] }
    }),
  )
  return { data }
}

type AlbumListProps = {
  kinds?: PhotoKind[]
  /** "12 hình ảnh" in place of "12". */
  hasUnit?: boolean
  onChoose: (album: Album) => void
}

/** The albums of the device's library, each with its newest picture. */
export function AlbumList({ kinds, hasUnit = !kinds, onChoose }: AlbumListProps) {
  const albums = useLoad(() => loadAlbums(kinds), [])
  if (albums.failure) return <StateView title="Chưa tải được album" failure={albums.failure} onRetry={albums.reload} />
  return (
    <FlatList
      data={albums.value}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      renderItem={({ item: { total, cover, ...album } }) => (
        <Row
          left={cover ? <MediaTile item={cover} size={44} /> : <Picture from={[]} style={styles.empty} />}
          title={album.title}
          text={hasUnit ? `${total} hình ảnh` : total}
          onPress={() => onChoose(album)}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({ list: { paddingBottom: 50 }, empty: { width: 44, height: 44, borderRadius: 8 } })

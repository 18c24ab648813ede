import { useCallback, useEffect, useRef, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import {
  askForMorePhotos,
  bringPhotos,
  getPhotos,
  maySeePhotos,
  type PhotoKind,
  savePhoto,
  seesOnlySome,
  withLocalFile,
} from '@/core/device/media/photoLibrary'
import { useBackFromSettings } from '@/core/device/media/useBackFromSettings'
import { usePermissionMedia } from '@/core/device/media/usePermissionMedia'
import { useReturn } from '@/core/device/screen/useReturn'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '../buttons/Button'
import { Pressable } from '../buttons/Pressable'
import { InAppCamera } from '../camera/InAppCamera'
import type { Shot } from '../camera/shot'
import { BarButton, TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { Loading } from '../states/Loading'
import { Skeleton } from '../states/Skeleton'
import { StateView } from '../states/StateView'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { useInsets } from '../useInsets'
import { AlbumList, idInLibrary, wholeLibrary } from './AlbumList'
import { ItemImage } from './ItemImage'
import { MediaViewer } from './MediaViewer'
import { addressOf, isSame, type MediaItem } from './mediaItem'

type PhotoPickerProps = {
  onClose: () => void
  /** Gets everything that is chosen, also what was before. The picker closes then. */
  onChoose: (items: MediaItem[]) => void
  chosen?: MediaItem[]
  /** Otherwise the first tap chooses. */
  isMultiple?: boolean
  /** Photos alone unless told otherwise. */
  kinds?: PhotoKind[]
  /** New photos say who took them, when and where. */
  isStamped?: boolean
  /** Without the camera. A finger that rests on a picture shows it large. */
  isLibraryOnly?: boolean
}

const keyOf = (item: MediaItem) => item.id ?? addressOf(item)

/** The device's photos and videos, and its camera. */
export function PhotoPicker(props: PhotoPickerProps) {
  const { onClose, onChoose, chosen = [], isMultiple, kinds, isStamped, isLibraryOnly } = props
  const insets = useInsets()
  const { hasPermission, isReady, getPermissionMedia } = usePermissionMedia()
  useBackFromSettings(isReady && !hasPermission, maySeePhotos, getPermissionMedia)
  const [choice, setChoice, latestChoice] = useAhead(chosen)
  /** Taken or brought in since the picker opened. They stand first, whatever album is shown. */
  const [added, setAdded] = useState<MediaItem[]>([])
  const [album, setAlbum] = useState(wholeLibrary)
  const [isAlbumListShown, setIsAlbumListShown] = useState(false)
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const [large, setLarge] = useState<MediaItem>()

  /** Where the next page of each album begins: an answer for the last album may still arrive. */
  const ends = useRef<Record<string, string>>({}).current
  const photos = usePagedList<MediaItem>(
    async page => {
      if (!hasPermission) return { data: { data: [], totalCount: 0 } }
      const after = page > 1 ? ends[album.id] : undefined
      const found = await getPhotos({ album: idInLibrary(album), kinds, after })
      ends[album.id] = found.end
      return { data: { data: found.photos, totalCount: found.total } }
    },
    [hasPermission, album.id],
    30,
  )
  // They may have taken one with the phone's own camera.
  useReturn(photos.update)
  const hidesSome = useLoad(async () => ({ data: await seesOnlySome() }), [hasPermission])
  const askForMore = async () => {
    await askForMorePhotos().catch(() => {})
    hidesSome.reload()
    photos.reload()
  }
  // A new photo moves the others on, so the next page may bring some of them again.
  const shown = [...new Map([...added, ...photos.rows].map(item => [keyOf(item), item])).values()]
  useEffect(() => {
    if (photos.failure && photos.rows.length) ToastShow('error', photos.failure.message)
  }, [photos.failure])

  const finish = useAction(
    async (items: MediaItem[]) => ({ items: await Promise.all(items.map(withLocalFile)) }),
    ({ items }) => {
      onChoose(items)
      onClose()
    },
  )
  const toggle = (item: MediaItem) => {
    if (!isMultiple) return finish([item])
    setChoice(toggled(latestChoice.current, item, isSame))
  }
  // Always the same function, so that a tap draws one cell and not all of them.
  const latest = useRef(toggle)
  latest.current = toggle
  const press = useCallback((item: MediaItem) => latest.current(item), [])
  const add = (items: MediaItem[]) => {
    if (!isMultiple && items[0]) return finish(items.slice(0, 1))
    // Others may have been ticked while these were on their way.
    setAdded(before => [...items, ...before])
    setChoice([...latestChoice.current, ...items])
  }
  /** What the library doesn't take is still there for the form. */
  const keep = useAction(async (shots: Shot[]) => {
    setIsCameraOpen(false)
    const kept = await Promise.all(shots.map(shot => savePhoto(shot).catch(() => shot)))
    if (kept.some(item => shots.includes(item as Shot)))
      ToastShow('error', 'Chưa lưu được vào thư viện ảnh. Ảnh vẫn được chọn.')
    // Also while the application is locked.
    add(kept)
    return { kept }
  })

  return (
    <Overlay label="Chọn ảnh" onClose={onClose}>
      <View style={[styles.page, { paddingTop: insets.top }]}>
        <TopBar
          side={72}
          left={<BarButton icon="x_close" aria-label="Đóng" onPress={onClose} />}
          title={
            <Pressable aria-expanded={isAlbumListShown} onPress={() => setIsAlbumListShown(!isAlbumListShown)}>
              <Text preset="App/Body/16 - Semi Bold" numberOfLines={1} style={styles.title} text={album.title} />
              <Text preset="App/Caption/10 - Regular" style={styles.title} text="Nhấn vào đây để thay đổi ▼" />
            </Pressable>
          }
          right={
            isMultiple &&
            (choice.length ? (
              <Button
                text="Xong"
                hierarchy="tertiary-color"
                size="40"
                isLoading={finish.isBusy || keep.isBusy}
                onPress={() => finish(latestChoice.current)}
              />
            ) : (
              !isLibraryOnly && <BarButton icon="camera" aria-label="Chụp ảnh" onPress={() => setIsCameraOpen(true)} />
            ))
          }
        />
        {isAlbumListShown ? (
          <AlbumList
            kinds={kinds}
            hasUnit={isLibraryOnly}
            onChoose={next => {
              setAlbum(next)
              setIsAlbumListShown(false)
            }}
          />
        ) : (
          <FlatList
            data={shown}
            extraData={choice}
            numColumns={3}
            keyExtractor={keyOf}
            renderItem={({ item }) => (
              <ItemImage
                item={item}
                isCheck={choice.some(other => isSame(other, item))}
                onSelectPhoto={press}
                onHold={isLibraryOnly ? setLarge : undefined}
              />
            )}
            ListEmptyComponent={
              photos.isLoading || !isReady ? (
                <Skeleton h={240} rounded={8} m={8} />
              ) : hasPermission ? (
                <StateView
                  icon="image"
                  title={photos.failure ? 'Chưa tải được ảnh' : 'Chưa có ảnh nào'}
                  failure={photos.failure}
                  onRetry={photos.reload}
                />
              ) : (
                <StateView icon="image" title="Bạn chưa cho phép truy cập thư viện ảnh" />
              )
            }
            ListFooterComponent={
              <>
                {bringPhotos && (
                  <Button
                    text="Thêm từ máy này"
                    hierarchy="tertiary-color"
                    onPress={() => bringPhotos?.(kinds ?? ['photo']).then(add)}
                  />
                )}
                {hidesSome.value && (
                  <Button text="Cho phép xem thêm ảnh" hierarchy="tertiary-color" onPress={askForMore} />
                )}
              </>
            }
            onEndReached={photos.loadMore}
            onEndReachedThreshold={0.3}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingBottom: insets.bottom }}
          />
        )}
        {/* An iPhone may have to fetch the photo first. */}
        {finish.isBusy && !isMultiple && <Loading style={{ pointerEvents: 'none' }} />}
        {large && (
          <MediaViewer
            items={[large]}
            onClose={() => setLarge(undefined)}
            right={
              <Pressable
                onPress={() => {
                  toggle(large)
                  setLarge(undefined)
                }}
                style={styles.choose}
              >
                <Text
                  preset="App/Body/16 - Semi Bold"
                  color={colors.baseWhite}
                  text={choice.some(other => isSame(other, large)) ? 'Bỏ chọn' : 'Chọn'}
                />
              </Pressable>
            }
          />
        )}
        {isCameraOpen && <InAppCamera isMultiple={isMultiple} kinds={kinds} isStamped={isStamped} onDone={keep} />}
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.primary },
  title: { textAlign: 'center' },
  choose: { padding: 12 },
})

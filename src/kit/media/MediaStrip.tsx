import { type ReactNode, useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useParentAhead } from '@/core/useAhead'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { MediaTile } from './MediaTile'
import { MediaViewer } from './MediaViewer'
import { isPhotoOrVideo, type MediaItem } from './mediaItem'
import { openFile } from './openFile'

type MediaStripProps = {
  items: MediaItem[] | null | undefined
  /** With it every tile has a cross. Gets those that are left. */
  onChange?: (items: MediaItem[]) => void
  size?: number
  /** In several rows, as forms have it; otherwise in one that scrolls. */
  wraps?: boolean
  style?: StyleProp<ViewStyle>
  /** After the last tile. */
  children?: ReactNode
}

/** Photos, videos and files, small, if there are any. A tap shows the former on the whole screen, and opens the latter. */
export function MediaStrip({ items, onChange, size, wraps, style, children }: MediaStripProps) {
  const [shown, setShown] = useState<MediaItem>()
  const [change, latest] = useParentAhead(items ?? [], onChange)
  if (!items?.length && !children) return null
  const pictures = (items ?? []).filter(isPhotoOrVideo)
  const opener = (item: MediaItem) => {
    if (isPhotoOrVideo(item)) return () => setShown(item)
    return item.url ? () => openFile(item.url) : undefined
  }
  const tiles = (
    <>
      {items?.map((item, place) => (
        <MediaTile
          key={place}
          item={item}
          size={size}
          onPress={opener(item)}
          onRemove={onChange && (() => change(latest.current.filter(one => one !== item)))}
        />
      ))}
      {onChange && <NoSecondRemoval count={items?.length} />}
      {children}
      {shown && <MediaViewer items={pictures} index={pictures.indexOf(shown)} onClose={() => setShown(undefined)} />}
    </>
  )
  if (wraps) return <View style={[styles.tiles, styles.rows, style]}>{tiles}</View>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.strip, style]}
      contentContainerStyle={styles.tiles}
    >
      {tiles}
    </ScrollView>
  )
}

/** The next tile comes under the finger. */
function NoSecondRemoval({ count }: { count?: number }) {
  useNoSecondTap(count)
  return null
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  tiles: { flexDirection: 'row', gap: 8 },
  rows: { flexWrap: 'wrap' },
})

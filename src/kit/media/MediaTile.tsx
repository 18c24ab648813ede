import { StyleSheet, View } from 'react-native'
import { getFileType } from '@/core/files/fileKinds'
import { getIcon } from '@/core/files/files'
import { durationFormat } from '@/core/time/durationFormat'
import { resizeLinkImg } from '@/services/avatars'
import { Pressable } from '../buttons/Pressable'
import { Icon, iconNamed } from '../icons/Icon'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import { addressOf, kindOf, type MediaItem, titleOf } from './mediaItem'
import { Picture } from './Picture'
import { VideoStill } from './VideoStill'

type MediaTileProps = {
  item: MediaItem
  size?: number
  onPress?: () => void
  /** Draws a cross at the corner. */
  onRemove?: () => void
}

/** A photo, video or file, small. */
export function MediaTile({ item, size = 80, onPress, onRemove }: MediaTileProps) {
  const name = titleOf(item) || 'Không có tên'
  return (
    <View style={onRemove && styles.withCorner}>
      <Pressable
        aria-label={name}
        onPress={onPress}
        disabled={!onPress}
        style={[styles.tile, { width: size, height: size }]}
      >
        <Content item={item} name={name} />
      </Pressable>
      {onRemove && <RemoveMark label={`Xóa ${name}`} onPress={onRemove} />}
    </View>
  )
}

function Content({ item, name }: { item: MediaItem; name: string }) {
  const kind = kindOf(item)
  const address = addressOf(item)
  if (kind === 'image') return <Picture from={[resizeLinkImg(address), address]} style={StyleSheet.absoluteFill} />
  if (kind === 'video')
    return (
      <View style={[StyleSheet.absoluteFill, styles.video]}>
        <VideoStill uri={address} />
        <Icon name="play_circle_fill" size={28} color={colors.baseWhite} />
        {!!item.duration && (
          <Text
            preset="App/Caption/10 - Semi Bold"
            color={colors.baseWhite}
            style={styles.length}
            text={durationFormat(item.duration)}
          />
        )}
      </View>
    )
  return (
    <View style={styles.file}>
      <Icon name={iconNamed(getIcon(getFileType(name)))} size={28} />
      <Text preset="App/Caption/10 - Regular" numberOfLines={2} style={styles.name} text={name} />
    </View>
  )
}

/** A dark disc with a cross, over the upper right corner of what it removes. */
const RemoveMark = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable aria-label={label} onPress={onPress} style={styles.corner}>
    <View style={styles.remove}>
      <Icon name="x_close" size={14} color={colors.baseWhite} />
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  tile: { borderRadius: borderRadius.element, backgroundColor: colors.gray20, overflow: 'hidden' },
  video: { ...commonStyle.center, backgroundColor: colors.gray90 },
  length: { position: 'absolute', right: 6, bottom: 3 },
  file: { ...commonStyle.flexCenter, gap: 4, padding: 6 },
  name: { textAlign: 'center', overflowWrap: 'anywhere' } as object,
  // The cross reaches into the gap beside the tile, and leaves the middle of the tile alone.
  withCorner: { marginTop: -8, marginRight: -8, paddingTop: 8, paddingRight: 8 },
  corner: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'flex-end', padding: 12 },
  remove: {
    ...commonStyle.center,
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: 'rgba(16, 24, 41, 0.7)',
  },
})

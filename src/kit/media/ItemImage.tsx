import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { durationFormat } from '@/core/time/durationFormat'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { addressOf, kindOf, type MediaItem, titleOf } from './mediaItem'
import { Picture } from './Picture'
import { VideoStill } from './VideoStill'

type ItemImageProps = {
  item: MediaItem
  isCheck: boolean
  onSelectPhoto: (item: MediaItem) => void
  /** A finger rests on it. */
  onHold?: (item: MediaItem) => void
}

const side = dimensions.width_30 / 3

/** A photo or video of the library, one of three in a row. */
export const ItemImage = memo(({ item, isCheck, onSelectPhoto, onHold }: ItemImageProps) => {
  const isVideo = kindOf(item) === 'video'
  const uri = addressOf(item)
  return (
    <Pressable
      role="checkbox"
      aria-checked={isCheck}
      aria-label={titleOf(item)}
      onPress={() => onSelectPhoto(item)}
      onLongPress={onHold && (() => onHold(item))}
      style={styles.cell}
    >
      {isVideo ? <VideoStill uri={uri} /> : <Picture from={[uri]} style={StyleSheet.absoluteFill} />}
      {isVideo && (
        <View style={styles.strip}>
          <Text color={colors.baseWhite} text={durationFormat(item.duration)} />
        </View>
      )}
      {isCheck && (
        <View style={[StyleSheet.absoluteFill, styles.mask]}>
          <Icon name="check_circle_fill" size={32} color={colors.baseWhite} />
        </View>
      )}
    </Pressable>
  )
})

const styles = StyleSheet.create({
  cell: { width: side, height: side, margin: 5, borderRadius: 3, overflow: 'hidden', backgroundColor: '#EDEFF7' },
  strip: { position: 'absolute', right: 5, bottom: 3 },
  mask: { ...commonStyle.center, borderRadius: 4, backgroundColor: 'rgba(0, 0, 0, 0.54)' },
})

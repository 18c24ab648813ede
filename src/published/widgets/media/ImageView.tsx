import { Pressable } from '@/kit/buttons/Pressable'
import { MediaViewer } from '@/kit/media/MediaViewer'
import type { MediaItem } from '@/kit/media/mediaItem'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type ImageRecord = { url: string; name?: string }

type ImageViewProps<Item> = {
  visible?: boolean
  close: () => void
  /** Records of stored images, or the address of one on this device. */
  url?: ImageRecord[] | string | string[] | null
  index?: number
  /** Not needed: what `url` holds tells it. */
  isLocalStore?: boolean
  /** Offers "Chọn", which hands `dataImg` over. */
  isChoice?: boolean
  dataImg?: Item
  choiceImg?: (item: Item) => void
}

const asItem = (image: ImageRecord | string): MediaItem =>
  typeof image === 'string' ? { uri: image, mediaType: 'photo' } : { ...image, name: image.name ?? '' }

/** Images on the whole screen. */
export const ImageView = <Item,>({ visible, close, url, index, isChoice, dataImg, choiceImg }: ImageViewProps<Item>) =>
  visible && (
    <MediaViewer
      items={[url ?? []].flat().map(asItem)}
      index={index}
      onClose={close}
      right={
        isChoice && (
          <Pressable
            onPress={() => {
              choiceImg?.(dataImg as Item)
              close()
            }}
            style={[commonStyle.center, { width: 50, height: 44, marginRight: 10 }]}
          >
            <Text style={{ fontSize: 16 }} color="#FFFFFF" text="Chọn" />
          </Pressable>
        )
      }
    />
  )

export const ImageZoom = ImageView

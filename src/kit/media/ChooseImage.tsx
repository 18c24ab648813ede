import type { PhotoKind } from '@/core/device/media/photoLibrary'
import type { MediaItem } from './mediaItem'
import { PhotoPicker } from './PhotoPicker'

type ChooseImageProps = {
  isVisible?: boolean
  close: () => void
  /** Gets the whole choice, also what `listIMG` held. */
  selectFile: (list: MediaItem[]) => void
  listIMG?: MediaItem[] | null
  multiple?: boolean
  mediaType?: PhotoKind[]
  /** New photos say who took them, when and where. */
  useViewShot?: boolean
}

/** Choosing from the photos and videos of the device, or taking new ones. */
export const ChooseImage = ({
  isVisible,
  close,
  selectFile,
  listIMG,
  multiple,
  mediaType,
  useViewShot,
}: ChooseImageProps) =>
  isVisible && (
    <PhotoPicker
      onClose={close}
      onChoose={selectFile}
      chosen={listIMG ?? []}
      isMultiple={multiple}
      kinds={mediaType}
      isStamped={useViewShot}
    />
  )

import { MediaStrip } from '@/kit/media/MediaStrip'
import { type MediaItem, without } from '@/kit/media/mediaItem'

type AddImagesProps = {
  attachments?: MediaItem[] | null
  /** Each picture can be taken out. */
  editor?: boolean
  /** Not needed: a stored picture has a `url`. */
  isLocalStore?: boolean
  /** Gets the list that is left. */
  resetList?: (list: MediaItem[]) => void
  /** Gets what was taken out. */
  listRemove?: (removed: MediaItem[]) => void
  /** Behind the pictures. */
  brColor?: string
}

/** The photos and videos that somebody gathers for a record. */
export function AddImages({ attachments, editor, resetList, listRemove, brColor }: AddImagesProps) {
  const items = attachments ?? []
  const remove = (place: number) => {
    resetList?.(without(items, place))
    listRemove?.(items.slice(place, place + 1))
  }
  return (
    <MediaStrip items={items} size={100} onRemove={editor ? remove : undefined} style={{ backgroundColor: brColor }} />
  )
}

export const AddImageFile = AddImages
export const PreViewFile = AddImages

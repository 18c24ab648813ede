import { MediaStrip } from '@/kit/media/MediaStrip'
import type { MediaItem } from '@/kit/media/mediaItem'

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
  const change = (left: MediaItem[]) => {
    resetList?.(left)
    listRemove?.(items.filter(item => !left.includes(item)))
  }
  return (
    <MediaStrip items={items} size={100} onChange={editor ? change : undefined} style={{ backgroundColor: brColor }} />
  )
}

export const AddImageFile = AddImages
export const PreViewFile = AddImages

import { MediaStrip } from '@/kit/media/MediaStrip'
import type { AttachmentItem } from '@/services/files/attachment'

/** In rows, so that none is overlooked beyond the edge. */
export const RenderAttachment = ({ listAttachment }: { listAttachment: AttachmentItem[] }) => (
  <MediaStrip items={listAttachment} size={100} wraps />
)

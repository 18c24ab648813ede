import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { AttachmentItem } from '@/services/files/attachment'

/** The proof of a result. A tap shows it on the whole screen. */
export const Attachments = ({ attachments }: { attachments?: AttachmentItem[] | null }) =>
  attachments?.length ? (
    <MediaStrip items={attachments} />
  ) : (
    <Text color={colors.text.tertiary} text="Không có hình ảnh" />
  )

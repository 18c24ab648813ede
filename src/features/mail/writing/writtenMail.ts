import type { MediaItem } from '@/kit/media/mediaItem'
import type { PickedRecipient } from './recipients'

export type WrittenMail = {
  tos: PickedRecipient[]
  cCs: PickedRecipient[]
  subject: string
  /** Markup. The editor gives the empty text for a body without words or pictures. */
  content: string
  files: MediaItem[]
}

export const emptyMail: WrittenMail = { tos: [], cCs: [], subject: '', content: '', files: [] }

export const isStarted = ({ tos, cCs, subject, content, files }: WrittenMail) =>
  !!(subject.trim() || content || tos.length || cCs.length || files.length)

/** Each part is replaced when it changes. */
export const isSameMail = (one: WrittenMail, other: WrittenMail) =>
  (Object.keys(one) as (keyof WrittenMail)[]).every(part => one[part] === other[part])

/** What is missing before it can go. An answer may be without text. */
export function verifyMail({ tos, subject, content }: WrittenMail, needsContent = false) {
  if (!tos.length) return 'Vui lòng thêm người nhận.'
  if (!subject.trim()) return 'Vui lòng nhập tiêu đề.'
  return needsContent && !content ? 'Vui lòng nhập nội dung.' : undefined
}

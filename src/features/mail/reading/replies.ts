import { open } from '@/navigation/navigate'
import { type MailboxKey, MailRecipientType } from '@/services/ic/mail'
import type { TypeReply } from '../shared/routes'
import type { ShownMessage } from './loadThread'

export type MessageProps = { data: ShownMessage; isNameActive: MailboxKey }

export const replies = [
  { typeReply: 'reply', title: 'Trả lời', icon: 'flip_backward' },
  { typeReply: 'replyAll', title: 'Trả lời tất cả', icon: 'flip_backward_all' },
  { typeReply: 'forward', title: 'Chuyển tiếp', icon: 'flip_forward' },
] as const

export const canReply = ({ isDraft, type }: ShownMessage) => !isDraft && type !== MailRecipientType.noReply

export const openReply = ({ data, isNameActive }: MessageProps, typeReply: TypeReply) =>
  open('ReplyMail', { data, typeReply, isNameActive })

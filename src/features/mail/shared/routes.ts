import type { MailInfo, MailListRow } from '../../../services/ic/mail'

/** From a link only the id is known. */
export type OpenedRow = Pick<MailListRow, 'id'> &
  Partial<Omit<MailListRow, 'mailInfo'>> & { mailInfo?: Partial<MailInfo> }
export type TypeReply = 'reply' | 'replyAll' | 'forward' | 'editDraft'

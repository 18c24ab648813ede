import type { MailListRow } from '../../../services/ic/mail'

/** From a link only the id is known. */
export type OpenedRow = Pick<MailListRow, 'id'> & Partial<MailListRow>
export type TypeReply = 'reply' | 'replyAll' | 'forward' | 'editDraft'

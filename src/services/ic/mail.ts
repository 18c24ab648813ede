import type { AttachmentItem } from '../files/attachment.ts'
import type { Id } from '../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'

/** "inbox?", "starred?", "sent?", "draft?", "trash?", "storaged?", "lable?", or "search?labelIds=12" for a label. */
export type MailboxKey = string

export const MailRecipientType = {
  department: 1,
  jobtitle: 2,
  user: 4,
  organisation: 5,
  outside: 8,
  /** A sender whom nobody can answer. */
  noReply: 100,
} as const

/** The sender of a message, or one of those it goes to. */
export type MailParty = {
  /** One of `MailRecipientType`. */
  type: number
  /** Of the department, job title or organisation; a user's `zeniId`; 8 for an outside address. */
  id: Id
  /** An outside sender is "Name <address>". */
  name?: string
  /** A user's full name again. */
  content?: string
  email?: string
  countReaded?: number | null
  countTotalReceiver?: number | null
  parentId?: number | null
  percentRead?: number | null
}

export type MailLabel = { id: number; label?: string; color?: number }

/** What one person has made of a mail. */
export type MailInfo = {
  /** Stars go by this id, everything else by that of the row. */
  id: number
  isReaded?: boolean
  isStarred?: boolean
  internalLabel?: MailLabel[] | null
  isExternal?: boolean
  subject?: string
}

export type MailListRow = {
  id: Id
  subject?: string
  createdAt?: string
  attachments?: AttachmentItem[] | null
  isExternal?: boolean
  mailInfo: MailInfo | null
  /** The sender, if it is a colleague. */
  zeniId?: number
  /** Of the message that the row stands for. */
  from?: MailParty | null
  tos?: MailParty[] | null
  isDraft?: boolean
  /** The first words of that message, without tags. */
  preview?: string
}

export type MailMessage = {
  id: number
  mailId: number
  from: MailParty | null
  tos: MailParty[] | null
  cCs: MailParty[] | null
  subject: string
  content: string
  attachments: AttachmentItem[] | null
  isDraft: boolean
  /** The messages that this one quotes, and the one that an answer to it adds to them. */
  quotes: string[] | null
  quoteId?: number
  createdAt: string
  createdBy?: number
  isExternal?: boolean
}

export type MailThread = { mail: MailInfo | null; message: MailMessage[] | null }
export type MailQuote = Pick<MailMessage, 'id' | 'from' | 'createdBy' | 'createdAt' | 'content' | 'attachments'>
export type LabelChanges = { labelAdd: number[]; labelDelete: number[] }

/** A change to some rows. */
const ofRows = (name: string) => post('ic', `/mail/${name}`, (ids: Id[]) => ({ ids }), gives<Done>)

export const mailOperations = {
  /** How many mails of the inbox nobody has opened yet. */
  getCountMailNotSeen: get('ic', '/mail/getCountMailNotSeen', () => ({}), gives<{ data: { totalCount: number } }>),
  getListMail: get(
    'ic',
    '/mail/:mailbox',
    (key: MailboxKey, page: number, query = '') => ({
      mailbox: key.split('?')[0]!,
      labelIds: /labelIds=(\d+)/.exec(key)?.[1],
      page,
      query,
    }),
    gives<Page<MailListRow>>,
  ),
  /** Asking for a thread marks it read. */
  getMailDetail: get(
    'ic',
    '/mail/getMailDetail',
    (id: Id, fromTrash: boolean) => ({ id, fromTrash }),
    gives<{ data: MailThread }>,
  ),
  getListQoute: post('ic', '/mail/getListQoute', (quotes: Id[]) => ({ quotes }), gives<{ data: MailQuote[] }>),
  inter_mail_read_select: ofRows('inter_mail_read_select'),
  /** Takes the ids of `mailInfo`. */
  statusStarMail: post(
    'ic',
    '/mail/statusStarMail',
    (isStarred: boolean, ids: number[]) => ({ isStarred, ids }),
    gives<Done>,
  ),
  storageMail: post(
    'ic',
    '/mail/storageMail',
    (ids: Id[], isStorage: boolean, isSent: boolean) => ({ ids, isStorage, isSent }),
    gives<Done>,
  ),
  /** Into the trash, out of it, and for good. */
  removeMail: ofRows('removeMail'),
  revertMail: ofRows('revertMail'),
  deleteMail: ofRows('deleteMail'),
  deleteTrash: post('ic', '/mail/deleteTrash', () => ({}), gives<Done>),

  bulkLabel: post('ic', '/mail/bulkLabel', (changes: LabelChanges & { mailIds: Id[] }) => changes, gives<Done>),
  getLabel: get('ic', '/mailLabel/getLabel', () => ({}), gives<Page<MailLabel>>),
  /** With an id it changes that label. */
  saveMailLabel: post(
    'ic',
    '/mailLabel/saveLabel',
    (label: { id?: number; label: string; color: number }) => label,
    gives<{ data: MailLabel }>,
  ),
  deleteMailLabels: post('ic', '/mailLabel/deleteLabels', (ids: number[]) => ({ ids }), gives<Done>),
}

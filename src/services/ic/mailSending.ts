import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'
import type { MailMessage } from './mail.ts'

export type OutgoingMessage = Pick<MailMessage, 'attachments' | 'from' | 'content' | 'tos' | 'cCs' | 'subject'> & {
  isDraft?: boolean
  /** Of a draft that the service holds already: it is replaced. */
  id?: number
  mailId?: number
  quotes?: Id[]
}

type Sending = { userInfo?: Colleague | null; byPassWarningCount?: boolean }
export type NewMailRequest = Sending & { mail: { subject: string; id?: number }; message: OutgoingMessage[] }
export type ThreadMessageRequest = Sending & { message: OutgoingMessage }

/** Stands as JSON text in the `message` of a refused send. A refused reply may bring its own id as `data.id`. */
export type MailSendRefusal = { pic?: number; limitCount?: number; warningCount?: number }

export type MailOrgSetting = {
  /** Mail may go to outside addresses. */
  outgoingDNS: boolean
  whiteListDNS: { domainName?: string; isActive: boolean }[] | null
}

type SavedMail = { data: { mail: { id: number; subject: string } | null; message: MailMessage[] | null } | null }

const inThread = (name: string) =>
  post(
    'ic',
    `/mail/${name}`,
    (request: ThreadMessageRequest, isDraft: boolean, fromTrash = false) => ({ ...request, isDraft, fromTrash }),
    gives<{ data: MailMessage }>,
  )

export const mailSendingOperations = {
  getMailOrgSetting: get('ic', '/mailSetting/getMailOrgSetting', () => ({}), gives<{ data: MailOrgSetting }>),
  sentMailDraft: post(
    'ic',
    '/mail/sentMailDraft',
    (request: NewMailRequest, isDraft: boolean) => ({ ...request, isDraft }),
    gives<SavedMail>,
  ),
  /** Sends a message that the service holds: the draft of a new mail, or a reply that it has asked about. */
  sentMailCreate: post(
    'ic',
    '/mail/sentMailCreate',
    (request: NewMailRequest | ThreadMessageRequest, isDraft: boolean) => ({ ...request, isDraft }),
    gives<SavedMail>,
  ),
  PostreplyMailDraft: inThread('PostreplyMailDraft'),
  /** Begins the new mail that a forward is; `ForwardMail` sends it. */
  fwdMail_draft: inThread('fwdMail_draft'),
  ForwardMail: inThread('ForwardMail'),
  deletaMessageDetail: post(
    'ic',
    '/mail/deletaMessageDetail',
    (id: number, isDraft: boolean) => ({ id, isDraft }),
    gives<Done>,
  ),
}

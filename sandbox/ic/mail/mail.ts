import { isSameId } from '../../../src/core/isSameId.ts'
import { type MailMessage, type MailParty, MailRecipientType as Type } from '../../../src/services/ic/mail.ts'
import { newId } from '../../collection.ts'
import { isWithin, type Person, people } from '../../company.ts'

export type Message = MailMessage & {
  /** Who has received it. */
  reached: number[]
  /** Between the two steps of a reply or a forward: no mailbox shows it. */
  isHeld?: boolean
}

/** What one person has made of a mail. */
export type Copy = {
  id: number
  isReaded?: boolean
  isStarred?: boolean
  isStoraged?: boolean
  trashedAt?: string
  labelIds?: number[]
}

/** A thread, with its copies by `zeniId`. */
export type Mail = {
  id: number
  subject: string
  messages: Message[]
  copies: Record<number, Copy>
  /** In which it was begun. */
  companyId?: number
}

export const partyOf = ({ zeniId, fullName, email }: Person): MailParty => ({
  type: Type.user,
  id: zeniId,
  name: fullName,
  email,
})

function belongsTo({ type, id }: MailParty, { zeniId, mainPosition, actingPositions = [] }: Person) {
  const positions = [mainPosition, ...actingPositions!]
  if (type === Type.department) return positions.some(at => isWithin(at?.departmentId, id))
  if (type === Type.jobtitle) return positions.some(at => isSameId(at?.jobtitleId, id))
  return type === Type.organisation || (type === Type.user && isSameId(zeniId, id))
}

export const membersOf = (party: MailParty) =>
  people
    .all()
    .filter(person => belongsTo(party, person))
    .map(({ zeniId }) => zeniId)

/** Whom a message reaches. Its sender gets it only when named in person. */
export function reachOf({ tos, cCs, createdBy }: Pick<Message, 'tos' | 'cCs' | 'createdBy'>) {
  const members = (party: MailParty) => membersOf(party).filter(id => party.type === Type.user || id !== createdBy)
  return [...new Set([...tos!, ...cCs!].flatMap(members))]
}

/** Gives the author a copy and, once it is sent, brings the mail unread into every recipient's inbox. */
export function deliver(mail: Mail, message: Message) {
  if (message.createdBy) mail.copies[message.createdBy] ??= { id: newId(), isReaded: true }
  if (message.isDraft) return
  message.reached = reachOf(message)
  for (const zeniId of message.reached) {
    mail.copies[zeniId] = { id: newId(), ...mail.copies[zeniId], isReaded: false, isStoraged: false, trashedAt: '' }
  }
}

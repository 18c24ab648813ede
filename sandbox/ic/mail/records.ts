/*
 * Holds the sandbox's mails and labels and decides what one person may see of them. A mail is a
 * single shared record; read, star, label and trash marks sit in `copies` under each person's
 * `zeniId`. `ownMail` is the gate: it yields the mail with the caller's copy, which `infoOf` turns
 * into a list entry, while `messagesOf` and `shown` narrow down the messages.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { MailInfo, MailLabel, MailMessage, MailParty } from '../../../src/services/ic/mail.ts'
import { collection } from '../../collection.ts'
import { isHere, type Person } from '../../company.ts'
import { Refusal } from '../../service.ts'
import { daysAgo } from '../../time.ts'
import { type Copy, type Mail, type Message, membersOf } from './mail.ts'
import { seedLabels, seedMails } from './seeds.ts'

export const mails = collection<Mail>(seedMails)
export const labels = collection<MailLabel & { owner: number }>(seedLabels)

export const labelsOf = (me: Person) =>
  labels
    .all()
    .filter(({ owner }) => owner === me.zeniId)
    .map(({ owner: _, ...label }) => label)

/** The trash keeps a mail for 30 days. */
export function copyOf(mail: Mail, me: Person) {
  const copy = isHere(mail, me) ? mail.copies[me.zeniId] : undefined
  return copy?.trashedAt && copy.trashedAt < daysAgo(30) ? undefined : copy
}

export const isMine = (message: Message, me: Person) => message.createdBy === me.zeniId

export const messagesOf = (mail: Mail, me: Person) =>
  mail.messages.filter(one => !one.isHeld && (isMine(one, me) || one.reached.includes(me.zeniId)))

export function ownMail(id: unknown, me: Person) {
  const mail = mails.find(id)
  const copy = mail && copyOf(mail, me)
  // An unknown id, a mail the person has no copy of and a copy past its 30 days get the same
  // answer.
  if (!mail || !copy) throw new Refusal('Thư không tồn tại hoặc đã bị xóa.', { cause: { status: 404 } })
  return { mail, copy }
}

export const infoOf = (mail: Mail, copy: Copy, me: Person): MailInfo => ({
  id: copy.id,
  isReaded: !!copy.isReaded,
  isStarred: !!copy.isStarred,
  internalLabel: labelsOf(me).filter(({ id }) => copy.labelIds?.includes(id)),
  isExternal: mail.messages.some(({ isExternal }) => isExternal),
  subject: mail.subject,
})

function withReadCounts(party: MailParty, mail: Mail): MailParty {
  if (party.type > 2) return party
  const members = membersOf(party)
  // 2 readers among 3 members give 67; a group without members is divided by 1 and gives 0.
  const countReaded = members.filter(zeniId => mail.copies[zeniId]?.isReaded).length
  const percentRead = Math.round((countReaded / (members.length || 1)) * 100)
  return { ...party, countReaded, countTotalReceiver: members.length, percentRead }
}

export const shown = ({ reached: _, isHeld: __, ...message }: Message, mail: Mail): MailMessage => ({
  ...message,
  tos: message.tos!.map(party => withReadCounts(party, mail)),
  cCs: message.cCs!.map(party => withReadCounts(party, mail)),
})

/** Of these messages, those that somebody has, or that are quoted in one they have. */
export function quotable(ids: unknown[], me: Person) {
  // Allowed are the ids of messages the person sees and of those they quote, one step deep. A
  // reader of mail 7005 may so quote 700401 without having mail 7004.
  const had = mails.all().flatMap(mail => (copyOf(mail, me) ? messagesOf(mail, me) : []))
  const allowed = new Set(had.flatMap(({ id, quotes }) => [String(id), ...quotes!]))
  const all = mails.all().flatMap(({ messages }) => messages)
  // Ids that aren't allowed, aren't found or belong to a draft drop out; the rest keep the order
  // asked for.
  return ids.flatMap(id => (allowed.has(String(id)) && all.find(one => !one.isDraft && isSameId(one.id, id))) || [])
}

/*
 * Answers the requests that save, send, forward and delete messages. For sending, `ownMail` finds
 * the mail, `draftOf` builds the message and checks the right to change it, `objectionTo` weighs
 * the recipients, and `send` stores and delivers it through `keep` and notifies those reached.
 * Saving a draft goes straight from `draftOf` to `keep`, without the recipient check. The limits
 * live in `mailRules`, one shared object that the sandbox's own page changes too.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { MailRecipientType } from '../../../src/services/ic/mail.ts'
import {
  type MailOrgSetting,
  type MailSendRefusal,
  type OutgoingMessage,
  mailSendingOperations as operations,
} from '../../../src/services/ic/mailSending.ts'
import { newId, onFresh } from '../../collection.ts'
import { type Person, people } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { notify } from '../notification.ts'
import { deliver, type Mail, type Message, partyOf, reachOf } from './mail.ts'
import { isMine, mails, ownMail, quotable, shown } from './records.ts'

const usualRules = { warnAbove: 15, limitCount: 40, outgoingDNS: true }
/** A mail to more than `warnAbove` people has to be confirmed; one to more than `limitCount` doesn't go. */
export const mailRules = { ...usualRules }
// Changes the object in place, since other modules hold the same one. `mailRules` is a spread
// copy, so `usualRules` keeps the values to go back to.
onFresh(() => Object.assign(mailRules, usualRules))

const whiteListDNS: MailOrgSetting['whiteListDNS'] = [
  { domainName: 'doitac.example', isActive: true },
  { domainName: 'vantaiviet.example', isActive: true },
  { domainName: 'nhacungcapcu.example', isActive: false },
]

answer(operations.getMailOrgSetting)(() => ({ data: { outgoingDNS: mailRules.outgoingDNS, whiteListDNS } }))

/**
 * The @ belongs to the comparison, so a longer domain that merely ends like a listed one doesn't
 * pass. An inactive entry bars its domain just as a missing one does.
 */
const isAllowed = (address = '') =>
  mailRules.outgoingDNS &&
  whiteListDNS.some(({ domainName, isActive }) => isActive && address.toLowerCase().endsWith(`@${domainName}`))

/** Refuses what mustn't go at all, and says what the number of recipients stands against. */
function objectionTo(message: Message, isConfirmed?: boolean): MailSendRefusal | undefined {
  if (!message.tos!.length) throw new Refusal('Vui lòng thêm người nhận.')
  const outside = [...message.tos!, ...message.cCs!].filter(({ type }) => type === MailRecipientType.outside)
  const barred = outside.filter(({ name }) => !isAllowed(name)).map(({ name }) => name)
  if (barred.length) throw new Refusal(`Công ty không cho phép gửi thư đến ${barred.join(', ')}.`)
  // People inside come from `reachOf`, and outsiders are added on top. With the usual rules 15 go
  // through, 16 to 40 need confirming and 41 are turned down. The limit is tested first, so
  // confirming can't lift it.
  const count = reachOf(message).length + outside.length
  const pic = people.all().find(({ roles }) => roles.includes('admin'))?.zeniId
  if (count > mailRules.limitCount) return { pic, limitCount: mailRules.limitCount }
  if (count > mailRules.warnAbove && !isConfirmed) return { pic, warningCount: count }
}

const newMail = ({ selectedCompany: companyId }: Person) =>
  mails.add({ id: newId(), subject: '', messages: [], copies: {}, companyId })

/** The message as a draft of that mail. Nothing is kept yet. */
function draftOf(given: OutgoingMessage | undefined, mail: Mail, me: Person): Message {
  if (!given) throw new Refusal('Thư không có nội dung.')
  const old = mail.messages.find(({ id }) => isSameId(id, given.id))
  if (given.id && !(old && isMine(old, me))) throw new Refusal('Thư nháp không tồn tại hoặc đã bị xóa.')
  if (old && !old.isDraft) throw new Refusal('Thư này đã được gửi.')
  const { tos = [], cCs = [], subject = '', content = '', attachments = [] } = given
  // A known draft keeps its id, which is how `keep` finds the version to replace.
  const id = old?.id ?? newId()
  return {
    ...{ id, mailId: mail.id, from: partyOf(me), tos, cCs, subject, content, attachments },
    ...{ quotes: quotable(given.quotes ?? [], me).map(one => String(one.id)), quoteId: id },
    ...{ isDraft: true, createdAt: now(), createdBy: me.zeniId, reached: [] },
  }
}

function keep(mail: Mail, message: Message) {
  // The subject is open to change until the first message has gone.
  if (mail.messages.every(({ isDraft }) => isDraft)) mail.subject = message.subject
  // The list changes only after the subject is settled: with a sent message already in it, `every`
  // above would fail and the first message sent couldn't set the subject. A draft saved again
  // moves to the end.
  mail.messages = [...mail.messages.filter(({ id }) => id !== message.id), message]
  deliver(mail, message)
  return shown(message, mail)
}

function send(mail: Mail, draft: Message, me: Person) {
  const message = { ...draft, isDraft: false }
  const sent = keep(mail, message)
  mail.copies[me.zeniId]!.trashedAt = ''
  // `draftOf` leaves `reached` empty, so it is of use only after `keep` has delivered the message.
  const others = message.reached.filter(zeniId => zeniId !== me.zeniId)
  notify(me, others, `đã gửi cho bạn thư “${mail.subject}”`, `ic/internal_mail/inbox/detail/${mail.id}`, 21)
  return sent
}

const saved = ({ id, subject }: Mail, message: ReturnType<typeof shown>) => ({
  data: { mail: { id, subject }, message: [message] },
})

answer(operations.sentMailDraft)(({ mail: { id }, message }, me) => {
  const mail = id ? ownMail(id, me).mail : newMail(me)
  const kept = keep(mail, draftOf(message[0], mail, me))
  return saved(mail, kept)
})

answer(operations.sentMailCreate)((request, me) => {
  const [id, given] =
    'mail' in request ? [request.mail.id, request.message[0]] : [request.message.mailId, request.message]
  const { mail } = ownMail(id, me)
  const draft = draftOf(given, mail, me)
  const objection = objectionTo(draft, request.byPassWarningCount)
  if (objection) throw new Refusal(JSON.stringify(objection))
  const sent = send(mail, draft, me)
  return saved(mail, sent)
})

answer(operations.PostreplyMailDraft)(({ message, isDraft, fromTrash, byPassWarningCount }, me) => {
  const { mail, copy } = ownMail(message.mailId, me)
  const draft = draftOf(message, mail, me)
  if (isDraft) {
    if (!fromTrash) copy.trashedAt = ''
    return { data: keep(mail, draft) }
  }
  const objection = objectionTo(draft, byPassWarningCount)
  if (!objection) return { data: send(mail, draft, me) }
  if (objection.limitCount) throw new Refusal(JSON.stringify(objection))
  // Holds a reply that came without an id, so that the confirmed request can name the id sent
  // back; `draftOf` refuses one it can't find. `messagesOf` hides it meanwhile. The confirmed
  // message is built anew without `isHeld` and takes its place.
  if (!message.id) mail.messages.push({ ...draft, isHeld: true })
  throw new Refusal(JSON.stringify(objection), { cause: { data: { id: draft.id } } })
})

answer(operations.fwdMail_draft)(({ message }, me) => {
  ownMail(message.mailId, me)
  const mail = newMail(me)
  const subject = message.subject.includes('Fwd:') ? message.subject : `Fwd: ${message.subject}`
  // The id is dropped because `draftOf` would look it up in the new, empty mail and refuse it.
  // Being held, the draft isn't listed before it is sent.
  return { data: keep(mail, { ...draftOf({ ...message, subject, id: undefined }, mail, me), isHeld: true }) }
})

answer(operations.ForwardMail)(({ message }, me) => {
  const { mail } = ownMail(message.mailId, me)
  const draft = draftOf(message, mail, me)
  // Passing true skips the warning, so an objection here means the upper limit.
  if (objectionTo(draft, true)) throw new Refusal(`Bạn được gửi tối đa ${mailRules.limitCount} người trong 1 thư.`)
  return { data: send(mail, draft, me) }
})

answer(operations.deletaMessageDetail)(({ id }, me) => {
  const isIt = (one: Message) => one.id === id && one.isDraft && isMine(one, me)
  // The request names no mail, so all are searched, and `isIt` matches only the person's own
  // drafts.
  const mail = mails.all().find(({ messages }) => messages.some(isIt))
  if (!mail) throw new Refusal('Thư nháp không tồn tại hoặc đã bị xóa.')
  mail.messages = mail.messages.filter(one => !isIt(one))
  return { data: true }
})

/*
 * Answers the operations on mailboxes, from lists and search to trash and labels. A mail is shared
 * by everybody in it, while read, starred, stored, trashed and labelled belong to each person's
 * copy. No mail records its mailbox: `faceOf` works that out from copy and messages, `entriesOf`
 * gathers the result, and `rowOf` makes the list rows. Changes are written to the copies in place,
 * so the next list already follows them.
 */
import { searchASCII } from '../../../src/core/text/foldText.ts'
import { type MailListRow, mailOperations } from '../../../src/services/ic/mail.ts'
import { newId, pageOf } from '../../collection.ts'
import { type Person, personBy } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import type { Copy, Mail, Message } from './mail.ts'
import { copyOf, infoOf, isMine, labels, labelsOf, mails, messagesOf, ownMail, quotable, shown } from './records.ts'

/**
 * The order matters. Scripts and styles go with their content, and block tags leave a blank so
 * that neighbouring cells don't run together; other tags vanish without one. Entities come after
 * the tags, so `&lt;b&gt;` survives as text. The name `#39` isn't in the table and falls through
 * to the apostrophe.
 */
const textOf = (html: string) =>
  html
    .replace(/<(script|style)[\s\S]*?<\/\1>|<\/?(p|div|br|li|h\d|td|th)\b[^>]*>|&nbsp;/gi, ' ')
    .replace(/<[^>]*>/g, '')
    .replace(/&(lt|gt|quot|#39|amp);/g, (_, name: string) => ({ lt: '<', gt: '>', quot: '"', amp: '&' })[name] ?? "'")
    .replace(/\s+/g, ' ')
    .trim()

/** The message by which a mail stands in a mailbox, if it does. */
function faceOf(mail: Mail, copy: Copy, me: Person, mailbox: string, labelId: number) {
  // A trashed mail stands in the trash alone, and nothing else stands there.
  if (!!copy.trashedAt !== (mailbox === 'trash')) return
  const messages = messagesOf(mail, me)
  // A sent message goes before a later draft; a mail of nothing but drafts is shown by its last.
  const last = messages.findLast(one => !one.isDraft) ?? messages.at(-1)
  if (mailbox === 'trash') return last
  if (mailbox === 'draft') return messages.findLast(one => one.isDraft)
  if (mailbox === 'starred') return copy.isStarred ? last : undefined
  // This mailbox lists the mails that carry one label.
  if (mailbox === 'search') return copy.labelIds?.includes(labelId) ? last : undefined
  // Stored mails leave inbox and sent, but drafts, stars and labels were settled above and still
  // show them.
  if (copy.isStoraged) return mailbox === 'storaged' ? last : undefined
  // One's own later reply doesn't become the face here unless it reached oneself.
  if (mailbox === 'inbox') return messages.findLast(one => one.reached.includes(me.zeniId))
  if (mailbox === 'sent') return messages.findLast(one => isMine(one, me) && !one.isDraft)
}

type Entry = { mail: Mail; copy: Copy; face: Message }

const entriesOf = (me: Person, mailbox: string, labelId = 0) =>
  mails.all().flatMap((mail): Entry[] => {
    const copy = copyOf(mail, me)
    // Without a copy the mail isn't this person's, and it is skipped.
    const face = copy && faceOf(mail, copy, me, mailbox, labelId)
    return face ? [{ mail, copy, face }] : []
  })

function rowOf({ mail, copy, face }: Entry, me: Person): MailListRow {
  const { createdAt, attachments, createdBy: zeniId, from, tos, isDraft, content } = face
  const mailInfo = infoOf(mail, copy, me)
  const { subject, isExternal } = mailInfo
  const preview = textOf(content).slice(0, 120)
  return { id: mail.id, subject, createdAt, attachments, isExternal, mailInfo, zeniId, from, tos, isDraft, preview }
}

answer(mailOperations.getCountMailNotSeen)((_, me) => ({
  data: { totalCount: entriesOf(me, 'inbox').filter(({ copy }) => !copy.isReaded).length },
}))

answer(mailOperations.getMailDetail)(({ id }, me) => {
  const { mail, copy } = ownMail(id, me)
  // Set before the answer is built, so the mail is already read in it.
  copy.isReaded = true
  return { data: { mail: infoOf(mail, copy, me), message: messagesOf(mail, me).map(one => shown(one, mail)) } }
})

// After the two above, whose names it would take for mailboxes.
answer(mailOperations.getListMail)(({ mailbox, labelIds, page, query }, me) => {
  // Looks only at the message that stands for the mail in this mailbox, not at the whole thread.
  const isFound = ({ mail, face }: Entry) =>
    [mail.subject, face.from!.name, personBy(face.createdBy)?.fullName, textOf(face.content)].some(
      text => text && searchASCII(text, query),
    )
  const entries = entriesOf(me, mailbox, Number(labelIds))
    .filter(entry => !query || isFound(entry))
    .sort((a, b) => (a.face.createdAt < b.face.createdAt ? 1 : -1))
  // Cut to a page before `rowOf`, so only the rows that are sent have their HTML stripped.
  const { data, totalCount } = pageOf(entries, { page }).data
  return { data: { data: data.map(entry => rowOf(entry, me)), totalCount } }
})

answer(mailOperations.getListQoute)(({ quotes }, me) => ({
  data: quotable(quotes, me).map(({ id, from, createdBy, createdAt, content, attachments }) => ({
    ...{ id, from, createdBy, createdAt, content, attachments },
  })),
}))

/** All of them, or none. */
function change(ids: unknown[], me: Person, changes: (copy: Copy) => Partial<Copy>) {
  // `map` looks up every mail before the first copy is changed, so a refusal by `ownMail` leaves
  // all untouched.
  for (const { copy } of ids.map(id => ownMail(id, me))) Object.assign(copy, changes(copy))
  return { data: true }
}

answer(mailOperations.inter_mail_read_select)(({ ids }, me) => change(ids, me, () => ({ isReaded: true })))
answer(mailOperations.storageMail)(({ ids, isStorage }, me) => change(ids, me, () => ({ isStoraged: isStorage })))
answer(mailOperations.removeMail)(({ ids }, me) => change(ids, me, () => ({ trashedAt: now() })))
answer(mailOperations.revertMail)(({ ids }, me) => change(ids, me, () => ({ trashedAt: '' })))
answer(mailOperations.statusStarMail)(({ ids, isStarred }, me) => {
  // Here the ids are those of copies, unlike in the other changes, and are first turned into ids
  // of mails.
  const mailIds = ids.map(id => mails.all().find(mail => copyOf(mail, me)?.id === id)?.id)
  return change(mailIds, me, () => ({ isStarred }))
})

function deleteForGood(found: Pick<Entry, 'mail' | 'copy'>[], me: Person) {
  // One mail outside the trash stops the whole deletion before anything is removed.
  if (found.some(({ copy }) => !copy.trashedAt)) throw new Refusal('Chỉ xóa vĩnh viễn được thư trong thùng rác.')
  for (const { mail } of found) {
    // Only this person's copy and drafts go; the others keep the mail and its sent messages.
    delete mail.copies[me.zeniId]
    mail.messages = mail.messages.filter(one => !(one.isDraft && isMine(one, me)))
  }
  return { data: true }
}

answer(mailOperations.deleteMail)(({ ids }, me) =>
  deleteForGood(
    ids.map(id => ownMail(id, me)),
    me,
  ),
)
answer(mailOperations.deleteTrash)((_, me) => deleteForGood(entriesOf(me, 'trash'), me))

// Adding comes before deleting, so a label in both lists ends up removed: [1, 2] with 2 and 3
// added and 1 deleted gives [2, 3].
answer(mailOperations.bulkLabel)(({ mailIds, labelAdd, labelDelete }, me) =>
  change(mailIds, me, ({ labelIds = [] }) => ({
    labelIds: [...new Set([...labelIds, ...labelAdd])].filter(id => !labelDelete.includes(id)),
  })),
)

answer(mailOperations.getLabel)((_, me) => pageOf(labelsOf(me), { page_size: 1000 }))

answer(mailOperations.saveMailLabel)(({ id, label: typed, color }, me) => {
  const label = typed.trim()
  const own = labelsOf(me)
  if (!label) throw new Refusal('Vui lòng nhập tên nhãn.')
  // Somebody else's label is refused as if it didn't exist.
  if (id && !own.some(one => one.id === id)) throw new Refusal('Nhãn không tồn tại.')
  // Names are compared without regard to case. The label itself is left out, so it can change its
  // colour and keep its name.
  if (own.some(one => one.id !== id && one.label?.toLowerCase() === label.toLowerCase())) {
    throw new Refusal('Tên nhãn đã tồn tại.')
  }
  const saved = { id: id ?? newId(), label, color }
  // If no stored label has been changed, this is a new one and gets its owner.
  if (!labels.change(id, saved)) labels.all().push({ ...saved, owner: me.zeniId })
  return { data: saved }
})

answer(mailOperations.deleteMailLabels)(({ ids }, me) => {
  // Goes through the person's own labels, so foreign ids are passed over in silence.
  for (const { id } of labelsOf(me)) if (ids.includes(id)) labels.remove(id)
  return { data: true }
})

import { serviceOrigin } from '@/core/hosts'
import { isSameId } from '@/core/isSameId'
import { formatLocalTime } from '@/core/time/formatTime'
import { cleanHtml } from '@/kit/html/cleanHtml'
import { decode, encode } from '@/kit/html/entities'
import type { Id } from '@/services/hr/employee'
import { type MailMessage, type MailParty, MailRecipientType } from '@/services/ic/mail'
import { checkType_User } from '@/services/ic/sender'
import { store } from '@/store'
import type { TypeReply } from '../shared/routes'
import { fromParty } from './recipients'
import type { WrittenMail } from './writtenMail'

export const lacksNames = ({ from, tos, cCs }: MailMessage) =>
  [from, ...(tos ?? []), ...(cCs ?? [])].some(party => party && !party.name)

/** The service keeps some parties by their id alone. */
export async function withNames(message: MailMessage): Promise<MailMessage> {
  const user = store.getState().app.authVelmora?.userInfo
  const named = async (party: MailParty) =>
    party.name ? party : { ...party, name: (await checkType_User(party.type, party.id, user))?.fullName }
  const all = (parties: MailParty[] | null) => Promise.all((parties ?? []).map(named))
  const [from, tos, cCs] = await Promise.all([message.from && named(message.from), all(message.tos), all(message.cCs)])
  return { ...message, from, tos, cCs }
}

const separator = '---------- Nội dung chuyển tiếp 2 ----------'

/** A forward that was left half written lies among the drafts of the mail that it forwards. */
export const isForward = (content: string | null) => !!content?.includes(separator)

const prefixed = (prefix: string, subject: string) => (subject.includes(prefix) ? subject : `${prefix} ${subject}`)

/** The subject and the recipients with which an answer of that kind begins. `me` is the user's id. */
export function settupMail_Reply(
  { from, tos, cCs, subject: given, isExternal, content }: MailMessage,
  mode: TypeReply,
  me?: number,
): Pick<WrittenMail, 'subject' | 'tos' | 'cCs'> {
  const subject = given ?? ''
  const taken = (parties?: (MailParty | null)[] | null, splits?: boolean) =>
    (parties ?? []).flatMap(party => party ?? []).map(party => fromParty(party, splits))
  // A department may have the same number as the user.
  const isMe = (party?: MailParty | null) => party?.type === MailRecipientType.user && isSameId(party.id, me)

  if (mode === 'editDraft') {
    return { subject: isForward(content) ? prefixed('Fwd:', subject) : subject, tos: taken(tos), cCs: taken(cCs) }
  }
  if (mode === 'forward') return { subject: prefixed('Fwd:', subject), tos: [], cCs: [] }
  const answer = prefixed('Re:', subject)
  if (mode === 'reply') return { subject: answer, tos: taken(isMe(from) ? tos : [from], isExternal), cCs: [] }
  return {
    subject: answer,
    tos: from?.id && !isMe(from) ? taken([from], isExternal) : [],
    cCs: [...taken(tos?.filter(party => !isMe(party))), ...taken(cCs)],
  }
}

function mentionOf({ type, id, name: given }: MailParty) {
  const name = encode(given ?? '')
  if (type !== MailRecipientType.user) return `<p>Từ: ${name}</p>`
  const zeniId = Number(id)
  const link = `<a class="user-list-item mention" data-id="${zeniId}" id="${zeniId}" data-name="${name}" href="${serviceOrigin('hr')}/colleague/profile/${zeniId}">${name}</a>`
  return `<p class="user-list-wrapper">Từ: ${link}</p>`
}

/** What the user has written, or a line for that, over the message with its author, subject and time. */
export function withForwarded(written: string, { from, subject, content }: MailMessage, now = new Date()) {
  if (isForward(written)) return written
  return [
    written || '<p><br></p>',
    `<br><p>${separator}</p>`,
    ...(from ? [mentionOf(from)] : []),
    `<p>Tiêu đề: ${encode(subject ?? '')}</p>`,
    `<p>Thời gian: Hôm nay ${formatLocalTime(now, 'HH:mm')}</p>`,
    cleanHtml(content ?? ''),
    '<br>',
  ].join('')
}

const hasContent = (html: string) => !!html.replace(/<(?!img)[^>]*>|&nbsp;|\s/g, '')

/** Letters and pictures. Browsers write the tags round them in their own way. */
const signs = /<img[^>]*>|<[^>]*>|&[a-z\d#]+;|[^\s<]/gi
const signsOf = (html: string) =>
  [...html.matchAll(signs)].flatMap(({ 0: sign, index }) => {
    const isPicture = /^<img/i.test(sign)
    const read = isPicture ? 'picture' : sign.startsWith('<') ? '' : decode(sign).trim()
    return read ? { read, end: index + sign.length } : []
  })

/** What follows a text in the markup that begins with it; nothing where that text isn't as it was. */
function afterText(html: string, text: string) {
  const [found, wanted] = [signsOf(html), signsOf(text)]
  if (wanted.some(({ read }, place) => read !== found[place]?.read)) return
  return html.slice(wanted.length ? found[wanted.length - 1]!.end : 0)
}

/**
 * What the user has written over and under a message that is to be answered after all; empty without a word or picture.
 * A forwarded part that they have changed stays.
 */
export function withoutForwarded(written: string, message: MailMessage) {
  const start = written.search(new RegExp(`(<br>)?<p[^>]*>${separator}`))
  if (start < 0) return hasContent(written) ? written : ''
  const timeless = (html: string) => html.replace(/(Hôm nay )\d\d:\d\d/, '$1')
  const forwarded = written.slice(start)
  const below = afterText(timeless(forwarded), timeless(withForwarded('', message)))
  const parts = [written.slice(0, start), cleanHtml(below ?? forwarded.replace(separator, '')).replace(/^<br>/, '')]
  return parts.filter(hasContent).join('')
}

/** The ids of the messages that an answer quotes. A draft has its own since it was saved. */
export function quotesOf({ quotes, quoteId }: MailMessage, mode: TypeReply): Id[] {
  if (mode === 'editDraft') return quotes ?? []
  if (mode === 'forward') return quoteId ? [quoteId] : []
  return [...(quotes ?? []), ...(quoteId ? [String(quoteId)] : [])]
}

/** The body before anything is typed. It is what goes out if nothing ever is. */
export function firstContent(message: MailMessage, mode: TypeReply) {
  if (mode === 'forward') return withForwarded('', message)
  return mode === 'editDraft' ? cleanHtml(message.content ?? '') : ''
}

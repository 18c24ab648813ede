import { removeVietnameseTones } from '@/core/text/foldText'
import { readUtc } from '@/core/time/formatTime'
import type { Colleague } from '@/services/hr/employee'
import type { MailboxKey, MailInfo, MailListRow, MailParty } from '@/services/ic/mail'
import { extractInfo } from '../shared/Utils_mail'

export type ShownRow = Omit<MailListRow, 'mailInfo'> & {
  mailInfo: Partial<MailInfo>
  dataUser?: Pick<Colleague, 'fullName'>
}

export function timeText(createdAt: string | undefined, now = new Date()) {
  if (!createdAt) return '--'
  const time = readUtc(createdAt)
  if (time.year() !== now.getFullYear()) return time.format('DD/MM/YYYY')
  if (time.month() !== now.getMonth() || time.date() !== now.getDate()) return time.format('DD/MM')
  return `${time.format('hh:mm')} ${time.hour() < 12 ? 'SA' : 'CH'}`
}

const nameOf = (party?: MailParty | null) => extractInfo(party?.name)?.fullName ?? party?.name

export const senderOf = (row: ShownRow) => row.dataUser?.fullName || nameOf(row.from) || '--'

/** Among one's own mails the sender is always the same: there a row says whom it is for. */
export function firstLineOf(row: ShownRow, mailbox: MailboxKey) {
  const names = mailbox === 'sent?' || mailbox === 'draft?' ? row.tos?.map(nameOf).filter(Boolean) : undefined
  return names?.length ? `Đến: ${names.join(', ')}` : senderOf(row)
}

/** Two chips at most, and "Bên ngoài" is one of them. */
export function chipsOf({ isExternal, mailInfo }: Pick<ShownRow, 'isExternal' | 'mailInfo'>) {
  const all = mailInfo.internalLabel ?? []
  const labels = all.slice(0, isExternal ? 1 : 2)
  return { labels, more: all.length - labels.length }
}

const piecesOf = (text: string) => removeVietnameseTones(text).split(' ').filter(Boolean)

/** The words of a text, and whether the search names them: whole words only, with or without accents. */
export function wordsOf(content: string, search: string) {
  const terms = piecesOf(search)
  return content.split(/\r\n|[\r\n ]/).map(word => ({
    word,
    isFound: piecesOf(word.replace(/[&#()$~%.'"*<>{}]/g, '')).some(piece => terms.includes(piece)),
  }))
}

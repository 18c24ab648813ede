import { isSameId } from '@/core/isSameId'
import { dataOf, isRefused } from '@/core/load/result'
import { placesOf } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { MailMessage } from '@/services/ic/mail'
import type { OutgoingMessage } from '@/services/ic/mailSending'
import { keyOfAll } from './recipients'
import { isDone } from './refusal'

// A mail goes out under the draft that the service keeps of it. Answers get lost, and other devices have the drafts too:
// these look at what the service holds by now.

/** `isTrashed`: its thread was opened from the trash, where the service has to look for it. */
export type Draft = Pick<MailMessage, 'id' | 'mailId'> & { isTrashed?: boolean }

/** Nothing when it isn't there any more. */
async function messageNow({ id, mailId, isTrashed = false }: Draft) {
  try {
    const { message } = dataOf(await VelmoraIc.getMailDetail(mailId, isTrashed))
    return message?.find(one => isSameId(one.id, id))
  } catch (caught) {
    if (!isRefused(caught)) throw caught
  }
}

/** What a draft has become. A forward's isn't shown to anybody, and so is "gone" until it is sent. */
export async function fateOf(draft: Draft) {
  const now = await messageNow(draft)
  return !now ? 'gone' : now.isDraft ? 'waiting' : 'sent'
}

/** Resolves to whether the draft is gone, also when another device was quicker. */
export async function dropDraft(draft: Draft) {
  const result = await VelmoraIc.deletaMessageDetail(draft.id, true).catch(() => false as const)
  return isDone(result) || (await fateOf(draft).catch(() => 'waiting')) !== 'waiting'
}

type Said = Pick<OutgoingMessage, 'content' | 'tos' | 'attachments' | 'from'>
const gistOf = ({ content, tos, attachments, from }: Said) =>
  JSON.stringify([content || '', keyOfAll(tos), placesOf(attachments), String(from?.id)])

/** The messages in a thread in which the user says the same to the same people. */
async function sameIn(mailId: Id, message: OutgoingMessage) {
  const thread = dataOf(await VelmoraIc.getMailDetail(mailId, false))
  return (thread.message ?? []).filter(one => gistOf(one) === gistOf(message))
}

/** The draft in a thread that an attempt has saved although its answer got lost. */
export const savedIn = async (mailId: Id, message: OutgoingMessage): Promise<Draft | undefined> =>
  (await sameIn(mailId, message)).findLast(({ isDraft }) => isDraft)

/** The same for a new mail, whose thread nobody knows yet. */
export async function savedAnew(message: OutgoingMessage) {
  const { data } = dataOf(await VelmoraIc.getListMail('draft?', 1))
  const [newest] = data
    .filter(({ subject, tos }) => (subject ?? '') === message.subject && keyOfAll(tos) === keyOfAll(message.tos))
    .sort((a, b) => (b.createdAt ?? '').localeCompare(a.createdAt ?? ''))
  return newest && savedIn(newest.id, message)
}

/** Whether that answer to that message has gone already. */
export const isSentIn = async (mailId: Id, message: OutgoingMessage) =>
  (await sameIn(mailId, message)).some(
    ({ isDraft, quotes }) => !isDraft && String(quotes ?? '') === String(message.quotes ?? ''),
  )

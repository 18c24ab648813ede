import { isSameId } from '@/core/isSameId'
import { dataOf, failureTexts, isLost, isRefused, ServiceFailure } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { MailMessage } from '@/services/ic/mail'
import type { OutgoingMessage } from '@/services/ic/mailSending'
import { boundActions } from '@/store'
import { keyOfAll } from './recipients'
import { isDone } from './refusal'

// A mail goes out under the draft that the service keeps of it. Answers get lost, and other devices have the drafts too:
// these look at what the service holds by now.

export type Draft = Pick<MailMessage, 'id' | 'mailId'>

/** The lists and the thread behind the form show whether a mail has gone whose confirmation got lost. */
export function unsure(caught: unknown): never {
  if (!isLost(caught)) throw caught
  boundActions.mail.reloadDetail(true)
  throw new ServiceFailure(failureTexts.unsure)
}

/** Nothing when it isn't there any more. */
async function messageNow({ id, mailId }: Draft) {
  try {
    const { message } = dataOf(await VelmoraIc.getMailDetail(mailId, false))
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

/** The draft in a thread that an attempt has saved although its answer got lost. */
export async function savedIn(mailId: Id, { content, tos }: OutgoingMessage): Promise<Draft | undefined> {
  const { message } = dataOf(await VelmoraIc.getMailDetail(mailId, false))
  return message?.findLast(one => one.isDraft && one.content === content && keyOfAll(one.tos) === keyOfAll(tos))
}

/** The same for a new mail, whose thread nobody knows yet. */
export async function savedAnew(message: OutgoingMessage) {
  const { data } = dataOf(await VelmoraIc.getListMail('draft?', 1))
  const [newest] = data
    .filter(({ subject, tos }) => (subject ?? '') === message.subject && keyOfAll(tos) === keyOfAll(message.tos))
    .sort((a, b) => (b.createdAt ?? '').localeCompare(a.createdAt ?? ''))
  return newest && savedIn(newest.id, message)
}
